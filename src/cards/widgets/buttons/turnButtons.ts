import { textButton } from '../../../art';
import type { ButtonKind } from '../../../art/parts/button';
import { Button, Layout, type Node, type NodeData, type Receivers, use } from '../../../engine';
import type { TableScene } from '../../../table/TableScene';
import { type HandLine, handLines } from '../spots';

export type TurnButton = readonly [
  name: string,
  words: string,
  kind: ButtonKind,
  command: string,
  width?: number,
];

/** The buttons of most games. A player who may not pass has no button for it. */
export const playButtons: readonly TurnButton[] = [
  ['pass', '不出', 'paper', 'pass', 176],
  ['hint', '提示', 'jade', 'hint', 176],
  ['out', '出牌', 'gold', 'out', 200],
];

export function enable(button: Node, on: boolean) {
  button.getComponent(Button)!.interactable = on;
}

/** Distance between the clock's middle and the first button. */
const clockRoom = 58;

/** Puts the clock of the own turn in front of the visible buttons. */
export function putClockBefore(buttons: Node, clock: Node) {
  buttons.getComponent(Layout)?.updateLayout();
  clock.x = buttons.x - buttons.width / 2 - clockRoom;
}

/** Puts the clock in front of the buttons between two hands. */
export function putClockBeforeReady({ gettingReady }: TableScene, clock: Node) {
  clock.x = gettingReady.edge - clockRoom;
}

/** The buttons of a turn, in a line above the hand. Hidden ones leave no gap. */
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
