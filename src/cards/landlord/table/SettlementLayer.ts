import { markAtlas } from '../../../art/marks/atlas';
import { CopyAndOpenWX } from '../../../base/screen';
import { type AnyPicture, Component, Label, type Node, Sprite } from '../../../engine';
import { Popup } from '../../../Public/Popup';
import { isPointTable } from '../../../table/rooms';
import type { TableScene } from '../../../table/TableScene';
import type { TableData, TableSounds } from '../../../table/TableTraits';
import { tableAbove } from '../../../table/tableAbove';
import { billText } from '../../../table/widgets/results/bill';
import type { SeatHead } from '../../../table/widgets/seats/SeatHead';
import type { ResultRow } from '../../widgets/results/ResultRow';
import type { LandlordData } from '../LandlordData';
import { SELFVIEWSEAT } from '../messages';
import { SPRING } from './LandlordKind';

/** Seconds to look at the last play before the result. */
const winnerTime = 1.2;
/** Multiples of the stakes from which a win has three or two stars. */
const threeStars = 128;
const twoStars = 32;
/** Least multiple of a win that can be shared. */
const sharedFrom = 128;

/** A factor of the multiple: whether it applies, its name, and its value. */
export type Factor = readonly [applies: boolean, name: string, value: string];

/** The data of the hand that the result needs. */
type Outcome = Pick<
  LandlordData,
  | 'm_nWinLoseGold'
  | 'm_nWinLoseScore'
  | 'm_nGameMul'
  | 'm_nBasePoint'
  | 'm_nBanker'
  | 'm_bSpringMul'
  | 'm_bDiss'
>;

/** The scene of the hand. */
interface Settled extends TableScene {
  readonly data: TableData & Outcome;
  readonly players: readonly { m_pHeadNode: SeatHead }[];
  readonly sounds: TableSounds & { playWinOrLose(isWon: boolean): void };
  /** The cards that a player had left. */
  handLeft(chair: number): readonly number[];
}

/** The result of a hand. */
export abstract class SettlementLayer<Detail = object> extends Component {
  /** Lines by view. */
  rows: ResultRow[] = [];
  factors: Node[] = [];
  stars: Node[] = [];
  basePoint!: Label;
  beiNum!: Label;
  shengNum!: Label;
  shengGold!: Node;
  shengFen!: Node;
  readyBtn!: Node;
  closeBtn!: Node;
  billBtn!: Node;
  shareBtn!: Node;
  scenery!: Sprite;
  sceneries!: Record<'won' | 'lost', AnyPicture>;
  /** The result as a text for friends. It is kept, because a reconnection clears the data of the hand. */
  private told = '';

  protected get scene() {
    return tableAbove<Settled>(this)!;
  }

  protected abstract factorsOf(detail: Detail): Factor[];

  override onLoad() {
    this.ResetData();
  }

  ResetData() {
    for (const node of [...this.stars, ...this.factors, this.shareBtn]) node.active = false;
    this.basePoint.text = '';
    this.offerWay();
  }

  /** Shows the button for the next hand, or for the bill if the table is over. */
  offerWay() {
    const { m_bDiss: isOver } = this.scene.data;
    this.readyBtn.active = this.closeBtn.active = !isOver;
    this.billBtn.active = isOver;
  }

  ShowLayer(detail: Detail) {
    const { scene } = this;
    const { data } = scene;
    this.part(Popup).open(winnerTime);
    this.ResetData();
    if (scene.isWatching) this.readyBtn.active = false;
    this.shengFen.active = isPointTable();
    this.shengGold.active = !isPointTable();
    for (const view of this.rows.keys()) this.fillRow(view);
    const factors = this.factorsOf(detail).filter(([applies]) => applies);
    for (const [i, factor] of factors.entries()) this.fillFactor(i, factor);
    this.beiNum.text = data.m_nGameMul;
    this.basePoint.text = data.m_nBasePoint;
    const players = scene.players.map(
      ({ m_pHeadNode }, view) => [m_pHeadNode.m_pTextNick.text, data.m_nWinLoseGold[view]] as const,
    );
    this.told = billText(scene.gameName, new Date(), players);
    this.showResult(Math.max(data.m_nWinLoseGold[SELFVIEWSEAT], data.m_nWinLoseScore[SELFVIEWSEAT]));
  }

  OnClickEvent(_button: Component | null, command: string) {
    if (command === 'ready' && this.scene.isLineLost) return;
    if (command === 'share') CopyAndOpenWX(this.told, this.scene.m_pTastLayer);
    else this.part(Popup).close();
    // Before the command: who gets ready has no such button until the server has answered.
    this.scene.UpdateButton();
    if (command === 'ready' || command === 'bill') this.scene.OnClickEvent(null, command);
    else this.scene.sounds.playBtnClick();
  }

  private fillRow(view: number) {
    const { scene } = this;
    const { data } = scene;
    const { m_pHeadNode: head } = scene.players[view];
    const row = this.rows[view];
    const amount = (scene.isFriendTable ? data.m_nWinLoseScore : data.m_nWinLoseGold)[view];
    const user = scene.get_user_data_by_user_id(head.m_nUserID) ?? scene.playerAt(scene.chairOf(view));
    row.show(head.m_pTextNick.text, user, amount, isPointTable());
    row.markOwn(view === SELFVIEWSEAT);
    row.hand?.show(scene.handLeft(scene.chairOf(view)));
    if (row.crown) row.crown.active = view === scene.viewOf(data.m_nBanker);
  }

  private fillFactor(i: number, [, name, value]: Factor) {
    const factor = this.factors[i];
    factor.active = true;
    factor.child(`Text${i}`).getComponent(Label)!.text = name;
    factor.child(`Textmul${i}`).getComponent(Label)!.text = value;
  }

  /** Shows the outcome. A win of 0 counts as lost. */
  private showResult(won: number) {
    const { scene } = this;
    const { data } = scene;
    const isWon = won > 0;
    const isSpring = data.m_bSpringMul === SPRING;
    const levels = [true, won >= twoStars * data.m_nBasePoint, won >= threeStars * data.m_nBasePoint];
    const count = isSpring ? 3 : levels.lastIndexOf(true) + 1;
    const isRare = isSpring || data.m_nGameMul >= sharedFrom;
    this.shareBtn.active = isWon && isRare && !scene.isFriendTable && !scene.isWatching;
    scene.sounds.playWinOrLose(isWon);
    this.part(Sprite, 'ImageBack/title/ImageLogo').picture = markAtlas(isWon ? 'win' : 'lost');
    this.scenery.picture = this.sceneries[isWon ? 'won' : 'lost'];
    this.stars.forEach((star, i) => {
      star.active = isWon && i < count;
    });
  }
}
