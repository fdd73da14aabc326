import { text } from '../../art';
import { textOn } from '../../art/colours';
import { digits } from '../../art/digits';
import { playBand } from '../../art/marks/bands';
import { cardHeadNode } from '../../cards/widgets/seats/cardHeadNode';
import { turnAlarm } from '../../cards/widgets/seats/cardSeatNode';
import { ownSpot, type Spot, spots } from '../../cards/widgets/spots';
import { type Align, DigitLabel, Label, type NodeData, part, use } from '../../engine';
import { atlas119 } from '../art/atlas119';
import { pictureBand } from '../art/marks';
import { ClockNode, HeadNodeUI } from '../widgets';

/**
 * The places of each seat. The clocks leave the cards of the last trick free, because its winner already
 * leads the next one. At the sides there is little space between them and the light around the picture.
 */
export const seats: readonly Spot[] = [
  { ...spots.topRight, clock: { pos: [293, 0], align: { top: 26 } } },
  { ...spots.uncountedLeft, clock: { align: { left: 136, top: 162 }, scale: 0.88 } },
  ownSpot('twoRows'),
  { ...spots.uncountedRight, clock: { align: { right: 136, top: 162 }, scale: 0.88 } },
];

const trumps: NodeData = {
  name: 'ImageZhuCnt',
  pos: [0, -24],
  sprite: { picture: pictureBand() },
  children: [text('', 20, textOn.dark, { name: 'TextZhuCnt', style: { bold: true } })],
};

const head = (view: number) => {
  const { look, head } = seats[view];
  const corner = look.size / 2 - 4;
  return cardHeadNode(
    HeadNodeUI,
    view,
    look,
    { name: `Head_${view}`, ...head },
    {
      marks: [trumps],
      // The upper corner is free: this game has no ranks.
      tick: { name: `ImageReady${view}`, pos: [corner, corner] },
      bind: { m_pGameAtlas: atlas119, m_pTextZhuCnt: part(Label, 'head/ImageZhuCnt/TextZhuCnt') },
    },
  );
};

/** The nodes of a seat on the table, named with the view's number. */
export const seatNodes = (view: number): NodeData[] => {
  const { said, moment, clock } = seats[view];
  return [
    head(view),
    { name: `Image_bubao_${view}`, ...said, active: false, sprite: { picture: atlas119('bujiao') } },
    turnAlarm(ClockNode, `Clock_${view}`, clock),
    { name: `Image_play_ani_${view}`, ...moment, active: false, sprite: { picture: playBand('毙了') } },
  ];
};

/**
 * The places of the amounts that are won and lost: beside the names. After a throw that failed they stay for
 * seconds while the others play, so those at the sides lie below the plays.
 */
const amounts: readonly NodeData[] = [
  { pos: [278, 0], align: { top: 106 }, anchor: [0, 0.5] },
  { align: { left: 168, top: 283 }, anchor: [0, 0.5] },
  { align: { left: 266, bottom: 272 }, anchor: [0, 0.5] },
  { align: { right: 168, top: 283 }, anchor: [1, 0.5] },
];

/** Above the pictures at the sides, because in replays open hands lie below their names. */
export const amountsOverHands: Readonly<Record<number, Align>> = {
  1: { left: 24, top: 86 },
  3: { right: 24, top: 86 },
};

/** The amount at a seat, above everything on the felt. */
export const amount = (view: number): NodeData => ({
  name: `EndScoreFont_${view}`,
  ...amounts[view],
  scale: 0.88,
  active: false,
  components: [use(DigitLabel, { digits: digits('gain') })],
});
