import { g_the_global_data } from '../../../base/class_global_data';
import { jumpBy, type Node, repeatForever, reverse, Sprite, sequence } from '../../../engine';
import { ComboMahFlag, PLACES_OF_MELD } from '../../melds';
import { type ComboMah, INVALID_BYTECHAIR } from '../../tableRecords';
import { handTilePicture, lyingTilePicture } from '../../tiles';
import { IS_VALID_DIRECTION, ViewDirection } from '../../views';
import { empty, hide, SeatSlots } from './SeatSlots';

const { CMF_MKONG, CMF_AKONG, CMF_BKONG } = ComboMahFlag;
const kongs = [CMF_MKONG, CMF_AKONG, CMF_BKONG];

const { enDirectionSouth, enDirectionWest } = ViewDirection;

/** Seats at which an older discard lies above the newest one, and nothing below it. */
const marksBelow = [enDirectionSouth, enDirectionWest];

/** By view. */
const directions = ['up', 'right', 'down', 'left'];
const white = 0xffffff;
const yellow = 0xffff00;
const wildTint = 0xfff46a;
/** Number of discards from which they lie closer together. */
const fewDiscards = 20;

/** Shows the tiles of a seat as the server tells them. Each method replaces one part whole. */
export abstract class SeatTiles extends SeatSlots {
  m_listComboMah: ComboMah[] = [];
  m_listPlayedMah: number[] = [];
  /** The tile whose equals are marked on the table; 0 for none. */
  m_iLastColorMah = 0;

  GetMingMahResPath(tile: number) {
    return lyingTilePicture(tile);
  }

  GetHandMahResPath(tile: number) {
    return handTilePicture(tile);
  }

  /** Shows the hand of another player as backs. */
  HandMahSet2(view: ViewDirection, count: number) {
    const places = this.m_pImgHandMah;
    if (this.isOwn || !IS_VALID_DIRECTION(view) || count > places.length) return;
    const start = firstPlace(places.length, count);
    this.showHand(places.slice(start, start + count));
  }

  ComboMahSet(view: ViewDirection, melds: readonly ComboMah[], count: number) {
    this.m_listComboMah = melds.slice(0, Math.min(count, this.m_pImgComboArrow.length));
    this.m_pComboMahNode.active = true;
    this.m_pComboMahNode.scale = this.meldScales[this.m_listComboMah.length] ?? this.m_pComboMahNode.scale;
    for (const [i, place] of this.m_pImgComboMah.entries()) {
      const meld = this.m_listComboMah[Math.floor(i / PLACES_OF_MELD)];
      const tile = meld && tilesOf(meld)[i % PLACES_OF_MELD];
      place.active = tile !== undefined;
      if (tile !== undefined) this.layOnTable(place, tile);
    }
    this.m_pImgComboArrow.forEach((arrow, i) => {
      const meld = this.m_listComboMah[i];
      const giver = meld ? this.scene.data.GetDirectionFromChair(meld.nFrom) : view;
      arrow.node.active = giver !== view && IS_VALID_DIRECTION(giver);
      if (arrow.node.active) arrow.picture = this.m_pGameAtlas(`arrow_${directions[giver]}`);
    });
  }

  /** Shows an open hand. In a replay it leaves the place of the drawn tile free. */
  MingMahSet(_view: ViewDirection, tiles: ArrayLike<number>, count: number) {
    const places = this.m_pImgMingMah;
    const shown = Array.from(tiles).slice(0, Math.min(count, places.length));
    const start = g_the_global_data._bool_replay
      ? firstPlace(places.length, shown.length)
      : places.length - shown.length;
    this.m_pMingMahNode.active = true;
    this.layRow(places, shown, start);
  }

  TanMahSet(_view: ViewDirection, tiles: ArrayLike<number>, count: number) {
    if (!this.m_pTanMahNode) return;
    this.m_pTanMahNode.active = true;
    this.layRow(this.m_pImgTanMah, Array.from(tiles).slice(0, count), 0);
    hide(this.m_pImgTanHint);
  }

  PlayedMahSet(tiles: ArrayLike<number>, count: number) {
    const { m_pImgPlayedMah: places, m_pPlayedMahNode: row } = this;
    const before = String(this.m_listPlayedMah);
    this.m_listPlayedMah = Array.from(tiles).slice(0, Math.min(count, places.length));
    const [few, many] = this.discardScales;
    row.scale = this.m_listPlayedMah.length > fewDiscards ? many : few;
    for (const [i, place] of places.entries()) {
      const tile = this.m_listPlayedMah[i];
      if (tile === undefined) empty(place);
      else {
        this.layOnTable(place, tile);
        place.opacity = 255;
      }
    }
    if (String(this.m_listPlayedMah) !== before) this.markLast(places[this.m_listPlayedMah.length - 1]);
  }

