/*
 * Puts a mahjong table into a chosen moment of a hand by calling the scene's methods and filling
 * its data directly. The constructor sets the room's globals, clears the scene, fixes the viewer's
 * chair and seats the players; `clock` and `offer` add to that state afterwards. Chairs number the
 * players in the data, while views number the places on the screen, and `seat` converts the one
 * into the other.
 */
import { tagUserData } from '../../src/base/GlobalDef';
import { GS_PLAYING, IPC_GF_ServerInfo } from '../../src/base/GlobalFrame';
import { fill } from '../../src/base/record';
import { g_the_game_room } from '../../src/base/room/class_game_room';
import { tagUserDataEx } from '../../src/base/room/People';
import type { ComponentClass, Node } from '../../src/engine';
import type { ComboMahFlag } from '../../src/mahjong/melds';
import type { MahjongScene } from '../../src/mahjong/table/MahjongScene';
import { ComboMah } from '../../src/mahjong/tableRecords';
import { ClaimPanel } from '../../src/mahjong/widgets/claims/ClaimPanel';

/** A player at the table. Tiles are written as their bytes: '41 2f'. */
export interface Sitter {
  name: string;
  gold?: number;
  /** Open tiles, or the number of hidden ones. */
  hand?: string | number;
  melds?: ComboMah[];
  discards?: string;
  laidOut?: string;
  hu?: number;
}

/**
 * The tiles are hexadecimal: '41 2f' gives [65, 47].
 */
export const bytes = (tiles: string) =>
  tiles ? tiles.split(' ').map((tile) => Number.parseInt(tile, 16)) : [];

/**
 * The count follows from the tiles, so the two cannot disagree: '46 46 46' gives `nCount` 3.
 */
export function meld(enFlag: ComboMahFlag, tiles: string, nFrom: number) {
  const bMahs = bytes(tiles);
  return fill(ComboMah, { enFlag, nCount: bMahs.length, bMahs, nFrom });
}

/** A mahjong table, seen from one chair, in the state in which the server's messages would leave it. */
export class Pose<Scene extends MahjongScene> {
  readonly scene: Scene;
  readonly data: Scene['data'];

  constructor(
    type: ComponentClass<Scene>,
    node: Node,
    ownChair: number,
    sitters: readonly Sitter[],
    /** The rules of a friend table. */
    friendRules?: string,
  ) {
    this.scene = node.getComponent(type)!;
    this.data = this.scene.data;
    Object.assign(g_the_game_room._the_table_info2, { pass: '213456', nFeeType: 0 });
    Object.assign(g_the_game_room._the_room_data, { _int_station: friendRules ? 5 : 1, _int_room_mode: 0 });
    // The scene was created before the kind of room was set, so the part reads it again.
    this.scene.m_pInfoNode.onEnable();
    this.scene._the_server_info = fill(IPC_GF_ServerInfo, {
      wChairCount: this.scene.traits.chairs,
    });
    // Clearing comes before the status, the chair and the players are set, so that it cannot wipe
    // them.
    this.scene.Clear();
    this.scene.set_game_status(GS_PLAYING);
    this.scene.child('ButtonChangeTable').active = false;
    // Must come before `sit`, because `seat` asks the data for each chair's direction and for the
    // viewer's own chair.
    this.data.SetMyChair(ownChair);
    this.scene.rules.show(friendRules ?? '初级场 底分1');
    this.sit(sitters);
  }

  sit(sitters: readonly Sitter[]) {
    // Resets all flags before setting the first ones, so that a second call with fewer sitters
    // leaves no old flag behind.
    this.scene.playing.fill(false).fill(true, 0, sitters.length);
    this.scene.UpdateUser();
    // Hides every place; `seat` shows the taken ones again, so the others stay hidden.
    for (const { node } of this.scene.players) node.active = false;
    for (const [chair, sitter] of sitters.entries()) this.seat(chair, sitter);
  }

  /** The player's part at this place on the screen. */
  seatAt(view: number): Scene['players'][number] {
    return this.scene.players[view];
  }

  clock(view: number, seconds: number, tilesLeft: number) {
    this.scene.m_pClockNode.SetClock(view, 1, seconds);
    this.scene.m_pInfoNode.SetWallCount(tilesLeft);
    this.scene.m_pInfoNode.SetBase(1);
  }

  /** Another player has just discarded, and the viewer may claim the tile. */
  offer(view: number, tile: number, power: number) {
    this.scene.PlayingMahSet(view, tile);
    // The tile and the power have to be in the data before `UpdateAction`, which is given neither.
    // The action node must hold a `ClaimPanel`, or the lookup fails and the call throws.
    this.data.m_bPlayingMah = tile;
    this.data.m_dwActionPower = power;
    this.scene.m_pActionNode.components.find((one) => one instanceof ClaimPanel)!.UpdateAction();
  }

  private seat(chair: number, sitter: Sitter) {
    // A sitter with only a name gets 126000 gold and 13 hidden tiles.
    const { name, gold = 126000, hand = 13, melds = [], discards = '', laidOut = '', hu = 0 } = sitter;
    const view = this.data.GetDirectionFromChair(chair);
    const { m_pHeadNode: head, m_pMahNode: area, node } = this.seatAt(view);
    const dwUserID = chair + 1;
    const user = fill(tagUserData, {
      dwUserID,
      wFaceID: [2, 1, 7, 4][chair],
      lGold: gold,
      lScore: gold,
    });
    // The record has no nickname, so the name is stored under the same id, before the head
    // receives the user.
    g_the_game_room._map_user_data_ex.add(dwUserID, fill(tagUserDataEx, { utf8nick: name }));
    node.active = head.node.active = area.node.active = true;
    head.SetUserData(user);
    for (const widget of [head, area]) widget.ShowHu(hu);
    area.ComboMahSet(view, melds, melds.length);
    area.PlayedMahSet(bytes(discards), bytes(discards).length);
    area.TanMahSet(view, bytes(laidOut), bytes(laidOut).length);
    // Hidden tiles have no values, so for a number the list stays empty: with `hand: 10`, ten
    // tiles are drawn but `remember` gets none.
    const tiles = typeof hand === 'string' ? bytes(hand) : [];
    // A number draws hidden tiles at any place. Written tiles are drawn as the viewer's hand on
    // the own chair, and as open tiles on the others.
    if (typeof hand === 'number') area.HandMahSet2(view, hand);
    else if (chair === this.data.GetMyChair()) area.HandMahSet(tiles, tiles.length);
    else area.MingMahSet(view, tiles, tiles.length);
    this.remember(chair, user, { tiles, melds, laidOut: bytes(laidOut) });
  }

  /** Keeps the player's data where the result reads it. */
  private remember(
    chair: number,
    user: tagUserData,
    has: { tiles: number[]; melds: ComboMah[]; laidOut: number[] },
  ) {
    this.data.m_UserData[chair] = user;
    this.scene._ptr_user_data[chair] = user;
    this.data.m_bHandMah[chair] = has.tiles;
    this.data.m_nHandCount[chair] = has.tiles.length;
    this.data.m_comboMah[chair] = has.melds;
    this.data.m_nComboCount[chair] = has.melds.length;
    this.data.m_nTanCount[chair] = has.laidOut.length;
    // Stored only if this game's data has the field; the count above is kept either way.
    if ('m_bTanMah' in this.data) (this.data.m_bTanMah as number[][])[chair] = has.laidOut;
  }
}
