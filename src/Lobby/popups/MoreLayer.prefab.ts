import { text, titledPanel } from '../../art';
import { textOn } from '../../art/colours';
import type { IconName } from '../../art/iconNames';
import { roundButton } from '../../art/parts/roundButton';
import { Layout, type NodeData, node, type Receiver, shrinks, to, use } from '../../engine';
import { popup } from '../../Public/popupNodes';
import { MoreLayer } from './MoreLayer';

interface Entry {
  /** What the lobby's buttons are known by. */
  caption: string;
  icon: IconName;
  words: string;
  /** How the lobby answers it. */
  click: Receiver;
}

const perRow = 4;
const cell = { width: 150, height: 136 };

const entryNode = ({ caption, icon, words, click }: Entry): NodeData => ({
  name: caption,
  size: [cell.width, cell.height],
  button: { click: [to(MoreLayer, 'OnClickClose'), click], looks: shrinks },
  children: [
    { name: 'icon', pos: [0, 18], sprite: { picture: roundButton(icon, 'silk', 76) } },
    text(words, 24, textOn.paper, { name: 'text', pos: [0, -44], style: { bold: true } }),
  ],
});

export function moreLayer(entries: readonly Entry[]): NodeData {
  const width = Math.min(perRow, entries.length) * cell.width;
  const height = Math.ceil(entries.length / perRow) * cell.height;
  const panel = titledPanel('更多', {
    name: 'panel',
    size: [Math.max(width, 300) + 80, height + 120],
    close: to(MoreLayer, 'OnClickClose'),
    children: [
      {
        name: 'entries',
        pos: [0, -14],
        size: [width, height],
        components: [use(Layout, { type: 'grid', resize: false })],
        children: entries.map(entryNode),
      },
    ],
  });
  const places = entries.map(({ caption }) => node(`panel/entries/${caption}`));
  return popup('MoreLayer', panel, [use(MoreLayer, { entries: places })]);
}
