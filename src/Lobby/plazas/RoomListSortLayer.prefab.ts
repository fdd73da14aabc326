/*
 * Builds the popup in which the player orders games: ten check boxes in two rows, a reset button
 * and an OK button. Clicks on the boxes go to `OnEventSelect`, and the three buttons share
 * `onClick`, told apart by their data string. The component gets boxes and badges as two arrays in
 * the same order, so index i means the same game in both.
 */
import { text, textButton, titledPanel } from '../../art';
import { colour, textOn } from '../../art/colours';
import { type NodeData, node, part, prefab, Toggle, to, use } from '../../engine';
import { popup } from '../../Public/popupNodes';
import { RoomListSortLayer } from './RoomListSortLayer';

const most = 10;
const perRow = 5;
const size = [176, 165] as const;
const click = (data: string) => to(RoomListSortLayer, 'onClick', data);

/**
 * Box 7 is in column 2 of row 1, which puts it at x = 0, y = 116 - 184 = -68. The layer looks up
 * `Background`, `checkmark` and `name` by these names to dress the box, so they must stay in step.
 */
const checkBox = (i: number): NodeData => ({
  name: `CheckBox_${i}`,
  pos: [((i % perRow) - (perRow - 1) / 2) * 192, 116 - Math.floor(i / perRow) * 184],
  size,
  components: [use(Toggle, { click: to(RoomListSortLayer, 'OnEventSelect'), checkMark: node('checkmark') })],
  children: [
    { name: 'Background', size, sprite: {} },
    { name: 'checkmark', size, sprite: {} },
    text('', 24, textOn.dark, {
      name: 'name',
      pos: [0, -60],
      size: [size[0] - 20, 36],
      style: { bold: true, overflow: 'shrink' },
    }),
    { name: 'Image_num', active: false, pos: [70, 66], sprite: {} },
  ],
});

const boxes = Array.from({ length: most }, (_, i) => i);

export const roomListSortLayer = prefab(
  popup(
    'RoomListSortLayer',
    titledPanel('游戏排序', {
      name: 'panel',
      size: [1040, 600],
      ground: 'plain',
      close: click('OnBtnClose'),
      children: [
        text('依次点选游戏，先选的排在前面', 24, colour.ink700, { name: 'about', pos: [0, 232] }),
        ...boxes.map(checkBox),
        textButton('paper', '重置', { name: 'reset', pos: [-120, -236], click: click('OnBtnReset') }),
        textButton('gold', '确定', { name: 'ok', pos: [120, -236], click: click('OnBtnOK') }),
      ],
    }),
    [
      use(RoomListSortLayer, {
        m_pChkGame: boxes.map((i) => part(Toggle, `panel/CheckBox_${i}`)),
        m_pImgNum: boxes.map((i) => node(`panel/CheckBox_${i}/Image_num`)),
      }),
    ],
  ),
);
