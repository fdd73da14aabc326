import { g_the_global_data } from '../../base/class_global_data';
import { ROOMMODE_NOCHEAT } from '../../base/GlobalDef';
import { Set as OrderedSet, struct_room_data } from '../../base/lobby_define';
import { loadTexture } from '../../base/screen';
import { fromGbk } from '../../base/tools/encodings';
import { type Button, Component, type Label, type Picture, type PictureSource, Sprite } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import type { LobbyScene } from '../LobbyScene';
import { lobbyAbove } from '../lobbyAbove';
import { ruleOf } from './roomRules';

/** Levels from this one on have no badge. */
const LEVELS = 100;

/** A room on the page of its game, or the button for a new friend room. */
export class RoomNode extends Component {
  static override id = 'RoomNode';
  m_pTextName!: Label;
  m_pTextDesc!: Label;
  m_pImgLevel!: Sprite;
  m_pBtnRoom!: Button;
  m_pRoomNodeAtlas!: PictureSource;
  /** Set for the tile that opens the rules of a new friend room of the game `kindId`. */
  bFriendNode = false;
  bErenDDZ = false;
  kindId = 0;
  m_RoomData = new struct_room_data();

  SetRoomData(room: struct_room_data) {
    this.m_RoomData = room;
    this.SetName(room._str_name);
    this.SetLevel(room._int_station || 1, room._int_room_mode);
    const rule = ruleOf(room);
    this.m_pTextDesc.node.active = Boolean(rule?.desc);
    this.m_pTextDesc.text = rule?.desc ?? '';
    if (rule?.roompic !== undefined) this.LoadSpriteTexture('room_erren');
  }

  /** Writes a name, which the server sends in GBK with one character for each byte. */
  SetName(name: string) {
    this.m_pTextName.text = fromGbk(name);
  }

  SetLevel(level: number, mode: number) {
    const isNoCheat = mode === ROOMMODE_NOCHEAT;
    const kind = isNoCheat ? 6 : level;
    this.dress(this.m_pRoomNodeAtlas(`back_${kind}`));
    this.m_pImgLevel.picture = this.m_pRoomNodeAtlas(`room_${kind}`);
    this.m_pImgLevel.node.active = isNoCheat || level < LEVELS;
  }

  LoadBtnTexture(path: string) {
    loadTexture(this.m_pBtnRoom, true, path);
  }

  /** Sets a picture that has the tile's title painted on it. */
  LoadSpriteTexture(frame: string) {
    this.dress(this.m_pRoomNodeAtlas(frame));
    this.HideAllInfo();
  }

  HideAllInfo() {
    for (const { node } of [this.m_pTextDesc, this.m_pTextName, this.m_pImgLevel]) node.active = false;
  }

  setFriendFrame() {
    this.bFriendNode = true;
    this.LoadSpriteTexture('room_friend');
  }

  setErRenDDZFrame() {
    this.bErenDDZ = true;
    this.LoadSpriteTexture(g_the_global_data.get_kind_id() === 299 ? 'room_erddz' : 'room_erren');
  }

  setKindId(kind: number) {
    this.kindId = kind;
  }

  OnClickButtonRoom() {
    LobbyAudioUtils.playMusic('button');
    if (this.bFriendNode) openFriendRoom(lobbyAbove(this), this.kindId);
    else lobbyAbove(this)?.enter_room(this.m_RoomData);
  }

  private dress(picture?: Picture) {
    this.m_pBtnRoom.node.getComponent(Sprite)!.picture = picture;
  }

  // Scripts may call these names; the client itself needs none of them.
  SetBase() {}
  SetMax() {}
  SetOnline() {}
}

/** Opens the friend plaza with the rules of a new room. */
function openFriendRoom(lobby: LobbyScene | null, kind: number) {
  lobby?.OnEventPlaza(null, '金币场');
  lobby?.after(1, () => {
    lobby.OnEventPlaza(null, '好友场');
    if (kind) lobby.OnFriendOpenRoom({ m_iSelectKindID: kind, m_sSelectNumids: new OrderedSet<number>() });
  });
}
