/*
 * Lays out a card table for trials from a list of places on the screen and a choice of how the own
 * hand is arranged. `trialCards` builds the node tree and links `TrialCards` to its parts by path,
 * so node names and paths must be changed together. The index in `seats` is the view number
 * throughout, and it ties a seat to its head, its played row and its award chip.
 */
import { cardAtlas, cardPicture } from '../../src/art/cards/atlas';
import { felt } from '../../src/art/scenery/felt';
import { backdrop } from '../../src/art/scenery/field';
import { buttonPlaces } from '../../src/cards/widgets/buttons/buttonPlaces';
import { amountChip, figure, handTool, middlePlate } from '../../src/cards/widgets/buttons/tableTools';
import { playButtons, turnButtons } from '../../src/cards/widgets/buttons/turnButtons';
import { CardFan } from '../../src/cards/widgets/hands/CardFan';
import { ownHand, playedRow } from '../../src/cards/widgets/hands/cardNodes';
import { PlayedRow } from '../../src/cards/widgets/hands/PlayedRow';
import { twoDecks } from '../../src/cards/widgets/hands/steps';
import { FriendBill } from '../../src/cards/widgets/results/FriendBill';
import { friendBillNode } from '../../src/cards/widgets/results/friendBillNode';
import { CardHead } from '../../src/cards/widgets/seats/CardHead';
import { CardSeat } from '../../src/cards/widgets/seats/CardSeat';
import { cardHeadNode } from '../../src/cards/widgets/seats/cardHeadNode';
import { cardSeatNode } from '../../src/cards/widgets/seats/cardSeatNode';
import type { HandLine, Spot } from '../../src/cards/widgets/spots';
import { type NodeData, node, part, use } from '../../src/engine';
import { wholeScreen } from '../../src/Public/popupNodes';
import { usualNodes } from '../../src/table/TableTraits';
import { overlayParts, tableOverlays } from '../../src/table/tableNodes';
import { TableTools } from '../../src/table/widgets/buttons/TableTools';
import { tableButtons } from '../../src/table/widgets/buttons/tableButtons';
import { toolbarNode } from '../../src/table/widgets/buttons/toolbarNode';
import { SeatClock } from '../../src/table/widgets/clocks/SeatClock';
import { roomCorner } from '../../src/table/widgets/corner/roomCorner';
import { TrialTable } from './TrialTable';

/**
 * The own hand and each played row are built with the same limit, so a whole hand laid out at once
 * still fits its row.
 */
const largestHand = 27;
const nobody = () => null;

export class Head extends CardHead {
  static override id = 'gallery/TrialCardHead';

  SetIdentity(part: 'bank' | 'partner' | 'wrap') {
    this.showRole(part);
  }
}
class Clock extends SeatClock {
  static override id = 'gallery/TrialSeatClock';
}
class Tools extends TableTools {
  static override id = 'gallery/TrialCardTools';
}
class OwnHand extends CardFan {
  static override id = 'gallery/TrialHand';
  protected override readonly step = twoDecks;

  deal(cards: readonly number[]) {
    this.showHand(cards);
    // Set on each deal, so that the new cards can be touched at once, with no turn to wait for.
    this.bSelfCardCanTouch = true;
  }
}

class Bill extends FriendBill {
  static override id = 'gallery/TrialBill';
}

export class TrialCards extends TrialTable {
  static override id = 'gallery/TrialCards';
  /**
   * The viewer's place is fixed by the layout here, so setting a chair is accepted and changes
   * nothing.
   */
  override readonly data = { SetMyChair() {} };
  /**
   * Empty until the parts listed in `trialCards` are filled in; before that, `ownClock` would
   * throw.
   */
  override seats: CardSeat[] = [];
  /**
   * A head lies below its seat, as in 'Player_2/HeadNodeUI', and is looked up as the class that
   * `seat` puts there.
   */
  heads!: Head[];
  /**
   * One row for each place: view 2 is found at 'cards/played2', the name that `cards` gives it.
   */
  played!: PlayedRow[];
  ownHand!: OwnHand;
  /**
   * Found by the name 'BillLayer', which `trialCards` also passes to `friendBillNode`.
   */
  bill!: Bill;

