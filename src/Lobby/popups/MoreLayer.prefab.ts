/*
 * Builds the lobby's menu from a list of entries, as a titled panel around a grid. A caption
 * serves three times: as the entry's node name, in the path by which MoreLayer receives it, and as
 * the name that offer compares, so captions must differ from one another.
 */
import { text, titledPanel } from '../../art';
import { textOn } from '../../art/colours';
import type { IconName } from '../../art/iconNames';
import { roundButton } from '../../art/parts/roundButton';
import { Layout, type NodeData, node, type Receiver, shrinks, to, use } from '../../engine';
import { popup } from '../../Public/popupNodes';
import { cell, MoreLayer } from './MoreLayer';

interface Entry {
  /** The caption by which the lobby handles a press. */
  caption: string;
  icon: IconName;
  words: string;
  /** The lobby's handler. */
  click: Receiver;
}

/**
 * A press has two receivers: MoreLayer closes the menu, and the entry's own handler does the work.
 */
const entryNode = ({ caption, icon, words, click }: Entry): NodeData => ({
  name: caption,
  size: [cell.width, cell.height],
  button: { click: [to(MoreLayer, 'OnClickClose'), click], looks: shrinks },
  children: [
    { name: 'icon', pos: [0, 18], sprite: { picture: roundButton(icon, 'silk', 76) } },
    text(words, 24, textOn.paper, { name: 'text', pos: [0, -44], style: { bold: true } }),
  ],
});

/** The menu. Its size follows from the entries that it offers. */
export function moreLayer(entries: readonly Entry[]): NodeData {
  // The size stays zero until MoreLayer.offer sets it, along with that of the grid, so offer has
  // to run before the menu is shown.
  const panel = titledPanel('更多', {
    name: 'panel',
    size: [0, 0],
    close: to(MoreLayer, 'OnClickClose'),
    children: [
      {
        name: 'entries',
        pos: [0, -14],
        components: [use(Layout, { type: 'grid', resize: false })],
        children: entries.map(entryNode),
      },
    ],
  });
  const places = entries.map(({ caption }) => node(`panel/entries/${caption}`));
  return popup('MoreLayer', panel, [use(MoreLayer, { panel: node('panel'), entries: places })]);
}
