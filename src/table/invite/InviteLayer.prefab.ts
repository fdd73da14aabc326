/*
 * Lays out the drawer from which a player invites others to an empty seat: a list of friends above
 * a row of three buttons. The layout holds no behaviour of its own. Clicks go to InviteLayer, and
 * the paths given to `use(InviteLayer, …)` hand it the nodes that it changes later, so a renamed
 * node needs its path changed too. `userItemNode(drawerWidth)` is the pattern for the rows.
 */
import { text, textButton } from '../../art';
import { textOn } from '../../art/colours';
import { Label, Layout, type NodeData, node, part, prefab, to, use } from '../../engine';
import { userItemNode } from '../../Public/friends/rows/userItem.prefab';
import { PageState } from '../../Public/panels/PageState';
import { pageState } from '../../Public/panels/pageStateNode';
import { RowList, rowList } from '../../Public/panels/RowList';
import { drawer, drawerWidth } from '../../Public/panels/slides';
import { InviteLayer } from './InviteLayer';

/**
 * The string must match one that `onClickBtn` compares with; any other gives only the click sound.
 */
const click = (data: string) => to(InviteLayer, 'onClickBtn', data);

/**
 * The width of 204 is for two visible buttons. When the Android app shows all three in a friend
 * room, `InviteLayer.onEnable` narrows them to 130, which takes 3 × 130 + 2 × 16 = 422 with the
 * gaps.
 */
const button = (kind: 'gold' | 'paper', name: string, words: string, data: string): NodeData =>
  textButton(kind, words, { name, size: [204, 76], click: click(data) });

/** The drawer of invitations, which opens from an empty seat. */
export const inviteLayer = prefab(
  drawer(
    'InviteLayer',
    [
      text('邀请你的朋友加入游戏', 28, textOn.paper, {
        align: { centerX: 0, top: 28 },
        style: { bold: true },
      }),
      rowList([drawerWidth, 460], {
        name: 'list',
        gap: 12,
        align: { left: 0, right: 0, top: 92, bottom: 162 },
        children: [
          pageState({
            nothing: ['还没有牌友', '在大厅的“好友”里加几位吧'],
            retry: to(InviteLayer, 'askForFriends'),
          }),
        ],
      }),
      text('邀请微信朋友加入牌局', 20, textOn.paperHint, { align: { centerX: 0, bottom: 124 } }),
      {
        name: 'buttons',
        size: [drawerWidth, 76],
        align: { centerX: 0, bottom: 34 },
        components: [use(Layout, { spacingX: 16 })],
        children: [
          button('paper', 'Button_CopyRoomNum', '复制房号', 'OnBtnCopyRoomNum'),
          button('paper', 'Button_CopyInviteFriend', '', 'OnBtnCopyInviteFriend'),
          button('gold', 'Button_Invite', '微信邀请', 'OnBtnInvite'),
        ],
      },
    ],
    {
      beside: click('OnClickSpace'),
      components: [
        use(InviteLayer, {
          list: part(RowList, 'panel/list'),
          state: part(PageState, 'panel/list/state'),
          row: userItemNode(drawerWidth),
          m_pBtnCopyRoomNum: node('panel/buttons/Button_CopyRoomNum'),
          shareWords: part(Label, 'panel/buttons/Button_CopyInviteFriend/text'),
        }),
      ],
    },
  ),
);
