import { listRow } from '../../../art/parts/rows';
import { g_the_face_manager } from '../../../base/class_face_manager';
import { Component, Label, type Node, type PictureSource, Sprite } from '../../../engine';
import { showAmount } from '../../../table/widgets/results/amounts';
import { ComboMahFlag, PLACES_OF_MELD } from '../../melds';
import type { ComboMah } from '../../tableRecords';
import { lyingTilePicture } from '../../tiles';
import { firstPlace } from '../hands/SeatTiles';
import type { MahjongHead } from '../seats/MahjongHead';

const { CMF_MKONG, CMF_BKONG, CMF_AKONG } = ComboMahFlag;
/** Frames of the medals, the best place first. */
const medals = ['first', 'second', 'third', 'fourth'];
const white = 0xffffff;
const hitTint = 0xfff46a;

/** The row of a player in the result of a hand or in the bill of a friend table. */
export class EndNode extends Component {
  static override id = 'EndNode';
  m_pHeadNodeUI!: MahjongHead;
  m_pBackNode!: Node;
  /** Melds, and the hand behind them. */
  m_pCombNode!: Node;
  m_pMingNode!: Node;
  /** Tiles that were laid out, or horses. A game has only one of them. */
  m_pTanMahNode: Node | null = null;
  m_pMaMahNode: Node | null = null;
  m_pImgMaiMa: Node | null = null;
  m_pMingAtlas!: PictureSource;

  m_pTxtFanType!: Label;
  m_pTxtFanNum!: Label;
  m_pTxtWinLose!: Label;
  m_pTxtEndWinLose!: Label;
  m_pImgLogo!: Node;

  override onLoad() {
    const back = this.m_pBackNode;
    const label = (name: string) => back.child(name).getComponent(Label)!;
    this.m_pTxtFanType = label('TextFanType');
    this.m_pTxtFanNum = label('TextFanNum');
    this.m_pTxtWinLose = label('TextWinLose');
    this.m_pTxtEndWinLose = label('TextEndWinLose');
    this.m_pImgLogo = back.child('ImageLogo');
    for (const node of [this.m_pMaMahNode, this.m_pImgMaiMa]) if (node) node.active = false;
  }

  Clear() {
    const texts = [this.m_pTxtFanType, this.m_pTxtFanNum, this.m_pTxtWinLose, this.m_pTxtEndWinLose];
    for (const { node } of texts) node.active = false;
    for (const node of [this.m_pImgLogo, this.m_pCombNode, this.m_pMingNode, this.m_pTanMahNode]) {
      if (node) node.active = false;
    }
  }

  showScore(label: Label, score: number) {
    showAmount(label, score);
  }

  /** Shows the medal for a place in the final ranking, from 0. */
  showMedal(place: number) {
    const { m_pImgLogo: medal } = this;
    medal.setPosition(medal.x, 0);
    medal.scale = 1;
    medal.active = true;
    const path = `textures/lobby/rank/${medals[place]}`;
    g_the_face_manager.getGameLocalImg(medal.getComponent(Sprite)!, path);
  }

  markOwn(isOwn: boolean) {
    this.m_pBackNode.getComponent(Sprite)!.picture = listRow(isOwn ? 'gold' : 'plain');
  }

  ComboMahSet(melds: readonly ComboMah[], count: number) {
    const shown = melds.slice(0, count);
    this.fill(this.m_pCombNode, (place) => {
      const { enFlag = 0, bMahs = [] } = shown[Math.floor(place / PLACES_OF_MELD)] ?? {};
      const tile = place % PLACES_OF_MELD;
      const isKong = [CMF_MKONG, CMF_BKONG, CMF_AKONG].includes(enFlag);
      return tile < PLACES_OF_MELD - 1 || isKong ? bMahs[tile] : undefined;
    });
  }

  /** Shows the hand, aligned to its end. Without a drawn tile the last place stays free. */
  MingMahSet(tiles: ArrayLike<number>, count: number) {
    const places = this.m_pMingNode.children.length;
    const shown = Array.from(tiles).slice(0, Math.min(count, places));
    const start = shown.length ? firstPlace(places, shown.length) : places;
    this.fill(this.m_pMingNode, (place) => shown[place - start]);
  }

  MingMah212Set(tiles: ArrayLike<number>, count: number) {
    this.MingMahSet(tiles, count);
  }

  TanMahSet(tiles: ArrayLike<number>, count: number) {
    if (!this.m_pTanMahNode) return;
    this.fill(this.m_pTanMahNode, (place) => (place < count ? tiles[place] : undefined));
    // The extra tiles lie above melds and hand, which move down for them.
    this.m_pCombNode.y = this.m_pMingNode.y = count > 0 ? -14 : 0;
  }

  /** The horses, and which of them win. */
  MaMahSet(tiles: ArrayLike<number>, count: number, hits: ArrayLike<unknown>) {
    const row = this.m_pMaMahNode;
    if (!row) return;
    if (this.m_pImgMaiMa) this.m_pImgMaiMa.active = count > 0;
    this.fill(row, (place) => (place < count ? tiles[place] : undefined));
    for (const [place, { tint }] of row.children.entries()) {
      const wanted = hits[place] ? hitTint : white;
      if (tint !== wanted) row.children[place].tint = wanted;
    }
  }

  private fill(row: Node, tileAt: (place: number) => number | undefined) {
    row.active = true;
    for (const [i, place] of row.children.entries()) {
      const tile = tileAt(i);
      place.active = tile !== undefined;
      if (tile !== undefined) place.getComponent(Sprite)!.picture = this.m_pMingAtlas(lyingTilePicture(tile));
    }
  }
}
