import { g_the_face_manager } from '../../base/class_face_manager';
import {
  g_the_global_data,
  HeadData,
  MSG_UPDATE_FACE_URL,
  MSG_UPDATE_SELF_DIAMOND,
  MSG_UPDATE_SELF_FACE,
  MSG_UPDATE_SELF_GOLD,
  ownId,
} from '../../base/class_global_data';
import { class_tools } from '../../base/class_tools';
import { USER_RIGHT_FACE_URL } from '../../base/facts/lobbyEnums';
import type { SceneConcern } from '../../base/frame/Concern';
import { fill } from '../../base/record';
import type { LobbyScene } from '../LobbyScene';

const longestName = 320;
/** Seconds that an uploaded picture has to come before a built-in face takes its place. */
const PATIENCE = 5;

/** The user's name, picture and money in the lobby's head. */
export class Player implements SceneConcern {
  constructor(private readonly lobby: LobbyScene) {}

  readonly hears = {
    [MSG_UPDATE_SELF_GOLD]: this.OnGoldChange,
    [MSG_UPDATE_SELF_DIAMOND]: this.OnDiamondChange,
    [MSG_UPDATE_SELF_FACE]: this.OnFaceChange,
    [MSG_UPDATE_FACE_URL]: this.OnFaceUrl,
  };

  init() {
    const { _the_user_data: user } = g_the_global_data;
    this.showName(user._str_nick_name_utf8, user._int_user_id);
    this.SetGold(user._long_gold);
    this.SetDiamond(user._int_diamond);
    this.showFace();
  }

  SetGold(gold: number) {
    this.lobby.m_pTextGold.text = class_tools.convert_gold_tostring2(gold);
  }

  SetDiamond(count: number) {
    this.lobby.m_pTextDiamond.text = count;
  }

  OnGoldChange() {
    this.SetGold(g_the_global_data.get_self_gold());
  }

  /** Updates the amount, and the friend plaza's doors, which depend on it. */
  OnDiamondChange() {
    const { firendFieldNode, plazas } = this.lobby;
    this.SetDiamond(g_the_global_data.get_self_diamond());
    if (firendFieldNode.active) plazas.doors.open();
  }

  OnFaceChange() {
    const { _int_face_id: faceid, _int_sex: sex } = g_the_global_data._the_user_data;
    g_the_global_data.loadHeadImg(this.lobby.m_pImgFace, fill(HeadData, { faceid, sex }));
  }

  OnFaceUrl(userId: number, url: string) {
    if (userId !== ownId()) return;
    g_the_face_manager.loadHeadImg(this.lobby.m_pImgFace, url, false, userId);
  }

  /** Shows the user's picture. An uploaded one comes a moment later, and until then there is none. */
  private showFace() {
    const { m_pImgFace: face } = this.lobby;
    const { _the_user_data: user } = g_the_global_data;
    const { _int_user_id: userid, _int_face_id: faceid, _int_sex: sex, _int_user_right: right } = user;
    const show = () => g_the_face_manager.loadHeadImg(face, fill(HeadData, { userid, faceid, sex, right }));
    if ((right & USER_RIGHT_FACE_URL) === 0) return show();
    face.picture = null;
    this.OnFaceUrl(userid, g_the_face_manager.GetUserFace(userid));
    this.lobby.after(PATIENCE, () => face.picture || show());
  }

  /** Writes name and number. A long name ends in "…", so that the money behind it fits. */
  private showName(name: string, userId: number) {
    const { m_pTextNick: nick, m_pTextId: id } = this.lobby;
    id.text = `ID ${userId}`;
    nick.set({ text: name, overflow: 'none' });
    nick.node.width = Math.min(longestName, nick.node.width);
    nick.set({ overflow: 'clip' });
    nick.node.parent!.width = Math.max(nick.node.width, id.node.width) + 24;
  }
}