  /** Shows the arrow to the player whose discard won: 1 + their chair. After an own draw there is none. */
  ShowHu(value: number) {
    const isFromOther = value !== 0 && value !== INVALID_BYTECHAIR;
    this.m_pImgArrow.active = isFromOther;
    if (isFromOther) this.m_pImgArrow.getComponent(Sprite)!.picture = this.m_pGameAtlas(this.winArrow(value));
  }

  /** Marks all tiles on the table that equal this one; 0 marks none. */
  SetMahColor(tile: number) {
    if (tile === this.m_iLastColorMah) return;
    this.m_iLastColorMah = tile;
    this.markAll();
  }

  /** Marks all tiles on the table anew: the wild ones, and those that equal the raised one. */
  markAll() {
    this.markWild(this.m_pImgPlayingMah, this.scene.data.m_bPlayingMah);
    for (const [i, other] of this.m_listPlayedMah.entries()) this.markEqual(this.m_pImgPlayedMah[i], other);
    for (const [meld, { bMahs }] of this.m_listComboMah.entries()) {
      const places = this.m_pImgComboMah.slice(meld * PLACES_OF_MELD, (meld + 1) * PLACES_OF_MELD);
      for (const [i, place] of places.entries()) this.markEqual(place, bMahs[i]);
    }
  }

  protected override hideAll() {
    super.hideAll();
    this.m_listPlayedMah = [];
  }

  protected winArrow(value: number) {
    return `Arrows${this.scene.data.GetDirectionFromChair(value - 1)}`;
  }

  private layRow(places: readonly Node[], tiles: readonly number[], start: number) {
    places.forEach((place, i) => {
      const tile = tiles[i - start];
      place.active = tile !== undefined;
      if (tile !== undefined) this.show(place, tile);
    });
  }

  /** Shows an open tile, with a mark if it is wild. */
  showOpen(place: Node, tile: number) {
    this.show(place, tile);
    this.markWild(place, tile);
  }

  /** Shows a discard or meld tile, coloured if it equals the raised tile. */
  private layOnTable(place: Node, tile: number) {
    this.show(place, tile);
    this.markEqual(place, tile);
  }

  private markEqual(place: Node, tile: number) {
    this.markWild(place, tile);
    if (tile !== 0 && tile === this.m_iLastColorMah) place.tint = yellow;
  }

  private markWild(place: Node, tile: number) {
    const isWild = this.isWild(tile);
    const mark = place.find('ImageBao');
    if (mark) mark.active = isWild;
    place.tint = isWild ? wildTint : white;
  }

  private show(place: Node, tile: number) {
    place.getComponent(Sprite)!.picture = this.m_pMingMahAtlas(this.GetMingMahResPath(tile));
  }

  /** Whether the tile stands for any other, in games that have such tiles. */
  protected isWild(_tile: number) {
    return false;
  }

  /** Moves the mark to the free side of the newest discard. It is hidden when the only discard was taken. */
  private markLast(last?: Node): void {
    const scene = this.node.parent?.parent;
    const mark = scene?.find('diamond_arrow');
    if (!scene || !mark) return;
    mark.active = last !== undefined;
    if (!last) return;
    const world = last.toWorld();
    const { x, y } = scene.fromWorld(world.x, world.y);
    const up = marksBelow.includes(this.viewChair) ? -1 : 1;
    const hop = jumpBy(1.5, 0, 0, (up * last.height * this.m_pPlayedMahNode.scaleY) / 3);
    mark.stopAllActions();
    mark.setPosition(x, y + 25 * up);
    mark.runAction(repeatForever(sequence(hop, reverse(hop))));
  }
}

/** The first place that a hand uses. The last one is for the drawn tile and stays free without it. */
export function firstPlace(places: number, count: number) {
  const start = places - count;
  return count % 3 !== 2 && start > 0 ? start - 1 : start;
}

const tilesOf = ({ enFlag, nCount, bMahs }: ComboMah) =>
  Array.from(bMahs).slice(0, Math.min(nCount, kongs.includes(enFlag) ? PLACES_OF_MELD : 3));
