import { g_the_global_data } from '../../base/class_global_data';
import { Component, type Label, type Node } from '../../engine';
import { lobbyAbove } from '../lobbyAbove';

/** The page with the rooms of one game. */
export class NormalRoomLayer extends Component {
  static override id = 'NormalRoomLayer';
  gameName!: Label;
  // Red points, which the lobby and its panels switch.
  m_pImgDayHint!: Node;
  m_pImgDayHintH5!: Node;
  m_pImgNoticeHint!: Node;
  m_pImgNoticeHintH5!: Node;

  SetGameSelected(kind: number) {
    this.gameName.text = g_the_global_data.m_MapGameName.find(kind) ?? '';
  }

  OnClickButtonReturn() {
    lobbyAbove(this)?.OnEventPlaza(null, '金币场');
  }
}
