import { colour, textOn } from '../../art/colours';
import type { IconName } from '../../art/iconNames';
import { icon as iconPicture } from '../../art/icons';
import { valuePaper } from '../../art/lobby/goods';
import { text, titledPanel } from '../../art/nodes';
import { pagedBoard, railWidth } from '../../art/panels/frames';
import { chosenPage, paleDisc } from '../../art/panels/papers';
import { redDot } from '../../art/parts/badges';
import { chosenTab, tabText, tabTrack } from '../../art/parts/controls';
import { coin, gem, moneyPill } from '../../art/parts/money';
import { type NodeData, node, type Picture, type Receivers, Toggle, use } from '../../engine';

import { PageTabs } from './PageTabs';

type Place = Omit<NodeData, 'sprite' | 'label' | 'button' | 'size'>;

export const panelSize = [1124, 616] as const;
/** The room that a page has for its content. */
export const pageSize = [880, 528] as const;

/** A tab; its `hint` is a red dot. Handlers are called at each change, as those of toggles are. */
interface TabData {
  name: string;
  words: string;
  check?: Receivers;
  click?: Receivers;
  /** Set for the page that is open at first. */
  isChecked?: boolean;
}

/** A tab at the left side of a panel, with an icon or a small picture before the words. */
export interface PageTab extends TabData {
  icon: IconName | Picture;
}

interface PagedPanel extends Place {
  /** Up to six. */
  tabs: readonly PageTab[];
  close?: Receivers;
  /** Nodes below the tabs: the player's money, and links to other panels. */
  foot?: NodeData[];
  pages?: NodeData[];
}

/** A panel of several pages: `tabs/<name>` opens one, and `pages` holds them. */
export function pagedPanel(
  title: string,
  { tabs, close, foot = [], pages = [], children = [], ...place }: PagedPanel,
): NodeData {
  const [width, height] = panelSize;
  const middle = (railWidth + 6 - width) / 2;
  const y = (fromTop: number) => height / 2 - fromTop;
  const footTop = height - 46 - (foot.length - 1) * 54;
  const holder: NodeData = {
    name: 'pages',
    size: pageSize,
    children: pages,
    pos: [railWidth + 24 + (pageSize[0] - width) / 2, y(56 + pageSize[1] / 2)],
  };
  return {
    ...titledPanel(title, {
      name: 'panel',
      pos: [0, -12],
      ...place,
      size: panelSize,
      close,
      children: [
        {
          name: 'tabs',
          components: [use(PageTabs)],
          children: tabs.map((tab, i) => pageName(tab, [middle, y(72 + i * 68)])),
        },
        { name: 'foot', children: foot.map((part, i) => ({ ...part, pos: [middle, y(footTop + i * 54)] })) },
        holder,
        ...children,
      ],
    }),
    sprite: { picture: pagedBoard() },
  };
}

function pageName({ icon, words, ...tab }: PageTab, pos: readonly [number, number]): NodeData {
  const size = [164, 60] as const;
  const fontSize = words.length > 3 ? 24 : 26;
  const room = 39;
  const left = -(room + words.length * fontSize) / 2;
  const sign: Partial<NodeData> = { name: 'icon', pos: [left + 15, 0] };
  const face = (isOpen: boolean): NodeData[] => [
    typeof icon === 'string'
      ? { ...sign, sprite: { picture: iconPicture(icon, isOpen ? '#6B3F06' : colour.gold300, 30) } }
      : {
          ...sign,
          sprite: isOpen ? { picture: paleDisc() } : undefined,
          children: [{ sprite: { picture: icon } }],
        },
    text(words, fontSize, isOpen ? textOn.gold : tabText.other, {
      name: 'text',
      pos: [left + room, 0],
      anchor: [0, 0.5],
      style: { bold: true },
    }),
  ];
  return tabNode(tab, { pos, size }, face, { picture: chosenPage(), size }, [70, 20]);
}

/** The pages of a drawer, side by side in its first line. */
export function drawerTabs(tabs: readonly TabData[], place: Place = {}): NodeData {
  const width = 412 / tabs.length;
  return {
    name: 'tabs',
    ...place,
    size: [424, 60],
    sprite: { picture: tabTrack() },
    components: [use(PageTabs)],
    children: tabs.map(({ words, ...tab }, i) => {
      const pos = [(i - (tabs.length - 1) / 2) * width, 0] as const;
      const face = (isOpen: boolean) => [
        text(words, 28, isOpen ? tabText.chosen : tabText.other, { name: 'text', style: { bold: true } }),
      ];
      const mark = { picture: chosenTab(), size: [width, 48] as const };
      return tabNode(tab, { pos, size: [width, 60] }, face, mark, [width / 2 - 20, 18]);
    }),
  };
}

/**
 * The chosen look of a tab. It has the words as well, because it shows over the tab even while
 * the toggle is unchecked.
 */
function tabNode(
  { name, ...toggle }: Omit<TabData, 'words'>,
  place: NodeData,
  face: (isOpen: boolean) => NodeData[],
  mark: { picture: Picture; size: readonly [number, number] },
  hint: readonly [number, number],
): NodeData {
  return {
    ...place,
    name,
    components: [use(Toggle, { ...toggle, checkMark: node('mark') })],
    children: [
      ...face(false),
      { name: 'mark', size: mark.size, sprite: { picture: mark.picture }, children: face(true) },
      { name: 'hint', active: false, pos: hint, sprite: { picture: redDot() } },
    ],
  };
}

/** At the foot of the pages' names: what the player has, in its label `amount`. */
export function purse(kind: 'gold' | 'gems' | 'vouchers', place: Place = {}): NodeData {
  const sign: NodeData =
    kind === 'vouchers'
      ? { pos: [-53, 0], scale: 0.42, sprite: { picture: valuePaper('voucher') } }
      : { pos: [-57, 0], sprite: { picture: kind === 'gold' ? coin(34) : gem(32) } };
  return {
    name: kind,
    ...place,
    size: [160, 44],
    sprite: { picture: moneyPill() },
    children: [
      sign,
      text('', 22, textOn.dark, {
        name: 'amount',
        pos: [17, 0],
        size: [102, 30],
        style: { bold: true, overflow: 'shrink' },
      }),
    ],
  };
}

/** At the foot of the pages' names: a way to somewhere else. */
export function footLink(
  name: IconName,
  words: string,
  { click, ...place }: Place & { click: Receivers },
): NodeData {
  return {
    ...place,
    size: [160, 44],
    button: { click },
    children: [
      { pos: [-34, 0], sprite: { picture: iconPicture(name, colour.gold300, 28) } },
      text(words, 24, tabText.other, { pos: [-10, 0], anchor: [0, 0.5], style: { bold: true } }),
    ],
  };
}
