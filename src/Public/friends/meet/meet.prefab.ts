/*
 * Builds three popups: a search result, the form for the digits and the group of players. Each
 * prefab ties named nodes to its component by path, so renaming a node or moving it to another
 * parent means changing its path too. Clicks run the other way, from a node to a method of the
 * component.
 */
import { text, textButton, titledPanel } from '../../../art';
import { colour, textOn } from '../../../art/colours';
import { inset } from '../../../art/panels/papers';
import { EditBox, Label, Layout, type NodeData, node, part, prefab, to, use } from '../../../engine';
import { formPopup } from '../../forms/formNodes';
import { PageState } from '../../panels/PageState';
import { playerPicture } from '../../panels/PlayerPicture';
import { pageState } from '../../panels/pageStateNode';
import { RowList, rowList } from '../../panels/RowList';
import { slidePanel } from '../../panels/slides';
import { userItemNode } from '../rows/userItem.prefab';
import { Face2FaceAddFriendLayer } from './Face2FaceAddFriendLayer';
import { Face2FaceGuideLayer } from './Face2FaceGuideLayer';
import { SearchFriendLayer } from './SearchFriendLayer';

/**
 * The width also goes to userItemNode, so rows are as wide as the list that holds them.
 */
const found = [520, 360] as const;
const closeSearch = to(SearchFriendLayer, 'OnlickSpace');

export const searchFriendLayer = prefab(
  slidePanel(
    'SearchFriendLayer',
    titledPanel('添加朋友', {
      name: 'panel',
      size: [600, 460],
      close: closeSearch,
      children: [
        rowList(found, {
          name: 'list',
          align: { centerX: 0, top: 60 },
          children: [pageState({ nothing: ['没有找到这位玩家', '请核对ID号'], pos: [0, -20] })],
        }),
      ],
    }),
    {
      beside: closeSearch,
      isSecond: true,
      components: [
        use(SearchFriendLayer, {
          list: part(RowList, 'panel/list'),
          state: part(PageState, 'panel/list/state'),
          row: userItemNode(found[0]),
        }),
      ],
    },
  ),
);

/**
 * The field's name gives the path panel/number, and its limit of four characters matches the four
 * digits that OnBtnOK demands. The limit alone would let a shorter number through.
 */
export const face2FaceGuideLayer = prefab(
  formPopup('Face2FaceGuideLayer', {
    title: '面对面加好友',
    lead: text('和身边的朋友输入同样的四个数字， 快速互加朋友。', 20, textOn.paperSecond),
    fields: [{ name: 'number', hint: '输入4个数字', kind: 'number', maxLength: 4 }],
    buttons: [{ name: 'Button_OK', words: '确定', click: to(Face2FaceGuideLayer, 'OnBtnOK') }],
    close: to(Face2FaceGuideLayer, 'OnlickSpace'),
    components: [use(Face2FaceGuideLayer, { m_pTFNum: part(EditBox, 'panel/number') })],
  }),
);

/**
 * AddItem copies this template for each player and names the copy by the player's id, so it has no
 * name here. The label must stay `nick`, as AddItem looks it up by that name.
 */
const head: NodeData = {
  size: [120, 130],
  children: [
    playerPicture(84, { name: 'picture', pos: [0, 20] }),
    text('', 20, textOn.paper, { name: 'nick', pos: [0, -46], size: [116, 30], style: { overflow: 'clip' } }),
  ],
};

/**
 * Both ways out of the panel lead to OnlickSpace, because closing must also tell the centre that
 * the user leaves the group.
 */
const closeGroup = to(Face2FaceAddFriendLayer, 'OnlickSpace');

/**
 * Five heads of 120 with four gaps of 10 make exactly the grid's width of 640, and two rows of 130
 * its height of 260. `nobody` stands beside `heads` rather than inside it, since ShowLayer
 * destroys the children of `heads` and DeleteItem counts them.
 */
export const face2FaceAddFriendLayer = prefab(
  slidePanel(
    'Face2FaceAddFriendLayer',
    titledPanel('面对面加好友', {
      name: 'panel',
      size: [760, 580],
      close: closeGroup,
      children: [
        text('', 56, colour.jade600, {
          name: 'number',
          align: { centerX: 0, top: 52 },
          style: { bold: true, letterSpacing: 18 },
        }),
        text('这些朋友将在游戏里互加好友', 22, textOn.paperSecond, { align: { centerX: 0, top: 138 } }),
        {
          name: 'group',
          size: [680, 280],
          align: { centerX: 0, top: 182 },
          sprite: { picture: inset() },
          children: [
            text('等朋友也输入这四个数字…', 24, textOn.paperHint, { name: 'nobody' }),
            {
              name: 'heads',
              size: [640, 260],
              align: { centerX: 0, top: 10 },
              components: [use(Layout, { type: 'grid', spacingX: 10, resize: false })],
            },
          ],
        },
        textButton('gold', '互加好友', {
          name: 'Button_OK',
          size: [260, 76],
          align: { centerX: 0, bottom: 26 },
          click: to(Face2FaceAddFriendLayer, 'OnBtnOk'),
        }),
      ],
    }),
    {
      beside: closeGroup,
      isSecond: true,
      components: [
        use(Face2FaceAddFriendLayer, {
          m_pTxtNum: part(Label, 'panel/number'),
          heads: node('panel/group/heads'),
          nobody: node('panel/group/nobody'),
          m_pHead: head,
        }),
      ],
    },
  ),
);
