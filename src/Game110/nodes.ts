/*
 * Describes the nodes that this table adds to the shared layout: lines of text on the felt, the
 * other hands, the ring and the battery. The parts find these nodes by name and switch them on, so
 * a name here is a contract with `BottomBonus`, `Handicap`, `Calling` or `Battery`. The lines
 * start hidden and hold all their variants as children, of which the parts show the fitting ones.
 */
import { text } from '../art';
import { textOn } from '../art/colours';
import { feltPlate } from '../art/parts/plates';
import { bottomCards, heldCards } from '../cards/widgets/hands/cardNodes';
import { type Align, Layout, type NodeData, use } from '../engine';
import { BCT_TYPE } from './logic/GameDefine110';
import { bonusFlags } from './parts/BottomBonus';
import { battery, ring } from './pictures';

const words = (words: string, name = 'words') => text(words, 20, '#CFE0E8', { name });
/**
 * Starts empty, because `BottomBonus` and `Handicap` write the number during the game.
 */
const number = (name: string) => text('', 26, textOn.darkNumber, { name, style: { bold: true } });

/** A line on a plate. Hidden parts leave no gap. */
const line = (name: string, align: Align, anchor: number, children: readonly NodeData[]): NodeData => ({
  name,
  active: false,
  anchor: [anchor, 0.5],
  size: [0, 38],
  align,
  sprite: { picture: feltPlate('cards') },
  components: [use(Layout, { spacingX: 6, padding: 16 })],
  children,
});

/**
 * Needs an entry for each key of `bonusFlags`, since `felt` builds one caption for each of them.
 * `CT_NULL` is absent from both, as the plate is hidden without a bonus.
 */
const bonusNames: Partial<Record<BCT_TYPE, string>> = {
  [BCT_TYPE.BCT_ONE_JOKER]: '单王',
  [BCT_TYPE.BCT_DOUBLE]: '对子',
  [BCT_TYPE.BCT_ONE_LINE]: '顺子',
  [BCT_TYPE.BCT_THREE]: '三条',
  [BCT_TYPE.BCT_TWO_JOKER]: '双王',
  [BCT_TYPE.BCT_ALL_SMALL]: '全小',
  [BCT_TYPE.BCT_SAME_COLOR]: '同花',
};

/** Further nodes on the felt of this table. */
export const felt: readonly NodeData[] = [
  // At the right, because there is no seat.
  bottomCards('GameInfo', { align: { right: 24, top: 96 } }, [
    ['BeiNum', '倍数'],
    ['RangNum', '让牌'],
  ]),
  line('TopBack', { right: 24, top: 208 }, 1, [
    ...Object.entries(bonusFlags).map(([type, name]) =>
      words(`底牌${bonusNames[Number(type) as BCT_TYPE]}`, name),
    ),
    words('×', 'beiSp'),
    number('beiNum'),
  ]),
  // Above the own head.
  line('RangHint', { left: 24, bottom: 306 }, 0, [
    words('我让'),
    number('rangnum'),
    words('张，对手再出'),
    number('chunum'),
    words('张获胜'),
  ]),
  line('BeiRangHint', { left: 24, bottom: 306 }, 0, [
    words('对手让'),
    number('rangnum'),
    words('张，我再出'),
    number('chunum'),
    words('张获胜'),
  ]),
  line(
    'QiangCount',
    { centerX: 0, bottom: 290 },
    0.5,
    [1, 2, 3, 4].map((grabs) => words(`已抢地主${grabs}次`, `num${grabs - 1}`)),
  ),
];

/** The opponent's hand, and the cards that were not dealt. */
export const otherCards: readonly NodeData[] = [
  { ...heldCards('OtherHand', 60, 20, 444), anchor: [0, 0.5], align: { centerX: -160, top: 14 } },
  { ...heldCards('FreeHand', 50, 9, 178), anchor: [0, 0.5], align: { centerX: 107, top: 14 } },
  text('废牌', 20, textOn.dark, { name: 'Text_Tip', align: { centerX: 126, top: 84 } }),
];

/** Marks a card of the own hand, around its small suit sign. */
export const markRing: NodeData = {
  name: 'yuan',
  pos: [-38, 100],
  active: false,
  sprite: { picture: ring() },
};

/**
 * `Battery` shows one of these by its number: a level of 0.5 gives 1 + floor(2.5) = 3, so
 * `battery_3`. A full battery would give 6 and is held at 5.
 */
export const batteryNode: NodeData = {
  name: 'BatterySp',
  pos: [-74, 0],
  children: [1, 2, 3, 4, 5].map((step) => ({
    name: `battery_${step}`,
    active: false,
    sprite: { picture: battery(step) },
  })),
};
