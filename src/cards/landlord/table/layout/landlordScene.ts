/*
 * Builds the whole table as a tree of plain node data under one root, Canvas. The scene component
 * on that root finds its parts through names and paths, so a name given to a node here or in the
 * helpers has to match the reference that looks for it. The table description supplies the
 * component classes and the differences between games, while seats, cards, buttons and result
 * panels come from shared builders. Clicks made through obeyOf return to the scene component as
 * command words.
 */
import { farmerHat, landlordCrown } from '../../../../art/marks/hats';
import {
  Button,
  type ComponentClass,
  type NodeData,
  node,
  part,
  prefab,
  type Receivers,
  use,
} from '../../../../engine';
import { overlayParts, tableOverlays } from '../../../../table/tableNodes';
import type { TableTools } from '../../../../table/widgets/buttons/TableTools';
import { tableButtons } from '../../../../table/widgets/buttons/tableButtons';
import { toolbarNode } from '../../../../table/widgets/buttons/toolbarNode';
import type { SeatClock } from '../../../../table/widgets/clocks/SeatClock';
import { matchHint } from '../../../../table/widgets/matchHint';
import { headNode, readyTick } from '../../../../table/widgets/seats/headNodes';
import { buttonPlaces } from '../../../widgets/buttons/buttonPlaces';
import { nothingBeats } from '../../../widgets/buttons/tableTools';
import { playButtons, type TurnButton, turnButtons } from '../../../widgets/buttons/turnButtons';
import { CardSeat } from '../../../widgets/seats/CardSeat';
import { cardSeatNode } from '../../../widgets/seats/cardSeatNode';
import { spots, type TableSide } from '../../../widgets/spots';
import type { EndLayer } from '../EndLayer';
import type { LandlordCards } from '../LandlordCards';
import type { LandlordHead } from '../LandlordHead';
import type { LandlordScene } from '../LandlordScene';
import { landlordTraits } from '../landlordTraits';
import type { SettlementLayer } from '../SettlementLayer';
import { type CardsLook, landlordCardsNode } from './landlordCardsNode';
import { paintedAhead } from './paintedAhead';
import { endLayer, settlementLayer } from './resultLayers';
import * as nodes from './tableNodes';

/** The components of a game's table, and where its layout differs. */
interface LandlordTable {
  /**
   * Also the receiver of the commands made by obeyOf, and the source of the id given to
   * tableOverlays.
   */
  scene: ComponentClass<LandlordScene>;
  cards: ComponentClass<LandlordCards>;
  head: ComponentClass<LandlordHead>;
  clock: ComponentClass<SeatClock>;
  tools: ComponentClass<TableTools>;
  settlement: ComponentClass<SettlementLayer>;
  end: ComponentClass<EndLayer>;
  /** Sides by view. */
  sides: readonly TableSide[];
  /** Differences in the layout of the cards. */
  cardsLook?: Partial<CardsLook>;
  /** Whether each player has a multiple. */
  hasMultiple?: boolean;
  /** Words while the landlord is chosen, by the names of their nodes, and the buttons for them. */
  words: Readonly<Record<string, string>>;
  /**
   * Placed before the play buttons in one list, so both phases share one set of turn buttons.
   */
  seeking: readonly TurnButton[];
  /** Text on saved pictures of the results. */
  caption: string;
  audio: NodeData;
  /** Further nodes on the felt, and beside the time. */
  more?: readonly NodeData[];
  /**
   * These follow the Time text inside BatteryBack, whereas the nodes in more are direct children
   * of the root, in front of the corner and behind the seats.
   */
  besideTime?: readonly NodeData[];
}

/**
 * Builds the seat for one view. The view is the index in table.sides, so with three sides the
 * views are 0 to 2, and view 1 gets the command invite1.
 */
function seat(view: number, side: TableSide, table: LandlordTable, invite: Receivers): NodeData {
  // The bound paths start with HeadFrame, the name given to back, and end with the names of the
  // two marks. Renaming any of these means changing its path too. The names, marks and bindings
  // come after the spread look, so they win over entries of the same key there.
  const head = headNode<LandlordHead>(
    table.head,
    {
      view,
      ...spots[side].look,
      names: { back: 'HeadFrame', nick: 'Name', gold: 'Score', state: 'offLine', seat: '../Invite' },
      marks: [
        { name: 'LandFlag', pos: [-30, 40], sprite: { picture: landlordCrown() } },
        { name: 'FarmerFlag', pos: [-26, 42], scale: 0.8, sprite: { picture: farmerHat() } },
      ],
      around: [readyTick(spots[side].look.size)],
      bind: { m_pLandFlag: node('HeadFrame/LandFlag'), m_pFarmerFlag: node('HeadFrame/FarmerFlag') },
    },
    {},
  );
  // BuChu comes last and so replaces an entry of that name in table.words. The clocks and the turn
  // logic say and unsay this word by its key, which has to stay the same in every game.
  const words = { ...table.words, BuChu: '不出' };
  return cardSeatNode(view, spots[side], {
    head: [head, table.head],
    clock: table.clock,
    words,
    invite,
    hasMultiple: table.hasMultiple,
  });
}

/** The layout of the whole table. Later nodes lie in front of earlier ones. */
export function landlordScene(table: LandlordTable): NodeData {
  // Turns a command word into a receiver on the scene component, such as invite0 for the first
  // seat.
  const obey = nodes.obeyOf(table.scene);
  const players = table.sides.length;
  // Shared by both result layers, so that they have the same number of rows and the same caption.
  const results = { players, caption: table.caption };
  const buttons = turnButtons(obey, [...table.seeking, ...playButtons]);
  // Built once and used twice: paintedAhead reads the size and children of its first child, and
  // tableOverlays puts the layer itself into the tree.
  const settlement = settlementLayer({ type: table.settlement, ...results });
  return prefab({
    name: 'Canvas',
    align: nodes.wholeScreen,
    components: [
      use(table.scene, {
        ...overlayParts,
        players: table.sides.map((_, view) => part(CardSeat, `Player_${view}`)),
        btnNode: node('btnNode'),
        m_pImgMatchTableHint: node('ImageMatchTableHint'),
        cardMgr: part(table.cards, 'pokerui'),
        m_pBtnSpeak: part(Button, 'VoiceBtn'),
        m_pSettlementLayer: part(table.settlement, 'SettlementLayer'),
        m_pEndLayer: part(table.end, 'EndLayer'),
      } as object),
    ],
    children: [
      table.audio,
      paintedAhead(buttons, settlement),
      nodes.scenery,
      landlordCardsNode(table.cards, { ...table.cardsLook, sides: table.sides }),
      ...nodes.corner(table.besideTime),
      ...(table.more ?? []),
      ...table.sides.map((side, view) => seat(view, side, table, obey(`invite${view}`))),
      buttons,
      nothingBeats('NoOutCard'),
      { ...matchHint('cards'), pos: [0, 80] },
      ...tableButtons(obey, landlordTraits.nodes, buttonPlaces(), nodes.buttonCommands),
      toolbarNode(table.tools),
      ...tableOverlays(table.scene.id, players, settlement, endLayer({ type: table.end, ...results })),
    ],
  });
}
