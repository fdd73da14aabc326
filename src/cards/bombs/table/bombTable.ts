import { felt } from '../../../art/scenery/felt';
import { backdrop } from '../../../art/scenery/field';
import {
  Button,
  type ComponentClass,
  type NodeData,
  node,
  paintAhead,
  part,
  prefab,
  to,
  use,
} from '../../../engine';
import { wholeScreen } from '../../../Public/popupNodes';
import { usualNodes } from '../../../table/TableTraits';
import { overlayParts, tableOverlays } from '../../../table/tableNodes';
import type { TableTools } from '../../../table/widgets/buttons/TableTools';
import { tableButtons } from '../../../table/widgets/buttons/tableButtons';
import { toolbarNode } from '../../../table/widgets/buttons/toolbarNode';
import type { SeatClock } from '../../../table/widgets/clocks/SeatClock';
import { roomCorner } from '../../../table/widgets/corner/roomCorner';
import { matchHint } from '../../../table/widgets/matchHint';
import { buttonPlaces } from '../../widgets/buttons/buttonPlaces';
import { handTool } from '../../widgets/buttons/tableTools';
import { type TurnButton, turnButtons } from '../../widgets/buttons/turnButtons';
import { handAhead } from '../../widgets/paintedAhead';
import type { FriendBill } from '../../widgets/results/FriendBill';
import { friendBillNode } from '../../widgets/results/friendBillNode';
import { RisingAmount, risingAmounts } from '../../widgets/results/RisingAmount';
import type { CardHead } from '../../widgets/seats/CardHead';
import { CardSeat } from '../../widgets/seats/CardSeat';
import { cardHeadNode } from '../../widgets/seats/cardHeadNode';
import { cardSeatNode } from '../../widgets/seats/cardSeatNode';
import type { HandLine, Spot } from '../../widgets/spots';
import { BOMB_DECK } from '../deck';
import type { BombCards } from './BombKind';
import type { BombScene } from './BombScene';

/** The components and layout of a game's table. */
interface BombTable<Scene extends BombScene> {
  scene: ComponentClass<Scene>;
  /** Further properties of the game's scene. */
  bind?: Parameters<typeof use<Scene>>[1];
  cards: readonly [type: ComponentClass<BombCards>, node: NodeData];
  head: ComponentClass<CardHead>;
  clock: ComponentClass<SeatClock>;
  tools: ComponentClass<TableTools>;
  /** The tools in the tool bar. */
  offered?: Parameters<typeof toolbarNode>[1];
  bill: readonly [type: ComponentClass<FriendBill>, caption: string, leave: '解散' | '解散房间'];
  /** Most players on the bill, if fewer than seats. */
  billed?: number;
  /** Seats by view. */
  seats: readonly Spot[];
  line: HandLine;
  /** By view, the places where gains and losses rise. */
  gains: readonly NodeData[];
  /** Words that players say, by the names of their nodes. */
  words: Readonly<Record<string, string>>;
  buttons: readonly TurnButton[];
  /** Small tools of the own hand, each with its command. If there are any, one is `ButtonSort`. */
  handTools: readonly (readonly [
    name: string,
    words: string,
    command: string,
    left: number,
    bottom: number,
  ])[];
  audio: NodeData;
  /** Further nodes: below the seats, below the open tool bar, and in front of the table. */
  felt?: readonly NodeData[];
  corner?: readonly NodeData[];
  front?: readonly NodeData[];
  /** Large panels that cover all of these. */
  panels?: readonly NodeData[];
}

/** The layout of a table for games of bombs. Later nodes lie in front of earlier ones. */
export function bombTable<Scene extends BombScene>(table: BombTable<Scene>): NodeData {
  const { scene, seats, line, head, clock } = table;
  const obey = (command: string) => to<BombScene>(scene.id, 'OnClickEvent', command);
  const [cards, cardsNode] = table.cards;
  const [bill, caption, leave] = table.bill;
  const seat = (spot: Spot, view: number) =>
    cardSeatNode(view, spot, {
      head: [cardHeadNode(head, view, spot.look, {}), head],
      clock,
      words: { BuChu: '不出', ...table.words },
      hasLamp: true,
    });
  const buttons = turnButtons(obey, table.buttons, line);
  const common = use<BombScene>(scene, {
    ...overlayParts,
    players: seats.map((_, view) => part(CardSeat, `Player_${view}`)),
    amounts: seats.map((_, view) => part(RisingAmount, `gain${view}`)),
    btnNode: node('btnNode'),
    cardMgr: part(cards, cardsNode.name!),
    ...(table.handTools.length ? { m_pBtnSort: node('ButtonSort') } : {}),
    m_pBtnSpeak: part(Button, usualNodes.voice!),
    m_pToolbarLayer: part(table.tools, 'ToolbarLayer'),
    m_pBillLayer: part(bill, 'BillLayer'),
    m_pImgMatchTableHint: node('ImageMatchTableHint'),
  } as object);
  return prefab({
    name: 'Canvas',
    align: wholeScreen,
    components: [{ ...common, set: { ...common.set, ...table.bind } }],
    children: [
      table.audio,
      paintAhead(handAhead(BOMB_DECK, buttons)),
      backdrop(felt('cards')),
      ...roomCorner(usualNodes, { felt: 'cards', plate: line === 'oneRow' ? 'growing' : 'low' }),
      ...(table.felt ?? []),
      cardsNode,
      ...seats.map(seat),
      ...table.handTools.map(([name, words, command, left, bottom]) =>
        handTool(name, words, obey(command), { active: false, align: { left, bottom } }),
      ),
      buttons,
      matchHint('cards'),
      ...tableButtons(obey, usualNodes, buttonPlaces(line)),
      ...(table.corner ?? []),
      toolbarNode(table.tools, table.offered ?? ['set', 'left']),
      ...(table.front ?? []),
      ...risingAmounts(table.gains),
      ...tableOverlays(
        scene.id,
        seats.length,
        ...(table.panels ?? []),
        friendBillNode(bill, { name: 'BillLayer', players: table.billed ?? seats.length, caption, leave }),
      ),
    ],
  });
}
