import { text } from '../../../art';
import { cardPicture } from '../../../art/cards/atlas';
import { textOn } from '../../../art/colours';
import { digits } from '../../../art/digits';
import { alarmLamp } from '../../../art/marks/alarm';
import { word } from '../../../art/marks/words';
import { alarmClock } from '../../../art/parts/clocks';
import { feltPlate } from '../../../art/parts/plates';
import {
  type ComponentClass,
  DigitLabel,
  Label,
  type NodeData,
  node,
  part,
  type Receivers,
  use,
} from '../../../engine';
import { wholeScreen } from '../../../Public/popupNodes';
import type { SeatClock } from '../../../table/widgets/clocks/SeatClock';
import { freeSeat } from '../../../table/widgets/seats/headNodes';
import type { SeatHead } from '../../../table/widgets/seats/SeatHead';
import { cardSize } from '../hands/cardNodes';
import type { Spot } from '../spots';
import { CardSeat } from './CardSeat';
import { CardsLeft } from './CardsLeft';

interface SeatParts {
  /** The node of the head, and the class of its component. */
  head: readonly [node: NodeData, type: ComponentClass<SeatHead>];
  clock: ComponentClass<SeatClock>;
  /** Words that players say, by the names of their nodes. */
  words: Readonly<Record<string, string>>;
  /** Handler for a free seat beside the head; most heads have their own. */
  invite?: Receivers;
  /** Whether each player has a multiple. */
  hasMultiple?: boolean;
  /** Whether a lamp warns of a player's last two cards. */
  hasLamp?: boolean;
}

/** A side of a card table. All its parts are aligned to the screen's edges. */
export function cardSeatNode(view: number, spot: Spot, parts: SeatParts): NodeData {
  const { head, clock, words, invite, hasMultiple, hasLamp } = parts;
  const { count } = spot;
  return {
    name: `Player_${view}`,
    align: wholeScreen,
    components: [
      use(CardSeat, {
        m_pHeadNode: part(head[1], 'HeadNodeUI'),
        m_pImgReady: node('HeadNodeUI/Ready'),
        invite: count && invite ? node('Invite') : undefined,
        clock: part(clock, 'Clock'),
        cardsLeft: count && part(CardsLeft, 'CardBack'),
        multiple: hasMultiple ? part(Label, 'beiSp/beiNum') : undefined,
        words: Object.keys(words).map((name) => node(name)),
      }),
    ],
    children: [
      ...(invite ? [{ ...freeSeat('Invite', invite), ...spot.head, active: false }] : []),
      { ...head[0], ...spot.head },
      ...(count ? [cardsLeft('CardBack', count, hasLamp ? spot.lamp : undefined)] : []),
      ...(hasMultiple ? [multiple('beiSp', spot.amount)] : []),
      ...Object.entries(words).map(
        ([name, words]): NodeData => ({
          name,
          ...spot.said,
          active: false,
          sprite: { picture: word(words, 'call') },
        }),
      ),
      turnAlarm(clock, 'Clock', spot.clock),
    ],
  };
}

/**
 * The number of another player's cards, on the back of a card. The last ones pulse; with `lampY` a lamp
 * blinks at that height.
 */
export function cardsLeft(name: string, place: NodeData, lampY?: number): NodeData {
  const number = (name: string, look: 'cardsLeft' | 'cardsLeftUrgent', value = ''): NodeData => ({
    name,
    active: value === '',
    components: [use(DigitLabel, { digits: digits(look), text: value })],
  });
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
        lamp: lampY ? node('AnimAlarmNode') : undefined,
      }),
    ],
    children: [
      number('CardNum', 'cardsLeft'),
      number('JumpNum1', 'cardsLeftUrgent', '1'),
      number('JumpNum2', 'cardsLeftUrgent', '2'),
      ...(lampY
        ? [
            {
              name: 'AnimAlarmNode',
              pos: [0, lampY],
              active: false,
              sprite: { picture: alarmLamp() },
            } as const,
          ]
        : []),
    ],
  };
}

/** The player's own multiple. */
const multiple = (name: string, place: NodeData): NodeData => ({
  name,
  ...place,
  active: false,
  size: [82, 30],
  sprite: { picture: feltPlate('cards') },
  children: [
    text('倍', 20, '#CFE0E8', { name: 'caption', pos: [18, 0] }),
    text('', 22, textOn.darkNumber, { name: 'beiNum', pos: [-10, 0], style: { bold: true } }),
  ],
});

/** The alarm clock for a turn. */
export function turnAlarm(type: ComponentClass<SeatClock>, name: string, place: NodeData): NodeData {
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
