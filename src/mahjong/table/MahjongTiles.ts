import { call, delay, fadeOut, moveTo, type Node, Sprite, scaleTo, sequence, spawn } from '../../engine';
import {
  CMD_S_HandMah2,
  CMD_S_PlayedMah,
  CMD_S_PlayingMah,
  CMD_S_PlayingMahAction,
  CMD_S_WallMah,
} from '../messages';
import { GET_MAH_TYPE, GET_MAH_VALUE, IS_VALID_MAH } from '../tiles';
import { IS_VALID_DIRECTION, ViewDirection } from '../views';
import type { Seat } from '../widgets/Seat';
import { MahjongParts } from './MahjongParts';
import type { MahjongProtocol } from './protocol';

const { enDirectionSouth } = ViewDirection;
/** Places of a meld: three, and the one for a kong. */
const placesOfMeld = 4;
/** Seconds that a discard is looked at before it joins the others. */
const lookAtDiscard = 0.3;
const flight = 0.3;

/**
 * Tiles as the server tells them: each message brings one part of the table whole, so the same handlers serve
 * a running hand, a return to it and a replay. A message about a chair that the table does not have, or with more
 * tiles than there is room for, changes nothing.
 */
export abstract class MahjongTiles extends MahjongParts {
  OnSubWallMah(view: DataView, size: number) {
    this.take(CMD_S_WallMah, view, size, ({ nStart, nEnd, nWall }) => {
      Object.assign(this.data, { m_nStart: nStart, m_nEnd: nEnd, m_nWallCount: nWall });
      this.data.UpdateWall();
      this.m_pInfoNode.SetWallCount(nWall);
    });
  }

  /** The own hand. After a draw it has a tile more than fits into sets. */
  OnSubHandMah(view: DataView, size: number) {
    this.take(this.protocol.HandMah, view, size, ({ nCount, bMah }) => {
      const chair = this.data.GetMyChair();
      const seat = this.seatAt(chair, nCount, bMah.length);
      if (!seat) return;
      this.keepHand(chair, bMah, nCount);
      this.showTiles(seat).HandMahSet(this.data.m_bHandMah[chair], this.data.m_nHandCount[chair]);
    });
  }

  /** Replays show these hands open. */
  OnSubHandMah2(view: DataView, size: number) {
    this.take(CMD_S_HandMah2, view, size, ({ nCount, nChair }) => {
      const seat = this.seatAt(nChair);
      if (!seat || this.data.m_bHu[nChair] || nCount > seat.m_pMahNode.m_pImgHandMah.length) return;
      this.showTiles(seat).HandMahSet2(this.viewOf(nChair), nCount);
      if (this.isReplay) this.hideHands();
    });
  }

  OnSubComboMah(view: DataView, size: number) {
    this.takeMelds(this.protocol.ComboMah, view, size);
  }

  OnSubPlayedMah(view: DataView, size: number) {
    this.take(CMD_S_PlayedMah, view, size, ({ bMah, nCount, nChair }) => {
      const seat = this.seatAt(nChair);
      if (!seat) return;
      this.data.m_bPlayedMah[nChair] = bMah;
      // In a long hand there are more discards than the message has room for.
      this.data.m_nPlayedCount[nChair] = Math.min(nCount, bMah.length);
      seat.m_pMahNode.PlayedMahSet(bMah, this.data.m_nPlayedCount[nChair]);
    });
  }

  /** Somebody discards. */
  OnSubPlayingMah(view: DataView, size: number) {
    this.take(CMD_S_PlayingMah, view, size, ({ nChair, bMah }) => {
      if (!this.seatAt(nChair)) return;
      this.PlayMahSound(nChair, bMah);
      this.data.m_bPlayingMah = bMah;
      this.PlayingMahSet(this.viewOf(nChair), bMah);
    });
  }

  OnSubPlayingMahAction(view: DataView, size: number) {
    this.take(CMD_S_PlayingMahAction, view, size, ({ nChair, dwAction, nPos }) => {
      if (this.seatAt(nChair)) this.PlayingMahAction(this.viewOf(nChair), dwAction, nPos);
    });
  }

  PlayMahSound(chair: number, tile: number) {
    const user = this.get_user_data(chair);
    if (user && IS_VALID_MAH(tile)) {
      this.sounds.playMahEffect(user.cbGender, GET_MAH_VALUE(tile), GET_MAH_TYPE(tile));
    }
  }

