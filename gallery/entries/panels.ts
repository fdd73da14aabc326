/*
 * Shows the building blocks of the lobby's panels with made-up players and amounts: a paged panel
 * with a long list or a page state, a drawer, and a board of single pieces. The samples are node
 * data first; once staged, callbacks find the live nodes by name and fill in texts, pictures and
 * states. Node names are therefore the link between the two halves, and renaming one means
 * changing the paths that look it up. Clicks go to the `Sample` component, which closes panels,
 * changes tabs or does nothing.
 */
import { text, textButton, toolButton } from '../../src/art';
import { textOn } from '../../src/art/colours';
import { textField } from '../../src/art/controlNodes';
import { medal } from '../../src/art/marks/medals';
import { pack } from '../../src/art/panels/goods';
import { inset } from '../../src/art/panels/papers';
import { friendLight, messageBubble, type Whereabouts } from '../../src/art/panels/people';
import { amount, figure, goods, levelBar, searchField } from '../../src/art/panels/pieces';
import { numberDisc, rankRow } from '../../src/art/panels/ranks';
import { listRow } from '../../src/art/parts/rows';
import { class_tools } from '../../src/base/class_tools';
import {
  Button,
  Component,
  instantiate,
  Label,
  type Node,
  type NodeData,
  ProgressBar,
  Toggle,
  to,
  use,
} from '../../src/engine';
import { Popup } from '../../src/Public/Popup';
import { drawerTabs, footLink, pagedPanel, purse } from '../../src/Public/panels/frames';
import { PageState } from '../../src/Public/panels/PageState';
import { PageTabs } from '../../src/Public/panels/PageTabs';
import { PlayerPicture, playerPicture } from '../../src/Public/panels/PlayerPicture';
import { pageState } from '../../src/Public/panels/pageStateNode';
import { RowList, rowList } from '../../src/Public/panels/RowList';
import { RowMenu } from '../../src/Public/panels/RowMenu';
import { rowMenu } from '../../src/Public/panels/rowMenuNode';
import { drawer, slidePanel } from '../../src/Public/panels/slides';
import { place, put } from '../board';
import { staged } from '../staged';

/** Handlers for a sample panel. */
class Sample extends Component {
  static override id = 'gallery/PanelSample';

  close() {
    this.part(Popup).close();
  }

  /**
   * The tabs component is looked up on the tab's parent, so a tab must be its direct child.
   */
  select(tab: Toggle) {
    tab.node.parent!.getComponent(PageTabs)!.choose(tab);
  }

  /**
   * A target for controls that need a click handler but have nothing to do here.
   */
  nothing() {}
}

const nothing = to(Sample, 'nothing');
/**
 * Passed to each frame that opens as a popup. It closes on a click beside it, and it carries the
 * `Sample` component that the handlers refer to.
 */
const sample = { beside: to(Sample, 'close'), components: [use(Sample)] };
const check = to(Sample, 'select');

/**
 * Each `name` also names a node: `fillPanel` looks up `friends` and `talks`.
 */
const tabs = [
  { name: 'friends', icon: 'users-three-fill', words: '牌友', check },
  { name: 'talks', icon: 'chats-circle-fill', words: '消息', check },
  { name: 'more', icon: 'user-plus-bold', words: '加牌友', check },
  { name: 'long', icon: 'gift-fill', words: '四字页名', check },
] as const;

const has = [
  footLink('headset-fill', '客服', { click: nothing }),
  purse('gold'),
  purse('gems'),
  purse('vouchers'),
];

/**
 * Expects the panel to be staged under the name `sample`, with the tabs and the foot given above.
 */
function fillPanel(scene: Node) {
  const panel = scene.child('sample/panel');
  panel.child('tabs/friends').getComponent(Toggle)!.isChecked = true;
  panel.child('tabs/talks/hint').active = true;
  const amounts = { gold: 1_286_000, gems: 123_456_789, vouchers: 860 };
  // The keys are the names of the purses in the foot, so a new amount needs a purse of the same
  // name.
  for (const [kind, number] of Object.entries(amounts)) {
    panel.child(`foot/${kind}/amount`).getComponent(Label)!.text = class_tools.convert_gold_tostring2(number);
  }
}

/**
 * Every paged sample has the same frame, and just its page differs. The parts in `page` are turned
 * into nodes and added to the panel once it is active and filled, so `run` can already find them.
 */
