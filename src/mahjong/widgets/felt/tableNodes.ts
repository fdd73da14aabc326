import { text } from '../../../art';
import { numeric, textOn } from '../../../art/colours';
import { digits } from '../../../art/digits';
import { lastDiscardMark } from '../../../art/marks/arrows';
import { markAtlas } from '../../../art/marks/atlas';
import { turnArrow, turnClock } from '../../../art/parts/clocks';
import { feltPlate, waitPlate } from '../../../art/parts/plates';
import {
  AnimationPlayer,
  type ComponentClass,
  DigitLabel,
  Label,
  type NodeData,
  node,
  part,
  use,
} from '../../../engine';
import { wholeScreen } from '../../../Public/popupNodes';
import { diceClip } from './diceClip';
import type { TableAnimations } from './TableAnimations';
import type { TableInfo } from './TableInfo';
import type { TurnClock } from './TurnClock';

/** The dice come to lie below the clock, where there are no discards yet. */
const diceY = -40;

/** The clock in the middle of the table, with an arrow to each seat. */
export function clockNode(type: ComponentClass<TurnClock>): NodeData {
  const arrows = ['ImageUp', 'ImageRight', 'ImageDown', 'ImageLeft'];
  return {
    name: 'ClockNode',
    pos: [0, 74],
    size: [116, 116],
    active: false,
    components: [
      use(type, {
        m_pImgBack: node('back'),
        m_pTextClock: part(DigitLabel, 'back/TextClock'),
        calmDigits: digits('turnClock'),
        urgentDigits: digits('turnClockUrgent'),
      }),
    ],
    children: [
      {
        name: 'back',
        sprite: { picture: turnClock() },
        children: [
          ...arrows.map(
            (name, view): NodeData => ({ name, rotation: -90 * view, sprite: { picture: turnArrow() } }),
          ),
          { name: 'TextClock', components: [use(DigitLabel)] },
        ],
      },
    ],
  };
}

/** All digits of the clock. */
export const clockDigits: readonly NodeData[] = (['turnClock', 'turnClockUrgent'] as const).flatMap((set) =>
  Array.from('0123456789', (digit) => ({ sprite: { picture: digits(set)(digit) } })),
);

/** Tiles left and base beside the clock, the room's number in the corner, and the dice of the hand. */
export function infoNode(type: ComponentClass<TableInfo>): NodeData {
  const chip = (name: string, x: number): NodeData[] => [
    { name: `Image${name}Back`, pos: [x, 74], size: [112, 36], sprite: { picture: feltPlate() } },
    text('', 20, '#FFEFC6', { name: `Text${name}`, pos: [x, 74], style: { bold: true } }),
  ];
  const die = (name: string, x: number): NodeData => ({ name, pos: [x, diceY], sprite: {} });
  return {
    name: 'InfoNode',
    align: wholeScreen,
    components: [
      use(type, {
        m_pTextBase: part(Label, 'TextBase'),
        m_pTextLeft: part(Label, 'TextLeft'),
        m_pTextRoomPass: part(Label, 'room/TextRoomPass'),
        m_pImgBaseBack: node('ImageBaseBack'),
        m_pImgLeftBack: node('ImageLeftBack'),
        m_pImgRoomPassBack: node('room/ImageRoomPassBack'),
        m_pImgDice1: node('ImageDice1'),
        m_pImgDice2: node('ImageDice2'),
        m_pSpriteAtlas: markAtlas,
      }),
    ],
    children: [
      ...chip('Left', -122),
      ...chip('Base', 122),
      {
        name: 'room',
        align: { left: 34, top: 40 },
        children: [
          { name: 'ImageRoomPassBack', anchor: [0, 0.5] },
          text('', 22, '#FFEFC6', {
            name: 'TextRoomPass',
            pos: [8, 0],
            anchor: [0, 0.5],
            style: { bold: true },
          }),
        ],
      },
      die('ImageDice1', -32),
      die('ImageDice2', 32),
    ],
  };
}

/** Dice and claim words lie over all tiles. */
export function animationNode(type: ComponentClass<TableAnimations>): NodeData {
  const die = (name: string, x: number): NodeData => ({
    name,
    pos: [x, diceY],
    sprite: { picture: markAtlas('shaizi1') },
  });
  return {
    name: 'AnimNodeUI',
    components: [use(type, { m_pAtlas: markAtlas })],
    children: [
      {
        name: 'AnimationSprite',
        components: [use(AnimationPlayer, { clips: { ShaiZiClip: diceClip } })],
        children: [die('first', -32), die('second', 32)],
      },
    ],
  };
}

/** The mark beside the newest discard, which the seats move. */
export const diamondArrow: NodeData = {
  name: 'diamond_arrow',
  active: false,
  sprite: { picture: lastDiscardMark() },
};

/** The panel with the tiles on which the hand would win without the raised one; the scene fills it. */
export const winningTilesPanel: NodeData = {
  name: 'ImageHuTipBack',
  active: false,
  anchor: [0.06, 0.5],
  size: [454, 92],
  align: { centerX: 0, bottom: 154 },
  sprite: { picture: waitPlate() },
  children: [
    {
      name: 'ImageHu',
      pos: [30, 0],
      size: [100, 60],
      label: {
        text: '胡',
        fontSize: 44,
        serif: true,
        bold: true,
        color: numeric(textOn.darkNumber),
        overflow: 'clip',
      },
    },
  ],
};
