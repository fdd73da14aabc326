/*
 * Builds the popup with the broadcast history: a titled panel that holds a state for an empty
 * history and a scrolled list without rows. The row is a prefab of its own, handed to
 * `BroadcastLayer` as data, which makes a copy for each message and adds it to `rows`. Components
 * find their nodes by path, so a node that is renamed or moved needs its paths changed too.
 */
import { text, titledPanel } from '../../art';
import { colour, textOn } from '../../art/colours';
import { listRow } from '../../art/parts/rows';
import { playerFrame, playerPicture } from '../../art/playerPictures';
import { darkens, Label, Layout, node, part, prefab, ScrollView, Sprite, to, use } from '../../engine';
import { PageState } from '../panels/PageState';
import { pageState } from '../panels/pageStateNode';
import { popup, wholeScreen } from '../popupNodes';
import { BroadcastLayer } from './BroadcastLayer';
import { BroadcastNodeEx } from './BroadcastNodeEx';

/**
 * Shared by the row, the list, its view and its content. A message gets 944 - 120 = 824 of it, as
 * its margins of 96 and 24 take the rest.
 */
const width = 944;
const height = 490;

/**
 * Its height of 88 is the least: `SetChat` adds 54 to the message's height and can only raise the
 * row, so a message 34 high just fills it.
 */
const row = prefab({
  name: 'BroadcastNodeEx',
  size: [width, 88],
  components: [
    use(BroadcastNodeEx, {
      m_pImgBack: node('back'),
      m_pTextMsg: part(Label, 'back/message'),
      m_pTextName: part(Label, 'back/name'),
      m_pImgHead: part(Sprite, 'back/frame/head'),
    }),
  ],
  children: [
    {
      name: 'back',
      align: wholeScreen,
      sprite: { picture: listRow() },
      button: { click: to(BroadcastNodeEx, 'OnClickItem'), looks: darkens },
      children: [
        {
          name: 'frame',
          size: [64, 64],
          align: { left: 14, top: 12 },
          sprite: { picture: playerFrame() },
          children: [{ name: 'head', size: [58, 58], sprite: { picture: playerPicture(1) } }],
        },
        text('', 20, colour.ink700, { name: 'name', anchor: [0, 0.5], align: { left: 96, top: 10 } }),
        text('', 24, textOn.paper, {
          name: 'message',
          size: [width - 120, 36],
          align: { left: 96, right: 24, top: 40 },
          style: { overflow: 'wrap', align: 'left', lineHeight: 34 },
        }),
      ],
    },
  ],
});

/**
 * `rows` hangs by its upper edge and starts with no height, so the list grows downwards as rows
 * come, and `view` cuts off what reaches beyond it.
 */
export const broadcastLayer = prefab(
  popup(
    'BroadcastLayer',
    titledPanel('广播', {
      name: 'panel',
      size: [1040, 600],
      ground: 'plain',
      close: to(BroadcastLayer, 'OnClickEvent', 'Close'),
      children: [
        pageState({ nothing: ['没有新的发言', '大家都听得到的话在这里'] }),
        {
          name: 'list',
          pos: [0, -20],
          size: [width, height],
          components: [use(ScrollView, { content: node('view/rows') })],
          children: [
            {
              name: 'view',
              size: [width, height],
              clip: true,
              children: [
                {
                  name: 'rows',
                  anchor: [0.5, 1],
                  size: [width, 0],
                  components: [use(Layout, { type: 'vertical', spacingY: 8 })],
                },
              ],
            },
          ],
        },
      ],
    }),
    [
      use(BroadcastLayer, {
        m_pLVBC: part(ScrollView, 'panel/list'),
        m_pBroadPrefab: row,
        nothing: part(PageState, 'panel/state'),
      }),
    ],
  ),
);