const paged = (name: string, page: NodeData[], run: (page: Node) => void) => {
  const panel = pagedPanel('标题', { tabs, close: to(Sample, 'close'), foot: has });
  return staged(`panels, ${name}`, 'lobby', [slidePanel('sample', panel, sample)], (scene) => {
    scene.child('sample').active = true;
    fillPanel(scene);
    const pages = scene.child('sample/panel/pages');
    for (const part of page) pages.addChild(instantiate(part));
    run(pages);
  });
};

/**
 * The anchor is at the left, so `x` is where the words begin and not their middle.
 */
const line = (words: string, x: number, y: number, fontSize = 24, paint: string = textOn.paper): NodeData =>
  text(words, fontSize, paint, { pos: [x, y], anchor: [0, 0.5], style: { bold: true } });

const names = ['听雨', '南山客', '晚风', '山里人家', '老陈头', '一只特别爱打麻将的大熊猫来了'];
const where: readonly Whereabouts[] = ['playing', 'online', 'offline'];

/**
 * The row's number is its node name, from which `fillRow` reads it back. Names repeat after six,
 * so row 7 has the same name as row 1, and row 1 alone is gold.
 */
const row = (i: number): NodeData => ({
  name: String(i),
  size: [392, 80],
  sprite: { picture: listRow(i === 1 ? 'gold' : 'plain') },
  children: [
    playerPicture(60, { name: 'picture', pos: [-154, 0] }),
    text(names[i % names.length], 24, textOn.paper, {
      pos: [-110, 15],
      anchor: [0, 0.5],
      size: [220, 36],
      style: { bold: true, overflow: 'clip', align: 'left' },
    }),
    amount('gold', { pos: [-110, -16] }),
    amount('gems', { pos: [-6, -16] }),
    toolButton('dots-three-bold', 'silk', { name: 'action', pos: [156, 0], size: [54, 54], click: nothing }),
  ],
});

/**
 * Works on a live node whose name is a number. All values follow from it, so they are the same on
 * each run. The gold starts over after seven rows to keep it from growing without end: row 3 has
 * 1234 × 343 = 423,262, and row 7 has 1234 again.
 */
function fillRow(node: Node) {
  const i = Number(node.name);
  const picture = node.child('picture').getComponent(PlayerPicture)!;
  picture.show({ userid: i, faceid: i + 1, right: 0, pay: i % 2 });
  picture.tellWhere(where[i % 3]);
  node.child('gold/text').getComponent(Label)!.text = class_tools.convert_gold_tostring2(1234 * 7 ** (i % 7));
  node.child('gems/text').getComponent(Label)!.text = 41 * i;
}

const longList = paged(
  'long list',
  [
    rowList([392, 528], { name: 'list', align: { left: 0 } }),
    { name: 'talk', size: [472, 528], align: { right: 0 }, sprite: { picture: inset() } },
  ],
  (pages) => {
    // All two hundred rows are built and filled before the list receives them in one call.
    const rows = Array.from({ length: 200 }, (_, i) => instantiate(row(i)));
    for (const one of rows) fillRow(one);
    pages.child('list').getComponent(RowList)!.add(rows);
  },
);

/**
 * The same page serves the empty, loading and failed entries; `run` puts it into one of the three
 * states.
 */
const state = (name: string, run: (state: PageState) => void) =>
  paged(name, [pageState({ nothing: ['还没有牌局', '打完一局，这里可以回放'], retry: nothing })], (pages) =>
    run(pages.getComponentBelow(PageState)!),
  );

/**
 * The bubble's width is reckoned from the words and not measured: 24 for each character, the font
 * size, and 38 for the margins. Four characters give 134. This fits full-width characters; Latin
 * letters would leave a gap.
 */
const said = (words: string, own: boolean, x: number, y: number): NodeData => ({
  pos: place(x, y),
  size: [words.length * 24 + 38, 52],
  sprite: { picture: messageBubble(own ? 'own' : 'other') },
  children: [text(words, 24, textOn.paper)],
});

/**
 * Tiles stand 184 apart, so the second is at 784. A sold one is named `soldOut`, by which the
 * callback below finds it, so a scene should have just one.
 */
