/*
 * Fills in and switches the parts of one player's head at a mahjong table. SetMode chooses between
 * the player's picture and the button of a free seat, and SetUserData fills in name, amount and
 * face. The user ID stored there later picks out, in OnFaceUrl, the notices that concern this
 * head. Marks are switched one by one and put out together by Clear. Clicks go up to the scene,
 * which is looked up with the subclass's kit.
 */
import { g_the_face_manager } from '../../base/class_face_manager';
import { HeadData, MSG_UPDATE_FACE_URL } from '../../base/class_global_data';
import { class_tools } from '../../base/class_tools';
import type { tagUserData } from '../../base/GlobalDef';
import { NotificationCenter } from '../../base/NotificationCenter';
import { g_the_game_room } from '../../base/room/class_game_room';
import { loadTexture } from '../../base/screen';
import { Component, type Label, type Node, type PictureSource, Sprite } from '../../engine';
import { HN_MODE_NORMAL, HN_MODE_SIT } from '../../Public/Constant';
import { nicknameOf } from '../../Public/nickname';
import { INVALID_BYTECHAIR } from '../tableRecords';
import { isFriendRoom, sceneAbove, type TableKit } from './TableKit';

/**
 * The nFeeType at which a friend room shows lScore instead of gold.
 */
const SCORE_TABLE = 1;

/** A player at the table: picture, name, gold or score, and marks; or the offer of an empty seat. */
export abstract class SeatHead extends Component {
  protected abstract readonly kit: TableKit;

  m_pImgHead!: Node;
  m_pHeadBack!: Node;
  m_pGameAtlas!: PictureSource;
  viewChair = 0;

  m_pTextNick!: Label;
  m_pTextGold!: Label;
  m_pImgQue!: Node;
  m_pImgBankerBack!: Node;
  m_pImgBanker!: Node;
  /** Trustee and offline share one mark. */
  m_pTuoGuan!: Node;
  m_pImgGold!: Node;
  m_pImgFangZhu!: Node;
  m_pImgSeat!: Node;
  m_pImgHu!: Node;
  /** Shines around the picture of the player in turn. */
  turnLight!: Node;

  m_nMode = HN_MODE_NORMAL;
  m_nUserID = 0;

  override onLoad(): void {
    // Clear leaves out the seat button and the turn light, so both are put out here.
    this.Clear();
    this.m_pImgSeat.active = false;
    this.turnLight.active = false;
  }

  override onEnable(): void {
    // Notices are heard only while the head is enabled; onDisable takes the observer off again.
    NotificationCenter.addObserver(MSG_UPDATE_FACE_URL, this, this.OnFaceUrl);
  }

  override onDisable(): void {
    NotificationCenter.removeObserver(MSG_UPDATE_FACE_URL, this);
  }

  SetMode(mode: number): void {
    this.m_nMode = mode;
    const isTaken = mode === HN_MODE_NORMAL;
    this.m_pImgSeat.active = !isTaken;
    this.m_pHeadBack.active = isTaken;
    if (isTaken) return;
    // Modes other than HN_MODE_NORMAL and HN_MODE_SIT end up with the invitation.
    const picture = mode === HN_MODE_SIT ? 'seat_sitdown' : 'seat_invite';
    loadTexture(this.m_pImgSeat.getComponent(Sprite), true, `textures/sprite_public/${picture}`);
    // The picture goes back to 'user2_01' under user 0, in place of the last player's face.
    g_the_face_manager.loadHeadImg(this.picture, 'user2_01', true, 0, this.viewChair);
  }

  SetUserData(user: tagUserData): void {
    this.m_nUserID = user.dwUserID;
    this.m_pTextNick.text = nicknameOf(user.dwUserID);
    const isScore = this.showsScore;
    this.m_pImgGold.active = !isScore;
    this.m_pTextGold.text = isScore ? user.lScore : class_tools.convert_gold_tostring2(user.lGold);
    const { dwUserID: userid, wFaceID: faceid, cbGender: sex, dwUserRight: right } = user;
    g_the_face_manager.loadHeadImg(
      this.picture,
      Object.assign(new HeadData(), { userid, faceid, sex, right }),
    );
  }

  SetBanker(): void {
    this.m_pImgBanker.active = this.m_pImgBankerBack.active = true;
  }

  SetRoomMaster(): void {
    this.m_pImgFangZhu.active = true;
  }

  SetTuGuan(on: boolean): void {
    this.showState(on, 'robot');
  }

  SetOffline(on: boolean): void {
    this.showState(on, 'offline');
  }

  /** 0 while the player has not won; 255 after an own draw. */
  ShowHu(value: number): void {
    // With 0 the mark is only hidden and keeps its old picture. 255 gives 'rezimo'; another value,
    // such as 1, gives 'rehu'.
    this.m_pImgHu.active = value !== 0;
    if (value !== 0) this.dress(this.m_pImgHu, value === INVALID_BYTECHAIR ? 'rezimo' : 'rehu');
  }

  showTurn(on: boolean): void {
    this.turnLight.active = on;
  }

  Clear(): void {
    for (const mark of [
      this.m_pImgQue,
      this.m_pImgBankerBack,
      this.m_pImgBanker,
      this.m_pImgHu,
      this.m_pTuoGuan,
      this.m_pImgFangZhu,
    ]) {
      mark.active = false;
    }
  }

  /** Heads lie in settlements too, where there is nobody to ask. */
  onclickevent(_button: Component, part: string): void {
    this.kit.sounds.playMusic('btn');
    // The lookup can come back empty, as in a settlement; then the click is heard but nothing else
    // happens.
    const scene = sceneAbove(this.node, 2, this.kit);
    if (part === 'head') scene?.OnClickHead(this);
    else if (part === 'seat') scene?.OnClickSeat(this);
  }

  OnFaceUrl(user: number, place: string): void {
    // Each enabled head hears this notice, so those of other users are dropped here.
    if (user === this.m_nUserID)
      g_the_face_manager.loadHeadImg(this.picture, place, false, user, this.viewChair);
  }

  /** Friends may play for points alone. */
  protected get showsScore(): boolean {
    return isFriendRoom() && g_the_game_room._the_table_info2.nFeeType === SCORE_TABLE;
  }

  protected dress(mark: Node, frame: string): void {
    mark.getComponent(Sprite)!.picture = this.m_pGameAtlas(frame);
  }

  private showState(on: boolean, frame: string): void {
    // Both states use this one node, so the last call decides: SetOffline(true) after
    // SetTuGuan(true) turns 'robot' into 'offline'.
    this.m_pTuoGuan.active = on;
    if (on) this.dress(this.m_pTuoGuan, frame);
  }

  private get picture(): Sprite {
    return this.m_pImgHead.getComponent(Sprite)!;
  }
}
