/*
 * Describes the two groups in the lobby's head: the user's picture, name and money on the left,
 * and a row of tool buttons on the right. The texts start empty and are filled while the lobby
 * runs. Touches end in the same scene method, onClickBtn, which gets a caption.
 */
import { text, toolButton } from '../../art';
import { colour, textOn } from '../../art/colours';
import { coin, gem, moneyPill, plusMark } from '../../art/parts/money';
import { playerFrame, playerPicture } from '../../art/playerPictures';
import { darkens, Layout, type NodeData, type Picture, to, use } from '../../engine';
import { entriesOf, inHead } from '../features';
import { quit } from '../features/quit';
import { LobbyScene } from '../LobbyScene';

/**
 * The caption is all that tells one button from another. Both money pills send the same one, so
 * the scene cannot know which of them was touched.
 */
const click = (caption: string) => to(LobbyScene, 'onClickBtn', caption);

/** An amount of gold or diamonds. A touch on it opens the shop. */
const pill = (name: string, picture: Picture): NodeData => ({
  name,
  size: [214, 48],
  touchMargin: 8,
  sprite: { picture: moneyPill() },
  button: { click: click('充值'), looks: darkens },
  components: [use(Layout, { padding: 6, spacingX: 8 })],
  children: [
    { name: 'icon', sprite: { picture } },
    text('', 24, textOn.dark, {
      name: 'amount',
      size: [110, 36],
      style: { bold: true, overflow: 'shrink' },
    }),
    { name: 'ButtonAddGold', sprite: { picture: plusMark() } },
  ],
});

/** The user's picture, name and money. */
export const userPanel: NodeData = {
  name: 'PanelUser',
  anchor: [0, 0.5],
  align: { left: 40, top: 12 },
  size: [0, 72],
  components: [use(Layout, { spacingX: 16 })],
  children: [
    {
      name: 'portrait',
      size: [72, 72],
      sprite: { picture: playerFrame() },
      button: { click: click('个人信息'), looks: darkens },
      children: [{ name: 'face', size: [65, 65], sprite: { picture: playerPicture(1) } }],
    },
    {
      name: 'names',
      anchor: [0, 0.5],
      size: [130, 72],
      children: [
        text('', 26, textOn.paper, {
          name: 'nick',
          pos: [0, 16],
          anchor: [0, 0.5],
          style: { bold: true, align: 'left' },
        }),
        text('', 20, colour.ink700, { name: 'id', pos: [0, -17], anchor: [0, 0.5] }),
      ],
    },
    pill('gold', coin()),
    pill('diamonds', gem()),
  ],
};

/**
 * The buttons come from the feature list with quit added at the end, so it stands last in the row.
 * The row is anchored at its right edge, which stays 43 from the side however many buttons there
 * are.
 */
export const headButtons: NodeData = {
  name: 'PanelSet',
  anchor: [1, 0.5],
  align: { right: 43, top: 10 },
  size: [0, 50],
  components: [use(Layout, { spacingX: 40 })],
  children: entriesOf([...inHead, quit]).map(({ name, caption, words, icon }) =>
    // Touches on the words count, too.
    toolButton(icon, 'silk', { name, words, size: [50, 50], touchMargin: 20, click: click(caption) }),
  ),
};
