/*
 * Describes the bar along the lobby's foot: a row of feature entries, a button for the entries
 * that find no room, and the shop. The row is built from the feature list when the module loads,
 * and LobbyBar later decides which of its nodes are active.
 */
import { text, textButton } from '../../art';
import { colour, textOn } from '../../art/colours';
import { icon as iconPicture } from '../../art/icons';
import { redDot } from '../../art/parts/badges';
import { barEntry, lobbyBar as ground } from '../../art/parts/lobbyBars';
import { plain } from '../../art/parts/notices';
import { Layout, type NodeData, node, to, use } from '../../engine';
import { entriesOf, onBar } from '../features';
import type { Entry } from '../features/Feature';
import { LobbyScene } from '../LobbyScene';
import { LobbyBar } from './LobbyBar';

const width = 158;
/**
 * Positions count from an entry's middle, so its left edge is at -79 and the icon, 27 further on,
 * at -52.
 */
const left = -width / 2;
/**
 * All of them get a node, even those that will not fit, because LobbyBar.offer only switches nodes
 * on and off by name.
 */
const entries = entriesOf(onBar);
const more: Entry = { name: 'ButtonMore', caption: '更多', words: '更多', icon: 'squares-four-fill' };

/**
 * The scene is told the caption, while the player reads the words; the two may differ.
 */
const entry = ({ name, caption, words, icon }: Entry): NodeData => ({
  name,
  size: [width, 88],
  button: { click: to(LobbyScene, 'onClickBtn', caption), looks: { pressed: { sink: 3 } } },
  children: [
    {
      name: 'line',
      pos: [left - 14, 0],
      size: [1.5, 42],
      sprite: { picture: plain('rgba(255,203,85,.28)') },
    },
    { name: 'ground', pos: [left + 27, 0], sprite: { picture: barEntry() } },
    { name: 'icon', pos: [left + 27, 0], sprite: { picture: iconPicture(icon, colour.gold300, 32) } },
    text(words, 28, textOn.dark, {
      name: 'text',
      pos: [left + 64, 0],
      anchor: [0, 0.5],
      style: { bold: true },
    }),
    { name: 'hint', active: false, pos: [left + 47, 21], sprite: { picture: redDot() } },
  ],
});

/**
 * The paths given to LobbyBar must match the names of the children below, so both are taken from
 * the same entries.
 */
export const lobbyBar: NodeData = {
  name: 'PanelSetH5',
  size: [1280, 88],
  align: { left: 0, right: 0, bottom: 0 },
  sprite: { picture: ground() },
  components: [
    use(LobbyBar, {
      entries: entries.map(({ name }) => node(`entries/${name}`)),
      more: node(`entries/${more.name}`),
    }),
  ],
  children: [
    {
      name: 'entries',
      anchor: [0, 0.5],
      align: { left: 40 },
      size: [0, 88],
      components: [use(Layout)],
      children: [...entries, more].map(entry),
    },
    textButton('gold', '商城', {
      name: 'ButtonShop',
      icon: 'storefront-fill',
      size: [224, 68],
      align: { right: 40, bottom: 10 },
      click: to(LobbyScene, 'onClickBtn', '充值'),
    }),
  ],
};
