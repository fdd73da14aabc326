import { g_the_face_manager } from '../../../base/class_face_manager';
import { HeadData, MSG_UPDATE_FACE_URL } from '../../../base/class_global_data';
import { class_tools } from '../../../base/class_tools';
import type { tagUserData } from '../../../base/GlobalDef';
import { NotificationCenter } from '../../../base/NotificationCenter';
import { fill } from '../../../base/record';
import { loadTexture } from '../../../base/screen';
import {
  Component,
  type DigitLabel,
  type Label,
  type Node,
  type PictureSource,
  Sprite,
} from '../../../engine';
import { HN_MODE_NORMAL, HN_MODE_SIT } from '../../../Public/Constant';
import { nicknameOf } from '../../popups/nickname';
import { isPointTable } from '../../rooms';
import { tableAbove } from '../../tableAbove';

/**
 * A player's head at the table, with picture, name, gold or points, and marks; or the offer of a free seat.
 */
export abstract class SeatHead extends Component {
  viewChair = 0;
  nameBeside = 0;
  m_pImgHead!: Node;
  /** Holds everything that belongs to a player. */
  m_pHeadBack!: Node;
  m_pTextNick!: Label;
  m_pTextGold!: Label | DigitLabel;
  m_pGameAtlas!: PictureSource;
  /** Coin in front of an amount of gold. */
  m_pImgGold!: Node;
  /** Shown at an empty seat. */
  m_pImgSeat!: Node;
  /** Light around the picture of the player in turn. */
  turnLight!: Node;
  /** Shows that the player is offline, or that the server plays for them. */
  stateMark!: Node;
  /** The marks that `Clear` hides. */
  marks: Node[] = [];

  /** Whether large numbers of points are written in short, as those of gold are. */
  protected readonly shortensPoints: boolean = false;

  m_nMode = HN_MODE_NORMAL;
  m_nUserID = 0;

  override onLoad() {
    this.Clear();
    this.m_pImgSeat.active = this.turnLight.active = false;
  }

  override onEnable() {
    NotificationCenter.addObserver(MSG_UPDATE_FACE_URL, this, this.OnFaceUrl);
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_UPDATE_FACE_URL, this);
  }

  SetMode(mode: number) {
    this.m_nMode = mode;
    const isTaken = mode === HN_MODE_NORMAL;
    this.m_pImgSeat.active = !isTaken;
    this.m_pHeadBack.active = isTaken;
    if (isTaken) return;
    const picture = mode === HN_MODE_SIT ? 'seat_sitdown' : 'seat_invite';
    loadTexture(this.m_pImgSeat.getComponent(Sprite), true, `textures/sprite_public/${picture}`);
    g_the_face_manager.loadHeadImg(this.picture, 'user2_01', true, 0, this.viewChair);
  }

  SetUserData(user: tagUserData) {
    this.m_nUserID = user.dwUserID;
    this.m_pTextNick.text = nicknameOf(user.dwUserID);
    const { showsPoints } = this;
    this.m_pImgGold.active = !showsPoints;
    const amount = showsPoints ? user.lScore : user.lGold;
    const isShort = !showsPoints || this.shortensPoints;
    this.m_pTextGold.text = isShort ? class_tools.convert_gold_tostring2(amount) : amount;
    const { dwUserID: userid, wFaceID: faceid, cbGender: sex, dwUserRight: right } = user;
    g_the_face_manager.loadHeadImg(this.picture, fill(HeadData, { userid, faceid, sex, right }));
  }

  SetTuGuan(on = true) {
    this.showMark(this.stateMark, on && 'robot');
  }

  SetOffline(on = true) {
    this.showMark(this.stateMark, on && 'offline');
  }

  showTurn(on: boolean) {
    this.turnLight.active = on;
  }

  Clear() {
    for (const mark of this.marks) mark.active = false;
  }

  onclickevent(_button: Component, part: string) {
    const table = tableAbove(this);
    table?.sounds.playBtnClick();
    if (part === 'head') table?.OnClickHead(this);
    else if (part === 'seat') table?.OnClickSeat(this);
  }

  OnFaceUrl(user: number, place: string) {
    if (user === this.m_nUserID)
      g_the_face_manager.loadHeadImg(this.picture, place, false, user, this.viewChair);
  }

  protected get showsPoints() {
    return isPointTable();
  }

  /** Shows a frame of the game's marks, or hides the mark. */
  protected showMark(mark: Node, frame: string | false) {
    mark.active = frame !== false;
    if (frame) mark.getComponent(Sprite)!.picture = this.m_pGameAtlas(frame);
  }

  private get picture() {
    return this.m_pImgHead.getComponent(Sprite)!;
  }
}
