import { easeOut, type Node, Sprite, settle } from '../../../engine';
import { INVALID_BYTECHAIR } from '../../tableRecords';
import { firstPlace, SeatTiles } from './SeatTiles';

/** Seconds in which a tile rises or sinks. */
const moveTime = 0.1;

/** The tiles of the user's hand: which are raised, can be touched, or would leave the hand ready. */
export abstract class OwnHand extends SeatTiles {
  m_listHandMah: number[] = [];
  /** The place of the hand's first tile. */
  m_nStart = 0;
  /** The raised tile, while only one can be. */
  m_pTouchUp: Node | null = null;
  m_bMulSelect = false;
  /** Whether a declared ready hand is locked, so that only the drawn tile can be discarded. */
  protected readonly locksReadyHand: boolean = false;
  /** The raised tiles. */
  private readonly raised = new Set<Node>();

  /** Discards that leave the hand waiting for its last tile. */
  protected get readyDiscards(): readonly number[] {
    return [];
  }

  HandMahSet(tiles: ArrayLike<number>, count: number) {
    const places = this.m_pImgHandMah;
    this.m_listHandMah = Array.from(tiles).slice(0, Math.min(count, places.length));
    this.m_nStart = firstPlace(places.length, this.m_listHandMah.length);
    for (const place of this.raised) {
      this.putTile(place, place.x, 0);
    }
    for (const [at, tile] of this.m_listHandMah.entries()) {
      // The place of a discarded tile stays empty until the server sends the new hand.
      this.placeOf(at).getComponent(Sprite)!.picture = this.m_pHandMahAtlas(this.GetHandMahResPath(tile));
    }
    this.showHand(places.slice(this.m_nStart, this.m_nStart + this.m_listHandMah.length));
    this.HandMahUpdate();
  }

  /** Lowers all tiles and updates their marks. */
  HandMahUpdate() {
    this.HandMahDownAll();
    for (const place of this.m_pImgHandMah) {
      this.mask(place, this.isReady && this.locksReadyHand);
    }
    this.markReadyDiscards();
  }

  /** Marks the tiles whose discard leaves a ready hand, while the user can discard. */
  markReadyDiscards() {
    const { data } = this.scene;
    for (const place of this.m_pImgHandMah) this.mark(place, false);
    if (!data.m_bCanPlay || this.isReady || data.m_bHu[data.m_bMyChair]) return;
    for (const tile of this.readyDiscards) {
      const at = this.m_listHandMah.lastIndexOf(tile);
      if (at < 0) return;
      this.mark(this.placeOf(at), true);
    }
  }

  /**
   * With `enable` only the listed tiles can be touched, else all others. A tile counts as often
   * as it is listed.
   */
  HandMahEnable(enable: boolean, tiles: ArrayLike<number>, count: number) {
    for (const place of this.m_pImgHandMah) this.mask(place, enable);
    for (const tile of Array.from(tiles).slice(0, count)) {
      const place = this.findPlace(tile, (place) => this.isMasked(place) === enable);
      if (place) this.mask(place, !enable);
    }
  }

  HandMahUpNode(place: Node) {
    if (!this.m_bMulSelect) this.HandMahDownAll();
    this.raise(place);
    this.m_pTouchUp = place;
  }

  HandMahDown(place: Node) {
    if (this.raised.delete(place)) this.slide(place, 0);
  }

  HandMahDownAll() {
    for (const place of this.raised) this.HandMahDown(place);
    this.m_pTouchUp = null;
  }

  HandMahUpArry(tiles: ArrayLike<number>, count: number) {
    this.HandMahDownAll();
    for (const tile of Array.from(tiles).slice(0, count)) {
      const place = this.findPlace(tile, (place) => !this.isRaised(place));
      if (place) this.raise(place);
    }
  }

  GetUpMahs() {
    return this.m_listHandMah.filter((_, at) => this.isRaised(this.placeOf(at)));
  }

  GetUpMah() {
    return this.GetUpMahs()[0] ?? 0;
  }

  protected placeOf(at: number) {
    return this.m_pImgHandMah[this.m_nStart + at];
  }

  protected putTile(place: Node, x: number, y: number) {
    place.stopAllActions();
    place.setPosition(x, y);
    place.drawnAbove = 0;
  }

  protected isRaised(place: Node) {
    return this.raised.has(place);
  }

  protected isMasked(place: Node) {
    return place.find('handmahmask')?.active ?? false;
  }

  /** Whether the user has declared a ready hand. */
  private get isReady() {
    const { m_bMyChair: chair, m_bTing } = this.scene.data;
    return chair !== INVALID_BYTECHAIR && !!m_bTing[chair];
  }

  private raise(place: Node) {
    this.raised.add(place);
    this.slide(place, place.height / 4);
  }

  /** Puts a tile at another height at once. On the screen it arrives there a moment later. */
  private slide(place: Node, y: number) {
    const seenAt = place.y + place.drawnAbove;
    this.putTile(place, place.x, y);
    place.drawnAbove = seenAt - y;
    place.runAction(settle(moveTime).eased(easeOut));
  }

  private mask(place: Node, on: boolean) {
    const mask = place.find('handmahmask');
    if (mask) mask.active = on;
  }

  private mark(place: Node, on: boolean) {
    const mark = place.find('ImageTip2');
    if (mark) mark.active = on;
  }

  private findPlace(tile: number, fits: (place: Node) => boolean) {
    const at = this.m_listHandMah.findIndex((other, at) => other === tile && fits(this.placeOf(at)));
    return at < 0 ? undefined : this.placeOf(at);
  }
}
