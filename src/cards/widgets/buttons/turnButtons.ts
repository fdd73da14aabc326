import { textButton } from '../../../art';
import type { ButtonKind } from '../../../art/parts/button';
import { Button, Layout, type Node, type NodeData, type Receivers, use } from '../../../engine';
import type { TableScene } from '../../../table/TableScene';
import { tableAbove } from '../../../table/tableAbove';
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

/** Seconds by which 出牌 may be touched before the other thumb has left the last card of the play. */
const early = 0.2;

/** Distance between the clock's middle and the first button. */
const clockRoom = 58;

/** Puts the own clock in front of the buttons between two hands. */
export function putClockBeforeReady({ gettingReady, ownClock }: TableScene) {
  ownClock!.node.x = gettingReady.edge - clockRoom;
}

/** A line of buttons. During a hand the own clock stands in front of them, whichever comes first. */
class TurnButtons extends Layout {
  static override id = 'cards/TurnButtons';

  override update() {
    super.update();
    const table = tableAbove(this);
    if (!table?.ownClock) return;
    const { x, width } = this.node;
    if (table.hand.isOn) table.ownClock.node.x = x - width / 2 - clockRoom;
    else putClockBeforeReady(table);
  }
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
  components: [use(TurnButtons, { spacingX: 18 })],
  children: buttons.map(([name, words, kind, command, width = 156]) => {
    const made = textButton(kind, words, { name, active: false, size: [width, 72], click: click(command) });
    return words === '出牌' ? { ...made, button: { ...made.button, early } } : made;
  }),
});
