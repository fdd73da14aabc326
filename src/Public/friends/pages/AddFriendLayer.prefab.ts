/*
 * Lays out the page with the ways to add friends: a search field above, two large buttons below it
 * and advice at the bottom. AddFriendLayer gets its field and label by path, and its methods
 * receive the clicks. Positions inside a box count from its middle, which is why texts at the left
 * have a negative x.
 */
import { text } from '../../../art';
import { colour, textOn } from '../../../art/colours';
import type { IconName } from '../../../art/iconNames';
import { inset } from '../../../art/panels/papers';
import { searchField } from '../../../art/panels/pieces';
import { roundButton } from '../../../art/parts/roundButton';
import { listRow } from '../../../art/parts/rows';
import {
  darkens,
  EditBox,
  Label,
  type LabelData,
  type NodeData,
  part,
  type Receiver,
  to,
  use,
} from '../../../engine';
import { pageSize } from '../../panels/frames';
import { AddFriendLayer } from './AddFriendLayer';

/** A line that begins at a place, seen from the middle of what it stands on. */
const line = (
  words: string,
  fontSize: number,
  paint: string,
  pos: readonly [number, number],
  style: LabelData = {},
): NodeData => text(words, fontSize, paint, { pos, anchor: [0, 0.5], style: { align: 'left', ...style } });

/**
 * Texts and field share a left edge: the field is 520 wide and centred on -152, so it begins at
 * -412 like the title. `line` takes no name, so `own` is added to its result; the path search/own
 * depends on it.
 */
const search: NodeData = {
  name: 'search',
  size: [880, 168],
  align: { top: 0, centerX: 0 },
  sprite: { picture: listRow() },
  children: [
    line('搜索游戏中玩家添加为牌友', 26, textOn.paper, [-412, 44], { bold: true }),
    searchField(520, {
      name: 'id',
      pos: [-152, -26],
      hint: '搜索用户ID号',
      kind: 'number',
      maxLength: 10,
      click: to(AddFriendLayer, 'OnBtnSearch'),
    }),
    line('告诉好友我的ID是：', 22, textOn.paperHint, [176, 44]),
    { ...line('', 40, colour.jade600, [176, -22], { bold: true }), name: 'own' },
  ],
};

/**
 * The whole box is the button, not just its icon. The advice may wrap into two lines, which at a
 * line height of 28 fill the 56 given to it.
 */
const way = (
  icon: IconName,
  words: string,
  advice: string,
  click: Receiver,
  place: Pick<NodeData, 'name' | 'align'>,
): NodeData => ({
  ...place,
  size: [432, 150],
  sprite: { picture: listRow() },
  button: { click, looks: darkens },
  children: [
    { pos: [-150, 0], sprite: { picture: roundButton(icon, 'felt', 84) } },
    line(words, 28, textOn.paper, [-84, 38], { bold: true }),
    {
      ...line(advice, 20, textOn.paperSecond, [-84, -20], { overflow: 'wrap', lineHeight: 28 }),
      size: [276, 56],
    },
  ],
});

const help: NodeData = {
  size: [880, 156],
  align: { bottom: 0, centerX: 0 },
  sprite: { picture: inset() },
  children: [
    line('如何将微信好友变牌友？', 24, textOn.paper, [-412, 44], { bold: true }),
    line('1.点击“推荐游戏”按钮，邀请微信好友加入游戏。', 22, textOn.paperSecond, [-412, 0]),
    line('2.新用户进入游戏，搜索您的游戏ID，加您为牌友。', 22, textOn.paperSecond, [-412, -40]),
  ],
};

/**
 * The page starts hidden. Its label for the user's id is empty here and is filled in onEnable.
 */
export const addFriendLayer: NodeData = {
  name: 'AddFriendLayer',
  active: false,
  size: pageSize,
  components: [
    use(AddFriendLayer, {
      m_pTFSearchID: part(EditBox, 'search/id/field'),
      m_pTxtOwnID: part(Label, 'search/own'),
    }),
  ],
  children: [
    search,
    way(
      'users-three-fill',
      '面对面加好友',
      '和身边的朋友输入同样的四个数字，快速互加朋友。',
      to(AddFriendLayer, 'OnBtnFaceToFace'),
      { name: 'faceToFace', align: { left: 0, top: 186 } },
    ),
    way('share-fat-fill', '推荐游戏', '把游戏推荐给微信里的朋友。', to(AddFriendLayer, 'OnBtnRecommGame'), {
      name: 'recommend',
      align: { right: 0, top: 186 },
    }),
    help,
  ],
};
