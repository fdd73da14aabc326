import { text, textButton, toolButton } from '../../src/art';
import { textOn } from '../../src/art/colours';
import { word } from '../../src/art/marks/words';
import type { ButtonKind } from '../../src/art/parts/button';
import { feltPlate } from '../../src/art/parts/plates';
import { turnAlarm } from '../../src/cards/widgets/cardNodes';
import type { Align, NodeData, Receivers } from '../../src/engine';
import { type HeadLook, playerHead } from '../../src/table/widgets/playerHead';

/** A player with picture, name and gold; the one on the right side of whom they stand is in turn. */
export function head(name: string, look: HeadLook, align: Align, more: NodeData[] = []): NodeData {
  const { size } = look;
  return { name, size: [size, size], align, children: [...playerHead(look), ...more] };
}

/** Room, round, time and the line's delay. */
export const roomPlate: NodeData = {
  size: [252, 76],
  align: { left: 24, top: 18 },
  sprite: { picture: feltPlate('cards') },
  children: [
    text('房号：612345', 22, '#FFEFC6', { pos: [-108, 16], anchor: [0, 0.5], style: { bold: true } }),
    text('局数：3', 20, '#CFE0E8', { pos: [-108, -15], anchor: [0, 0.5] }),
    text('20:15　36ms', 20, textOn.dark, { pos: [108, -15], anchor: [1, 0.5] }),
  ],
};

export const tools: NodeData[] = [
  toolButton('list-bold', 'felt', { size: [56, 56], align: { right: 26, top: 18 } }),
  toolButton('robot-fill', 'felt', { size: [56, 56], align: { right: 92, top: 18 } }),
  toolButton('microphone-fill', 'felt', { size: [60, 60], align: { right: 24, bottom: 284 } }),
  toolButton('chat-circle-dots-fill', 'felt', { size: [60, 60], align: { right: 24, bottom: 208 } }),
];

/** An outlined word where a player's cards would lie. */
export const call = (words: string, align: Align): NodeData => ({
  name: words,
  align,
  sprite: { picture: word(words, 'call') },
});

export interface TableButton {
  name: string;
  kind: ButtonKind;
  words: string;
  width: number;
  click: Receivers;
  off?: boolean;
}

/** The buttons of a turn, between the own head and the tools, with the clock before them. */
export function turnButtons(name: string, gap: number, buttons: TableButton[]): NodeData {
  const width = buttons.reduce((sum, button) => sum + button.width + gap, -gap);
  let x = 87 - width / 2;
  const clock = turnAlarm('clock', { pos: [x - 58, 0] });
  return {
    name,
    size: [0, 72],
    align: { centerX: 0, bottom: 210 },
    children: [
      clock,
      ...buttons.map(({ name, kind, words, width, click, off }) => {
        const middle = x + width / 2;
        x += width + gap;
        const node = textButton(kind, words, { name, pos: [middle, 0], size: [width, 72], click });
        return { ...node, button: { ...node.button, interactable: !off } };
      }),
    ],
  };
}
