/*
 * Describes the fixed nodes of a card table as plain data. `obeyOf` binds a scene class once and
 * returns a function that turns a command word into a click target, which `turnButtons` uses for
 * each button. The turn buttons, the rule plate and the notice start inactive, so they stay hidden
 * until something activates them. Node names matter beyond the layout: `Stakes` finds its labels
 * by the paths `MutipleBack/Room` and `MutipleBack/Mutiple`, and silently writes nothing if a path
 * no longer matches.
 */
import { text, textButton } from '../../../art';
import { textOn } from '../../../art/colours';
import type { ButtonKind } from '../../../art/parts/button';
import { feltPlate } from '../../../art/parts/plates';
import { felt } from '../../../art/scenery/felt';
import { type Align, type ComponentClass, Layout, type NodeData, to, use } from '../../../engine';
import type { ButtonPlaces } from '../../../table/widgets/tableButtons';
import type { LandlordScene } from '../LandlordScene';

export const wholeScreen: Align = { left: 0, right: 0, top: 0, bottom: 0 };

type Obey = (command: string) => ReturnType<typeof to>;
/**
 * All commands go to the one method `OnClickEvent`, so a new button needs a command word that the
 * scene knows.
 */
export const obeyOf =
  (scene: ComponentClass<LandlordScene>): Obey =>
  (command) =>
    to<LandlordScene>(scene, 'OnClickEvent', command);

export const scenery: NodeData = { name: 'scenery', sprite: { picture: felt('cards') } };

/** Where the table is, and how long people have been playing. */
export const corner: NodeData[] = [
  {
    name: 'MutipleBack',
    align: { left: 24, top: 18 },
    size: [252, 76],
    sprite: { picture: feltPlate('cards') },
    children: [
      text('', 22, '#FFEFC6', { name: 'Room', pos: [-108, 16], anchor: [0, 0.5], style: { bold: true } }),
      text('', 20, '#CFE0E8', { name: 'Mutiple', pos: [-108, -15], anchor: [0, 0.5] }),
    ],
  },
  {
    name: 'BatteryBack',
    align: { left: 258, top: 71 },
    children: [text('', 20, textOn.dark, { name: 'Time', anchor: [1, 0.5] })],
  },
  {
    name: 'RuleBack',
    active: false,
    align: { centerX: 0, top: 118 },
    size: [0, 32],
    sprite: { picture: feltPlate('cards') },
    children: [text('', 20, '#CFE0E8', { name: 'Rule' })],
  },
];

/**
 * Only `bottom` keeps these tools apart: chat covers 208 to 268 and voice starts at 284, which
 * leaves a gap of 16.
 */
const atRight = (bottom: number): NodeData => ({ size: [60, 60], align: { right: 24, bottom } });

/** Besides playing: tools at the screen's edges, and what is pressed between two hands or in place of them. */
export const buttonPlaces: ButtonPlaces = {
  dissolve: { align: { right: 92, top: 18 } },
  dissolveMatch: { align: { right: 92, top: 18 } },
  friends: { align: { right: 158, top: 18 } },
  onlookers: { align: { right: 224, top: 18 } },
  voice: atRight(284),
  chat: atRight(208),
  askForCards: { align: { right: 110, bottom: 222 } },
  changeTable: { pos: [-130, -40] },
  ready: { pos: [130, -40] },
  cancelTrustee: { align: { centerX: 0, bottom: 54 } },
};
/**
 * The keys are names from `buttonPlaces`; the values are the command words, which differ from
 * those names.
 */
export const buttonCommands = { onlookers: 'look', chat: 'message' };

/**
 * `turnButtons` reads the entries by position, so their order must stay. Without a width a button
 * is 156 wide.
 */
export type TurnButton = readonly [
  name: string,
  words: string,
  kind: ButtonKind,
  command: string,
  width?: number,
];

/**
 * These come after the seeking buttons in the row. Shown alone, all three take 176 + 18 + 176 + 18
 * + 200 = 588.
 */
const playButtons: TurnButton[] = [
  ['pass', '不出', 'paper', 'pass', 176],
  ['hint', '提示', 'jade', 'hint', 176],
  ['out', '出牌', 'gold', 'out', 200],
];

/** All that can be answered in a turn. What is not offered leaves no gap. */
export const turnButtons = (obey: Obey, seeking: readonly TurnButton[]): NodeData => ({
  name: 'btnNode',
  pos: [87, 0],
  size: [0, 72],
  align: { bottom: 210 },
  components: [use(Layout, { spacingX: 18 })],
  children: [...seeking, ...playButtons].map(([name, words, kind, command, width = 156]) =>
    textButton(kind, words, { name, active: false, size: [width, 72], click: obey(command) }),
  ),
});

/** Lies over the own hand. */
export const nothingBeats: NodeData = {
  name: 'NoOutCard',
  active: false,
  size: [340, 56],
  align: { centerX: 0, bottom: 64 },
  sprite: { picture: feltPlate('cards') },
  children: [text('没有能大过上家的牌', 26, textOn.dark, { name: 'text', style: { bold: true } })],
};
