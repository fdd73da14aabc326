import { fill } from '../../../base/record';
import { call, delay, fadeOut, moveTo, type Node, Sprite, scaleTo, sequence, spawn } from '../../../engine';
import { type Concern, reader } from '../../../table/Concern';
import { PLACES_OF_MELD } from '../../melds';
import { CMD_C_PlayingMah, CMD_S_PlayingMah, CMD_S_PlayingMahAction, CMD_S_WallMah } from '../../messages';
import {
  ASS_PLAYING_MAH,
  ASS_PLAYING_MAH_ACTION,
  ASS_WALL_MAH,
  SUB_S_GAMEEND,
  SUB_S_GAMEEND3,
} from '../../subIds';
import { enumMahType, GET_MAH_TYPE, GET_MAH_VALUE, INVALID_MAH, IS_VALID_MAH } from '../../tiles';
import { IS_VALID_DIRECTION, ViewDirection } from '../../views';
import type { MahjongScene } from '../MahjongScene';

/** Seconds that a discard is shown large before it moves to the others. */
const lookAtDiscard = 0.3;
const flight = 0.3;

/** The newest discard: shows it large, and then moves it to the player who takes it or to the discards. */
export class Discards implements Concern {
  /** The number of tiles in the wall when the line was lost, until the server tells it or another discard. */
  private wall?: number;

  constructor(private readonly table: MahjongScene) {}

  readonly plays = {
    [ASS_PLAYING_MAH]: reader(CMD_S_PlayingMah, ({ nChair, bMah }) => {
      if (!this.table.seatAt(nChair)) return;
      this.PlayMahSound(nChair, bMah);
      this.table.data.m_bPlayingMah = bMah;
      this.PlayingMahSet(this.table.viewOf(nChair), bMah);
    }),
    [ASS_PLAYING_MAH_ACTION]: reader(CMD_S_PlayingMahAction, ({ nChair, dwAction, nPos }) => {
      if (this.table.seatAt(nChair)) this.PlayingMahAction(this.table.viewOf(nChair), dwAction, nPos);
    }),
    [ASS_WALL_MAH]: reader(CMD_S_WallMah, ({ nWall }) => {
      // Somebody has drawn meanwhile: nobody can take the discard from before any more.
      if (nWall !== (this.wall ?? nWall)) this.PlayingMahSet(-1, INVALID_MAH);
      this.wall = undefined;
    }),
    // The arrow stands still behind a result.
    [SUB_S_GAMEEND]: () => this.table.m_pDiamondArrow.stopAllActions(),
    [SUB_S_GAMEEND3]: () => this.table.m_pDiamondArrow.stopAllActions(),
  };

  load() {
    this.table.m_pDiamondArrow = this.table.child('diamond_arrow');
    this.clear();
  }

  clear() {
    this.table.m_bPlayingMah = INVALID_MAH;
    this.table.m_pImgPlayingAction.active = this.table.m_pDiamondArrow.active = false;
  }

  /** Discards a tile of the user. Its place stays empty until the server sends the new hand. */
  ActionPlayMah(tile: number, position: number) {
    const { data, ownTiles } = this.table;
    const chair = data.GetMyChair();
    if (!data.m_bCanPlay) return ownTiles.HandMahDownAll();
    if (data.m_nHandCount[chair] % 3 !== 2) return;
    if (!this.table.sendPlay(ASS_PLAYING_MAH, fill(CMD_C_PlayingMah, { bMah: tile }))) {
      return ownTiles.HandMahDownAll();
    }
    data.m_bCanPlay = 0;
    this.table.claims.withdraw();
    data.m_bHandMah[chair][position] = INVALID_MAH;
    ownTiles.HandMahSet(data.m_bHandMah[chair], data.m_nHandCount[chair]);
    this.PlayingMahSet(ViewDirection.enDirectionSouth, tile);
  }

  /** The user's own discard may have got lost with the line. */
  forgetTurn() {
    this.wall = this.table.data.m_nWallCount;
    this.table.ownTiles.m_pImgPlayingMah.active = false;
  }

  PlayMahSound(chair: number, tile: number) {
    const user = this.table.get_user_data(chair);
    if (!user || !IS_VALID_MAH(tile)) return;
    const { sounds } = this.table;
    const type = GET_MAH_TYPE(tile);
    // Flowers are put down in silence.
    if (type !== enumMahType.MT_HUA) sounds.playTile('tile');
    sounds.playMahEffect(user.cbGender, GET_MAH_VALUE(tile), type);
  }

  /** Shows the discard large before its seat. */
  PlayingMahSet(view: number, tile: number) {
    const { table } = this;
    this.wall = undefined;
    table.m_bPlayingMah = tile;
    table.m_enPlayingDir = view;
    table.players.forEach(({ m_pMahNode: { m_pImgPlayingMah: place } }, seat) => {
      place.active = seat === view && IS_VALID_MAH(tile);
      if (place.active) table.ownTiles.showOpen(place, tile);
    });
  }

  /** Moves the discard to its new place: a meld, the winner's hand, or the row of discards. */
  PlayingMahAction(view: number, action: number, position: number) {
    const { m_bPlayingMah, m_enPlayingDir, m_pImgPlayingAction: tile, players, protocol } = this.table;
    if (!IS_VALID_MAH(m_bPlayingMah) || ![m_enPlayingDir, view].every(IS_VALID_DIRECTION)) return;
    const from = players[m_enPlayingDir].m_pMahNode.m_pImgPlayingMah;
    const { x, y } = this.here(this.placeOfTaken(view, action, position));
    const start = this.here(from);
    tile.stopAllActions();
    tile.getComponent(Sprite)!.picture = this.table.m_pPlayingMahAtlas(this.picture(m_bPlayingMah));
    tile.setSize(from.width, from.height);
    tile.setPosition(start.x, start.y);
    tile.scale = 1;
    tile.opacity = 255;
    tile.active = true;
    from.active = false;
    const isDiscard = (action & (this.meldBits | protocol.bits.AT_HU)) === 0;
    const fly = spawn(moveTo(flight, x, y), scaleTo(flight, 0), fadeOut(flight));
    const land = call(() => {
      tile.active = false;
    });
    tile.runAction(sequence(delay(isDiscard ? lookAtDiscard : 0), fly, land));
  }

  private picture(tile: number) {
    return this.table.ownTiles.GetMingMahResPath(tile);
  }

  private get meldBits() {
    const { AT_PENG, AT_MKONG, AT_QCHOW, AT_ZCHOW, AT_HCHOW } = this.table.protocol.bits;
    return AT_PENG | AT_MKONG | AT_QCHOW | AT_ZCHOW | AT_HCHOW;
  }

  private placeOfTaken(view: number, action: number, position: number) {
    const { m_pImgComboMah, m_pImgMingMah, m_pImgPlayedMah } = this.table.players[view].m_pMahNode;
    if (action & this.meldBits) return m_pImgComboMah[PLACES_OF_MELD * (position - 1)] ?? m_pImgComboMah[0];
    if (action & this.table.protocol.bits.AT_HU) return m_pImgMingMah[m_pImgMingMah.length - 1];
    return m_pImgPlayedMah[position - 1] ?? m_pImgPlayedMah[0];
  }

  /** The place of a node in the scene. */
  private here(node: Node) {
    const { x, y } = node.toWorld();
    return this.table.node.fromWorld(x, y);
  }
}
