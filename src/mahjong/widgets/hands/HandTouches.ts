import type { Finger, Node, Point } from '../../../engine';
import { OwnHand } from './OwnHand';

type Touch = Pick<Finger, 'point'> & Partial<Pick<Finger, 'before'>>;

/**
 * Handles touches on the user's hand. A first tap raises a tile; a second tap, or dragging it out of the row,
 * discards it. While several tiles can be chosen, a tap raises or lowers one.
 */
export abstract class HandTouches extends OwnHand {
  /** The tile on which the touch began. */
  m_pTouchBegin: Node | null = null;
  isTouching = false;
  /** Whether the touched tile had been raised before. */
  m_bRead2Out = false;
  m_bDrag = false;
  /** The place to which a dragged tile returns. */
  m_vMahPostion: Point = { x: 0, y: 0 };
  /** The finger that touched a tile last. Others are ignored: a thumb may rest on the screen. */
  private holder: Touch | null = null;

  override onLoad() {
    super.onLoad();
    const { touchArea } = this;
    touchArea?.on('touchstart', this.onTouchStart, this);
    touchArea?.on('touchmove', this.onTouchMove, this);
    touchArea?.on('touchend', this.onTouchEnd, this);
    touchArea?.on('touchcancel', this.onTouchEnd, this);
  }

  /** Clears everything before the seat. */
  Clear() {
    this.hideAll();
    this.ResetData();
  }

  ResetData() {
    this.HandMahDownAll();
    this.m_pTouchBegin = null;
    this.isTouching = this.m_bRead2Out = this.m_bMulSelect = false;
    this.m_nStart = this.m_iLastColorMah = 0;
  }

  /**
   * Shows a new hand. It ends a half double tap, which would hit the tile that has just come to that place.
   */
  override HandMahSet(tiles: ArrayLike<number>, count: number) {
    this.m_bRead2Out = false;
    this.dropBack();
    super.HandMahSet(tiles, count);
  }

  override HandMahDownAll() {
    this.dropBack();
    super.HandMahDownAll();
  }

  /**
   * The tile at that point of the world; where two overlap, the right one. The gap below a raised tile belongs
   * to it.
   */
  touchTest(point: Point) {
    if (!this.m_phandMahsNode.activeInHierarchy) return null;
    const isHit = (place: Node) =>
      place.active &&
      !this.isMasked(place) &&
      (place.covers(point, place.y) || (this.m_bDrag && place === this.m_pTouchUp));
    return this.m_pImgHandMah.findLast(isHit) ?? null;
  }

  onTouchStart(finger: Touch) {
    if (finger.before && finger.before === this.holder) return this.goOn(finger);
    const place = this.m_bDrag ? null : this.touchTest(finger.point);
    if (!place) return;
    this.holder = finger;
    this.m_pTouchBegin = place;
    // A finger that chooses one of several drags nothing, not even when that ends the choice.
    this.isTouching = !this.m_bMulSelect;
    this.m_bRead2Out = this.isTouching && !finger.before && place === this.m_pTouchUp;
    if (this.isTouching) this.choose(place);
    else this.toggle(place);
  }

  onTouchMove(finger: Touch) {
    if (this.m_bMulSelect || !this.isTouching || finger !== this.holder) return;
    const { point } = finger;
    const under = this.m_bDrag ? null : this.touchTest(point);
    if (under && under !== this.m_pTouchUp) this.HandMahUpNode(under);
    const tile = this.m_pTouchUp;
    if (!tile || tile !== this.m_pTouchBegin || !this.scene.data.m_bCanPlay) return;
    const { x, y } = this.m_phandMahsNode.fromWorld(point.x, point.y);
    if (y > tile.height) {
      this.m_bDrag = true;
      this.putTile(tile, x, y);
    } else this.dropBack();
  }

  onTouchEnd(finger: Touch & Pick<Finger, 'isLifted'>) {
    if (!this.isTouching || finger !== this.holder) return;
    const tile = this.m_pTouchUp;
    const isPlayed = this.m_bDrag || (this.m_bRead2Out && tile === this.m_pTouchBegin);
    this.isTouching = false;
    this.dropBack();
    if (!tile || !isPlayed || this.m_bMulSelect || !finger.isLifted) return;
    const position = this.m_pImgHandMah.indexOf(tile) - this.m_nStart;
    const value = this.m_listHandMah[position];
    if (value !== undefined) this.scene.ActionPlayMah(value, position);
  }

  /** Called with a raised tile, for games that show more about it. */
  protected tileRaised(_tile: number) {}

  /**
   * Takes a finger back that the screen had lost for a moment. It can still drag what it has raised, but is no second
   * tap; and if it has discarded the tile, another one lies there now.
   */
  private goOn(finger: Touch) {
    this.holder = finger;
    this.m_bRead2Out = false;
    this.isTouching = this.m_pTouchUp !== null;
    this.onTouchMove(finger);
  }

  private toggle(place: Node) {
    if (this.isRaised(place)) this.HandMahDown(place);
    else this.HandMahUpNode(place);
    this.scene.OnClickMah?.();
  }

  private choose(place: Node) {
    this.scene.sounds.playTile('tile_up');
    this.HandMahUpNode(place);
    this.m_vMahPostion = { x: place.x, y: place.height / 4 };
    const tile = this.m_listHandMah[this.m_pImgHandMah.indexOf(place) - this.m_nStart] ?? 0;
    this.SetMahColor(tile);
    this.tileRaised(tile);
  }

  private dropBack() {
    if (this.m_bDrag) this.m_pTouchUp?.setPosition(this.m_vMahPostion.x, this.m_vMahPostion.y);
    this.m_bDrag = false;
  }
}
