/*
 * Lets the player tick games in the order in which the gold plaza should list them. Opening the
 * layer assigns the lobby's shown games to the check boxes, and `m_MapRoomListSort` then links
 * each game to its box and badge. Each tick or reset changes only `m_VecKindID`, from which
 * `showPlaces` redraws ticks and badges. Nothing is stored until OK, which writes the new order
 * and has the lobby rebuild its tiles.
 */
import { g_the_global_data } from '../../base/class_global_data';
import { Map as OrderedMap } from '../../base/lobby_define';
import { loadTexture } from '../../base/screen';
import { Component, Label, type Node, Sprite, type Toggle } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';
import { lobbyAbove } from '../lobbyAbove';
import { GOLD_PLAZA } from './Plazas';

const pictures = 'textures/lobby/roomlist/';

/** The check box of a game, and the badge with its place. */
export class RoomListSort {
  constructor(
    readonly m_pChk: Toggle,
    readonly m_pImgk: Node,
  ) {}
}

/** Lets the player choose which games come first in the gold plaza. */
export class RoomListSortLayer extends Component {
  static override id = 'RoomListSortLayer';
  m_pChkGame: Toggle[] = [];
  m_pImgNum: Node[] = [];
  /** By game. */
  readonly m_MapRoomListSort = new OrderedMap<RoomListSort>();
  /** The chosen games, in the order of choosing. */
  m_VecKindID: number[] = [];

  ShowLayer(show: boolean) {
    if (!show) return this.part(Popup).close();
    this.offerGames();
    this.part(Popup).open();
  }

  /**
   * Any data other than the two names closes the layer, which is how `OnBtnClose` works. Closing
   * this way keeps the ticks for the next opening.
   */
  onClick(_sender: unknown, data: string) {
    LobbyAudioUtils.playMusic('click');
    if (data === 'OnBtnReset') this.OnBtnReset();
    else if (data === 'OnBtnOK') this.OnBtnOK();
    else this.ShowLayer(false);
  }

  OnEventSelect(toggle: Toggle) {
    LobbyAudioUtils.playMusic('click');
    const kind = this.GetKindIDValue(toggle);
    if (kind !== undefined) this.UpdateControlStatus(kind, toggle.isChecked);
  }

  UpdateControlStatus(kind: number, isTicked: boolean) {
    // The game is taken out first, so it can't be listed twice, and a new tick puts it last.
    // Unticking the first of three moves the other two up to places 1 and 2.
    const others = this.m_VecKindID.filter((one) => one !== kind);
    this.m_VecKindID = isTicked ? [...others, kind] : others;
    this.showPlaces();
  }

  OnBtnReset() {
    this.m_VecKindID = [];
    this.showPlaces();
  }

  OnBtnOK() {
    this.ShowLayer(false);
    const chosen = this.m_VecKindID;
    // With nothing chosen, the stored order stays as it is.
    if (chosen.length === 0) return;
    const lobby = lobbyAbove(this);
    // `gameOrder` also holds games that are not shown, so these keep their place in the stored
    // list instead of being lost. With 3 and 1 chosen from 1,2,3,4 the result is 3,1,2,4.
    const others = lobby?.tiles.gameOrder.filter((kind) => !chosen.includes(kind)) ?? [];
    g_the_global_data.set_room_list([...chosen, ...others].join());
    // Must follow `set_room_list`, because the plaza's tiles are made anew in the stored order.
    lobby?.ShowRooms(GOLD_PLAZA);
    this.OnBtnReset();
  }

  GetKindIDValue(toggle: Toggle) {
    const kinds = this.m_MapRoomListSort.keys().map(Number);
    return kinds.find((kind) => this.m_MapRoomListSort.find(kind)!.m_pChk === toggle);
  }

  private offerGames() {
    const kinds = lobbyAbove(this)?.tiles.shownGames ?? [];
    this.m_MapRoomListSort.clear();
    // Boxes beyond the number of games are switched off. Games beyond the number of boxes are not
    // offered, but `OnBtnOK` still keeps them behind the chosen ones.
    this.m_pChkGame.forEach((toggle, i) => {
      toggle.node.active = i < kinds.length;
      if (i < kinds.length) this.offerGame(kinds[i], toggle, this.m_pImgNum[i]);
    });
    // Ticks left from an earlier opening survive only for games that are still offered.
    this.m_VecKindID = this.m_VecKindID.filter((kind) => this.m_MapRoomListSort.has(kind));
    this.showPlaces();
  }

  private offerGame(kind: number, toggle: Toggle, badge: Node) {
    this.m_MapRoomListSort.add(kind, new RoomListSort(toggle, badge));
    const { node } = toggle;
    loadTexture(node.child('Background').getComponent(Sprite), true, `${pictures}${kind}_2`);
    loadTexture(node.child('checkmark').getComponent(Sprite), true, `${pictures}${kind}_1`);
    node.child('name').getComponent(Label)!.text = g_the_global_data.m_MapGameName.find(kind) ?? '';
  }

  /** Updates ticks and badges from the chosen games. */
  private showPlaces() {
    for (const kind of this.m_MapRoomListSort.keys().map(Number)) {
      const { m_pChk, m_pImgk } = this.m_MapRoomListSort.find(kind)!;
      // `indexOf` gives -1 for a game that isn't chosen, so its place is 0 and it gets neither
      // tick nor badge.
      const place = this.m_VecKindID.indexOf(kind) + 1;
      m_pChk.isChecked = place > 0;
      m_pImgk.active = place > 0;
      if (place > 0) loadTexture(m_pImgk.getComponent(Sprite), true, `${pictures}sort_${place}`);
    }
  }
}