  /** Shows the discard large before its seat. */
  PlayingMahSet(view: number, tile: number) {
    this.m_bPlayingMah = tile;
    this.m_enPlayingDir = view;
    this.players.forEach(({ m_pMahNode: { m_pImgPlayingMah: place } }, seat) => {
      place.active = seat === view && IS_VALID_MAH(tile);
      if (place.active) this.showTile(place, tile);
    });
  }

  /** The discard flies to where it lies from now on: a meld, the winner's hand, or the row of discards. */
  PlayingMahAction(view: number, action: number, position: number) {
    if (!IS_VALID_MAH(this.m_bPlayingMah) || !IS_VALID_DIRECTION(this.m_enPlayingDir)) return;
    const goal = this.placeOfTaken(view, action, position);
    const from = this.players[this.m_enPlayingDir].m_pMahNode.m_pImgPlayingMah;
    const tile = this.m_pImgPlayingAction;
    const { bits } = this.protocol;
    const isDiscard = (action & (this.meldBits | bits.AT_HU)) === 0;
    const { x, y } = this.here(goal);
    const start = this.here(from);
    tile.stopAllActions();
    tile.getComponent(Sprite)!.picture = this.m_pPlayingMahAtlas(this.tilePicture(this.m_bPlayingMah));
    tile.setSize(from.width, from.height);
    tile.setPosition(start.x, start.y);
    tile.scale = 1;
    tile.opacity = 255;
    tile.active = true;
    from.active = false;
    const fly = spawn(moveTo(flight, x, y), scaleTo(flight, 0), fadeOut(flight));
    const land = call(() => {
      tile.active = false;
    });
    tile.runAction(sequence(delay(isDiscard ? lookAtDiscard : 0), fly, land));
  }

  protected takeMelds(type: MahjongProtocol['ComboMah'], view: DataView, size: number) {
    this.take(type, view, size, ({ bMah, nCount, nChair }) => {
      const seat = this.seatAt(nChair, nCount, bMah.length);
      if (!seat) return;
      this.data.m_comboMah[nChair] = bMah;
      this.data.m_nComboCount[nChair] = nCount;
      this.showTiles(seat).ComboMahSet(this.viewOf(nChair), bMah, nCount);
    });
  }

  /** The seat that a message means, if what it brings has room there. */
  protected seatAt(chair: number, count = 0, places = count): Seat | undefined {
    return count <= places ? (this.seatOf(chair) as Seat | undefined) : undefined;
  }

  protected showTiles({ m_pMahNode }: Seat) {
    m_pMahNode.node.active = true;
    return m_pMahNode;
  }

  protected keepHand(chair: number, tiles: number[], count: number) {
    this.data.m_bHandMah[chair] = tiles;
    this.data.m_nHandCount[chair] = count;
  }

  protected layOpen(chair: number) {
    const seat = this.seatAt(chair);
    if (!seat) return;
    const tiles = this.showTiles(seat);
    tiles.m_phandMahsNode.active = false;
    tiles.MingMahSet(this.viewOf(chair), this.data.m_bHandMah[chair], this.data.m_nHandCount[chair]);
  }

  protected showTile(place: Node, tile: number) {
    const { m_pMingMahAtlas } = this.players[enDirectionSouth].m_pMahNode;
    place.getComponent(Sprite)!.picture = m_pMingMahAtlas(this.tilePicture(tile));
  }

  private hideHands() {
    this.players.forEach(({ m_pMahNode }, view) => {
      if (view !== enDirectionSouth) m_pMahNode.m_phandMahsNode.active = false;
    });
  }

  private tilePicture(tile: number) {
    return this.players[enDirectionSouth].m_pMahNode.GetMingMahResPath(tile);
  }

  private get meldBits() {
    const { AT_PENG, AT_MKONG, AT_QCHOW, AT_ZCHOW, AT_HCHOW } = this.protocol.bits;
    return AT_PENG | AT_MKONG | AT_QCHOW | AT_ZCHOW | AT_HCHOW;
  }

  private placeOfTaken(view: number, action: number, position: number) {
    const { m_pImgComboMah, m_pImgMingMah, m_pImgPlayedMah } = this.players[view].m_pMahNode;
    if (action & this.meldBits) return m_pImgComboMah[placesOfMeld * (position - 1)] ?? m_pImgComboMah[0];
    if (action & this.protocol.bits.AT_HU) return m_pImgMingMah[m_pImgMingMah.length - 1];
    return m_pImgPlayedMah[position - 1] ?? m_pImgPlayedMah[0];
  }

  /** Where something lies, seen from the scene. */
  private here(node: Node) {
    const { x, y } = node.toWorld();
    return this.node.fromWorld(x, y);
  }
}
