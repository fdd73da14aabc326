/*
 * Shows name, gold and picture for each seat, with parallel arrays that are all indexed by chair
 * number. setUserData fills a seat and remembers its user id. Pictures whose address arrives later
 * come through the notification centre, which is observed only while the component is enabled, and
 * are matched to seats by that id.
 */
import { g_the_face_manager } from '../base/class_face_manager';
import { HeadData, MSG_UPDATE_FACE_URL } from '../base/class_global_data';
import { class_tools } from '../base/class_tools';
import type { tagUserData } from '../base/GlobalDef';
import { NotificationCenter } from '../base/NotificationCenter';
import { fill } from '../base/record';
import { type Button, Component, type DigitLabel, type Label, type Node, type Sprite } from '../engine';
import { nicknameOf } from '../table/popups/nickname';
import { FishAudioUtils } from './FishAudioUtils';
import { g_pGameScene311 } from './running';

/** The names and gold of the players at the cannons. */
export class HeadNode extends Component {
  static override id = 'HeadNode311';
  panelInfo: Node[] = [];
  playerHead: Sprite[] = [];
  playerName: Label[] = [];
  playerGold: DigitLabel[] = [];
  /** The user at each seat, for pictures that arrive late. */
  private readonly users: number[] = [];

  override onEnable() {
    NotificationCenter.addObserver(MSG_UPDATE_FACE_URL, this, this.OnFaceUrl);
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_UPDATE_FACE_URL, this);
  }

  OnFaceUrl(user: number, face: string) {
    // Compares user ids and not seats, so a picture for somebody whose seat has since been given
    // to another is dropped. An empty address is ignored as well.
    for (const [seat, head] of this.playerHead.entries())
      if (face && this.users[seat] === user) g_the_face_manager.loadHeadImg(head, face, false, user);
  }

  setUserData({
    wChairID: seat,
    dwUserID: userid,
    wFaceID: faceid,
    cbGender: sex,
    dwUserRight: right,
    lGold,
  }: tagUserData) {
    // A chair without a panel is skipped, since the other arrays would have no entry for it
    // either.
    if (!this.panelInfo[seat]) return;
    this.users[seat] = userid;
    this.playerName[seat].text = nicknameOf(userid);
    this.setPlayerGold(seat, lGold);
    const head = fill(HeadData, { userid, faceid, sex, right });
    g_the_face_manager.loadHeadImg(this.playerHead[seat], head);
    this.showPanenInfo(seat, true);
  }

  setPlayerGold(seat: number, gold: number) {
    this.playerGold[seat].text = class_tools.convert_gold_tostring2(gold);
  }

  showPanenInfo(seat: number, isShown: boolean) {
    this.panelInfo[seat].active = isShown;
  }

  /**
   * The button hands over the seat as text, so it is turned into a number before the scene looks
   * up the player.
   */
  onClickHead(_button: Button, seat: string) {
    FishAudioUtils.playMusic('btn');
    g_pGameScene311.showPlayerInfo(Number(seat));
  }
}