const shelf = (i: number, isGone: boolean): NodeData => {
  const tile = goods({
    size: [168, 252],
    pos: place(600 + i * 184, 510),
    picture: { picture: pack('gold', 3 - i, i ? 'plum' : 'blue') },
    words: i ? '6万金币' : '12万金币',
    price: isGone ? '已兑完' : '￥12',
    buy: nothing,
    extra: isGone ? '' : '送1万',
    name: isGone ? 'soldOut' : 'goods',
  });
  return tile;
};

const pieces = staged(
  'panels, pieces',
  'lobby',
  [
    ...names.map((_, i) => ({ ...row(i), pos: place(236, 60 + i * 88) })),
    ...where.map((one, i) => put(friendLight(one), 60 + i * 40, 600)),
    { ...figure('金币', { name: 'gold' }), pos: place(540, 66) },
    { ...figure('魅力值', { name: 'charm' }), pos: place(690, 66) },
    levelBar('等级', 424, { name: 'level', pos: place(684, 140) }),
    searchField(424, { name: 'search', pos: place(684, 200), hint: '搜索用户ID号', click: nothing }),
    textField(424, { pos: place(684, 274), hint: '说点什么…' }),
    said('打两圈？', false, 540, 342),
    said('来！我叫上南山客', true, 770, 342),
    shelf(0, false),
    shelf(1, true),
    ...[1, 2, 3, 4].map((rank, i) => ({
      ...put(rankRow(rank), 930, 30 + i * 88, [320, 78]),
      children: [
        rank < 4
          ? { pos: [-120, 0] as const, scale: 0.78, sprite: { picture: medal(rank) } }
          : {
              pos: [-120, 0] as const,
              sprite: { picture: numberDisc() },
              children: [line('4', -6, 0, 22, '#FFFDF3')],
            },
        line(names[i], -70, 0),
      ],
    })),
    toolButton('user-plus-bold', 'felt', {
      name: 'asks',
      pos: place(1180, 480),
      size: [54, 54],
      click: nothing,
    }),
    rowMenu(
      'menu',
      [
        { name: 'accept', kind: 'gold', words: '接受', click: nothing },
        { name: 'refuse', kind: 'paper', words: '拒绝', click: nothing },
        { name: 'see', kind: 'paper', words: '观战', click: nothing },
      ],
      sample,
    ),
  ],
  (scene) => {
    // The rows were placed directly on this stage under the names 0 to 5.
    names.forEach((_, i) => {
      fillRow(scene.child(String(i)));
    });
    scene.child('gold/value').getComponent(Label)!.text = 862_000;
    scene.child('charm/value').getComponent(Label)!.text = 56;
    scene.child('level/value').getComponent(Label)!.text = '8级';
    scene.child('level/bar').getComponent(ProgressBar)!.progress = 0.62;
    // The data describes a tile that can be bought; the sold state is put on here, by showing the
    // `gone` mark and disabling the button.
    scene.child('soldOut/gone').active = true;
    scene.child('soldOut/buy').getComponent(Button)!.interactable = false;
    // The menu opens at a point in world coordinates, 27 to the left of the button's origin, which
    // is half its width of 54. Just two of its three choices are named, so `see` is not among
    // those asked for.
    scene.getComponentBelow(RowMenu)!.openAt(scene.child('asks').toWorld(-27, 0), ['accept', 'refuse']);
  },
);

/**
 * The tabs of this drawer have no separate names: their words are the node names, which is why the
 * paths below contain Chinese.
 */
const besides = staged(
  'panels, drawer',
  'mahjong',
  [
    drawer(
      'sample',
      [
        drawerTabs(
          ['表情', '短语', '聊天'].map((words) => ({ name: words, words, check })),
          { align: { top: 20, centerX: 0 } },
        ),
        figure('金币', { name: 'gold', pos: [-145, 200] }),
        textButton('paper', '复制房号', { align: { left: 0, bottom: 34 }, size: [204, 76] }),
        textButton('gold', '微信邀请', { align: { right: 0, bottom: 34 }, size: [204, 76] }),
      ],
      sample,
    ),
  ],
  (scene) => {
    // The drawer is activated before a tab is chosen and another gets its hint.
    scene.child('sample').active = true;
    scene.child('sample/panel/tabs/短语').getComponent(Toggle)!.isChecked = true;
    scene.child('sample/panel/tabs/表情/hint').active = true;
  },
);

export default [
  longList,
  state('empty', (one) => one.beEmpty()),
  state('loading', (one) => one.wait()),
  state('failed', (one) => one.fail()),
  besides,
  pieces,
];
