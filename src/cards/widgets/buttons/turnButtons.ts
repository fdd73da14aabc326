import { textButton } from '../../../art';
import type { ButtonKind } from '../../../art/parts/button';
import { Layout, type Node, type NodeData, type Receivers, use } from '../../../engine';
import type { TableScene } from '../../../table/TableScene';
import { type HandLine, handLines } from '../spots';

export type TurnButton = readonly [
  name: string,
  words: string,
  kind: ButtonKind,
  command: string,
  width?: number,
];

/** Most games have these; who may not pass has no button for it. */
export const playButtons: readonly TurnButton[] = [
  ['pass', '不出', 'paper', 'pass', 176],
  ['hint', '提示', 'jade', 'hint', 176],
  ['out', '出牌', 'gold', 'out', 200],
];

/** Between the clock's middle and the first button. */
const clockRoom = 58;

/** The clock of the own turn stands before what is offered. */
export function putClockBefore(buttons: Node, clock: Node): void {
  buttons.getComponent(Layout)?.updateLayout();
  clock.x = buttons.x - buttons.width / 2 - clockRoom;
}

/** Between two hands the way to the next one is offered in the same line. */
export function putClockBeforeReady({ gettingReady }: TableScene, clock: Node): void {
  clock.x = gettingReady.edge - clockRoom;
}

/** All that can be answered in a turn, in a line above the hand. What is not offered leaves no gap. */
export const turnButtons = (
  click: (command: string) => Receivers,
  buttons: readonly TurnButton[],
  line: HandLine = 'oneRow',
): NodeData => ({
  name: 'btnNode',
  pos: [handLines[line].middle, 0],
  size: [0, 72],
  align: { bottom: handLines[line].buttons },
  components: [use(Layout, { spacingX: 18 })],
  children: buttons.map(([name, words, kind, command, width = 156]) =>
    textButton(kind, words, { name, active: false, size: [width, 72], click: click(command) }),
  ),
});
