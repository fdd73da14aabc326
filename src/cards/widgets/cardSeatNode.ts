/*
 * Builds the node data for one player's side of a card table: head, free seat, ready mark, called
 * words, multiple and clock, plus a card count for the others. The seat's CardSeat component
 * refers to these parts by node name, so a name or path given to it must match a child in the same
 * tree. Parts that show only at times start inactive. The card count and the clock are exported as
 * well and take their place from the caller, so they can stand outside a seat.
 */
import { text } from '../../art';
import { cardPicture } from '../../art/cards/atlas';
import { textOn } from '../../art/colours';
import { digits } from '../../art/digits';
import { seatState } from '../../art/marks/seats';
import { word } from '../../art/marks/words';
import { alarmClock } from '../../art/parts/clocks';
import { feltPlate } from '../../art/parts/plates';
import {
  type Align,
  type ComponentClass,
  DigitLabel,
  Label,
  type NodeData,
  node,
  part,
  type Receivers,
  use,
} from '../../engine';
import { freeSeat } from '../../table/widgets/headNodes';
import type { SeatClock } from '../../table/widgets/SeatClock';
import type { SeatHead } from '../../table/widgets/SeatHead';
import { CardSeat } from './CardSeat';
import { CardsLeft } from './CardsLeft';
import { cardSize } from './cardNodes';

/**
 * 'left' and 'right' also serve as alignment keys in `at`, so they must stay names of screen
 * edges.
 */
export type TableSide = 'left' | 'own' | 'right';

/**
 * The head's node must be named HeadNodeUI, because the seat looks it up by that name and by the
 * class given beside it.
 */
interface SeatParts {
  /** Its node, and the class of its component. */
  head: readonly [node: NodeData, type: ComponentClass<SeatHead>];
  /**
   * Goes onto the Clock node and is also the class by which the seat finds it there.
   */
  clock: ComponentClass<SeatClock>;
  /** What players say here, by the names of the nodes. */
  words: Readonly<Record<string, string>>;
  invite: Receivers;
}

/**
 * Stretches the seat over the screen, so that its children's distances count from the screen's
 * edges.
 */
const wholeScreen: Align = { left: 0, right: 0, top: 0, bottom: 0 };

/** From the side's edge of the screen, and from the upper one; own things stand in the middle. */
const at = (side: TableSide, x: number, top: number): Align =>
  side === 'own' ? { centerX: 0, centerY: 6 } : { [side]: x, top };

/**
 * The head and the free seat share these places, so one appears where the other was.
 */
export const headPlaces = {
  left: { left: 48, top: 150 },
  own: { left: 24, bottom: 202 },
  right: { right: 48, top: 150 },
} as const satisfies Record<TableSide, Align>;

/** A side of a card table. All of it keeps its distance from the screen's edges. */
export function cardSeatNode(view: number, side: TableSide, parts: SeatParts): NodeData {
  const { head, clock, words, invite } = parts;
  const isOwn = side === 'own';
  // Each key of `words` names a node and its value picks the picture. All words of a seat share
  // one spot: on the left { left: 280, top: 171 }, on the own side the middle, where `at` ignores
  // both numbers.
  return {
    name: `Player_${view}`,
    align: wholeScreen,
    components: [
      use(CardSeat, {
        m_pHeadNode: part(head[1], 'HeadNodeUI'),
        m_pImgReady: node('Ready'),
        invite: isOwn ? undefined : node('Invite'),
        clock: part(clock, 'Clock'),
        cardsLeft: isOwn ? undefined : part(CardsLeft, 'CardBack'),
        multiple: part(Label, 'beiSp/beiNum'),
        words: Object.keys(words).map((name) => node(name)),
      }),
    ],
    children: [
      { ...freeSeat('Invite', invite), align: headPlaces[side], active: false },
      { ...head[0], align: headPlaces[side] },
      { name: 'Ready', align: at(side, 200, 172), active: false, sprite: { picture: seatState('ready') } },
      ...(isOwn ? [] : [cardsLeft('CardBack', { align: at(side, 200, 158) })]),
      multiple('beiSp', isOwn ? { left: 192, bottom: 284 } : at(side, 192, 234)),
      ...Object.entries(words).map(
        ([name, words]): NodeData => ({
          name,
          align: at(side, 280, 171),
          active: false,
          sprite: { picture: word(words, 'call') },
        }),
      ),
      turnAlarm(
        clock,
        'Clock',
        isOwn ? { pos: [-268, 0], align: { bottom: 208 } } : { align: at(side, 286, 158) },
      ),
    ],
  };
}

/** How many cards another player still has, on the back of one; the last ones pulse. */
export function cardsLeft(name: string, place: NodeData = {}): NodeData {
  // Without a value, as for CardNum, the number starts active; the fixed 1 and 2 start hidden. All
  // three lie on the same spot.
  const number = (name: string, look: 'cardsLeft' | 'cardsLeftUrgent', value = ''): NodeData => ({
    name,
    active: value === '',
    components: [use(DigitLabel, { digits: digits(look), text: value })],
  });
  // `place` may override the name and `active`, but not the size or anything below it.
  return {
    name,
    active: false,
    ...place,
    size: cardSize(50),
    sprite: { picture: cardPicture(0) },
    components: [
      use(CardsLeft, {
        m_pCardNum: part(DigitLabel, 'CardNum'),
        jumpNums: [node('JumpNum1'), node('JumpNum2')],
      }),
    ],
    children: [
      number('CardNum', 'cardsLeft'),
      number('JumpNum1', 'cardsLeftUrgent', '1'),
      number('JumpNum2', 'cardsLeftUrgent', '2'),
    ],
  };
}

/** What this player alone plays for. */
const multiple = (name: string, align: Align): NodeData => ({
  name,
  align,
  active: false,
  size: [66, 30],
  sprite: { picture: feltPlate('cards') },
  children: [
    text('倍', 20, '#CFE0E8', { name: 'caption', pos: [18, 0] }),
    text('', 22, textOn.darkNumber, { name: 'beiNum', pos: [-10, 0], style: { bold: true } }),
  ],
});

/** Counts the seconds of a turn. */
export function turnAlarm(type: ComponentClass<SeatClock>, name: string, place: NodeData): NodeData {
  // The digits start in the calm look; the component holds both sets, so it can change between
  // them.
  return {
    name,
    active: false,
    ...place,
    sprite: { picture: alarmClock() },
    components: [
      use(type, {
        m_pTextClock: part(DigitLabel, 'Num'),
        calmDigits: digits('alarmClock'),
        urgentDigits: digits('alarmClockUrgent'),
      }),
    ],
    children: [
      { name: 'Num', pos: [0, -1], components: [use(DigitLabel, { digits: digits('alarmClock') })] },
    ],
  };
}