  override get ownClock() {
    // The index repeats `ownView` from the traits, so at least three places are needed; if one of
    // the two numbers changes, the other has to follow.
    return this.seats[2].clock;
  }
}

/**
 * Serves directly as the callback of `seats.map`, which passes the place first and its index
 * second. `cardSeatNode` takes them the other way round, so the order matters in both spots.
 */
const seat = (spot: Spot, view: number) =>
  cardSeatNode(view, spot, {
    head: [cardHeadNode(Head, view, spot.look, {}), Head],
    clock: Clock,
    words: { BuChu: '不出' },
    invite: null,
    hasLamp: true,
  });

/**
 * The hand component sits on this parent and refers to its touch area and hand by the names of the
 * children, so a child can't be renamed alone. The parent's own name is also the path by which
 * `TrialCards` finds the hand and the start of the path to each played row.
 */
const cards = (seats: readonly Spot[]): NodeData => ({
  name: 'cards',
  align: wholeScreen,
  components: [use(OwnHand, { touchArea: node('touches'), selfHandNode: node('hand'), cardAtlas })],
  children: [
    { name: 'touches', align: wholeScreen },
    ...seats.map((spot, view) => playedRow(`played${view}`, spot, largestHand)),
    ownHand('hand', largestHand),
  ],
});

/**
 * `left` and `bottom` are passed on as the tool's alignment, so they count from the edges and not
 * from the middle.
 */
type Tool = readonly [name: string, words: string, left: number, bottom: number];
/**
 * The type demands a list for each arrangement of the hand, so one without tools has an empty
 * list, which adds no nodes when it is spread into the children. In `oneRow` the tools share the
 * height 306 and stand 102 apart: 24, 126, 228.
 */
const tools: Record<HandLine, readonly Tool[]> = {
  oneRow: [
    ['sort', '理牌', 24, 306],
    ['bomb', '炸弹', 126, 306],
    ['wushik', '五十K', 228, 306],
  ],
  piles: [['sort', '理牌', 362, 246]],
  twoRows: [],
};

/** `seats` by their place on the screen. */
export const trialCards = (seats: readonly Spot[], line: HandLine): NodeData => ({
  name: 'Canvas',
  align: wholeScreen,
  components: [
    use(TrialCards, {
      ...overlayParts,
      seats: seats.map((_, view) => part(CardSeat, `Player_${view}`)),
      heads: seats.map((_, view) => part(Head, `Player_${view}/HeadNodeUI`)),
      played: seats.map((_, view) => part(PlayedRow, `cards/played${view}`)),
      ownHand: part(OwnHand, 'cards'),
      bill: part(Bill, 'BillLayer'),
    }),
  ],
  children: [
    backdrop(felt('cards')),
    cards(seats),
    ...roomCorner(usualNodes, { felt: 'cards', plate: line === 'oneRow' ? 'growing' : 'low' }),
    middlePlate('middle', 172, { pos: [0, line === 'oneRow' ? 135 : 62] }, [
      ...figure('base', '底分', -42),
      { name: 'called', pos: [44, 3], size: [60, 82], sprite: { picture: cardPicture(0x2b) } },
    ]),
    ...seats.map(seat),
    ...seats.map(({ amount }, view) => amountChip(`award${view}`, '奖', amount)),
    ...tools[line].map(([name, words, left, bottom]) =>
      handTool(name, words, null, { align: { left, bottom } }),
    ),
    turnButtons(nobody, playButtons, line),
    ...tableButtons(nobody, usualNodes, buttonPlaces(line)),
    toolbarNode(Tools, ['set', 'left']),
    ...tableOverlays(
      TrialCards.id,
      seats.length,
      friendBillNode(Bill, {
        name: 'BillLayer',
        players: seats.length,
        caption: 'Torvan双剑战绩：',
        leave: '解散',
      }),
    ),
  ],
});
