/*
 * Lays out the two panels that lead to a new friend room: the choice of friends and the choice of
 * a game. Each prefab joins a titled panel to its component, whose fields are bound by node paths
 * and whose methods are bound to the buttons. The names of the nodes and the paths must therefore
 * change together. Rows and player pictures are given as templates, from which the components make
 * copies while running.
 */
import { text, textButton, titledPanel } from '../../../art';
import { textOn } from '../../../art/colours';
import { inset } from '../../../art/panels/papers';
import { radio } from '../../../art/parts/controls';
import { listRow } from '../../../art/parts/rows';
import { Label, Layout, type NodeData, node, part, prefab, Sprite, Toggle, to, use } from '../../../engine';
import { purse } from '../../panels/frames';
import { PageState } from '../../panels/PageState';
import { playerPicture } from '../../panels/PlayerPicture';
import { pageState } from '../../panels/pageStateNode';
import { RowList, rowList } from '../../panels/RowList';
import { slidePanel } from '../../panels/slides';
import { userItemNode } from '../rows/userItem.prefab';
import { GameItemNode } from './GameItemNode';
import { OpenRoomLayer } from './OpenRoomLayer';
import { SelectGameLayer } from './SelectGameLayer';

/**
 * Used for the list and its rows alike, so that they stay equally wide. The list starts at 40 and
 * the sheet of chosen friends at 920 - 40 - 370 = 510, so a width above 470 would make them
 * overlap.
 */
const friendsWidth = 440;
/**
 * The close button, the cancel button and a touch beside the panel share this handler, so all
 * three leave without a choice.
 */
const cancelPicker = to(OpenRoomLayer, 'OnBtnCancel');

/**
 * The grid for the chosen friends is 330 wide. At 68 a picture and 14 between them, four take 4 *
 * 68 + 3 * 14 = 314, and a fifth starts a new line.
 */
export const openRoomLayer = prefab(
  slidePanel(
    'OpenRoomLayer',
    titledPanel('和朋友开房', {
      name: 'panel',
      size: [920, 600],
      close: cancelPicker,
      children: [
        rowList([friendsWidth, 432], {
          name: 'list',
          align: { left: 40, top: 56 },
          children: [pageState({ nothing: ['还没有牌友', '可以自己先开房'] })],
        }),
        {
          name: 'chosen',
          size: [370, 430],
          align: { right: 40, top: 56 },
          sprite: { picture: inset() },
          children: [
            text('选择朋友组局', 26, textOn.paper, { align: { centerX: 0, top: 18 }, style: { bold: true } }),
            text('', 20, textOn.paperHint, { name: 'count', align: { centerX: 0, top: 62 } }),
            {
              name: 'heads',
              size: [330, 310],
              align: { centerX: 0, top: 108 },
              components: [use(Layout, { type: 'grid', spacingX: 14, spacingY: 14, resize: false })],
            },
          ],
        },
        textButton('paper', '取消', {
          name: 'Button_cancel',
          align: { right: 280, bottom: 26 },
          click: cancelPicker,
        }),
        textButton('gold', '下一步', {
          name: 'Button_Next',
          align: { right: 40, bottom: 26 },
          click: to(OpenRoomLayer, 'OnBtnNext'),
        }),
      ],
    }),
    {
      beside: cancelPicker,
      isSecond: true,
      components: [
        use(OpenRoomLayer, {
          list: part(RowList, 'panel/list'),
          state: part(PageState, 'panel/list/state'),
          row: userItemNode(friendsWidth),
          heads: node('panel/chosen/heads'),
          m_pTxtCount: part(Label, 'panel/chosen/count'),
          m_pHead: playerPicture(68, {}),
        }),
      ],
    },
  ),
);

/**
 * Shared by the list and its rows. Both radio pictures sit at 560 / 2 - 46 = 234 from the centre,
 * so ticking a row seems to fill the same circle. The detail text ends at 180, which keeps it
 * clear of them.
 */
const gameWidth = 560;

/** A game's row; a touch anywhere on it chooses the game. */
const gameRow: NodeData = {
  size: [gameWidth, 92],
  sprite: { picture: listRow() },
  components: [
    use(Toggle, { checkMark: node('mark'), check: to(GameItemNode, 'OnItemSelected') }),
    use(GameItemNode, {
      m_cbGameSel: part(Toggle),
      picture: part(Sprite, 'picture'),
      m_pTxtName: part(Label, 'name'),
      m_pTxtDetail: part(Label, 'detail'),
    }),
  ],
  children: [
    { name: 'off', pos: [gameWidth / 2 - 46, 0], sprite: { picture: radio(false) } },
    {
      name: 'mark',
      size: [gameWidth, 92],
      sprite: { picture: listRow('gold') },
      children: [{ pos: [gameWidth / 2 - 46, 0], sprite: { picture: radio(true) } }],
    },
    { name: 'picture', pos: [-220, 0], scale: 0.34, sprite: { fit: true } },
    text('', 28, textOn.paper, { name: 'name', pos: [-160, 0], anchor: [0, 0.5], style: { bold: true } }),
    text('', 20, textOn.paperHint, { name: 'detail', pos: [180, 0], anchor: [1, 0.5] }),
  ],
};

/**
 * The text passed here decides what happens: `onClickBtn` confirms on 'OnBtnOK' and closes the
 * panel on anything else. Renaming it in one place only would turn the confirm button into a
 * cancel button.
 */
const click = (data: string) => to(SelectGameLayer, 'onClickBtn', data);

/**
 * The title given here is a first value, which `ShowLayer` replaces according to whether a room or
 * a match is being made. The confirm button is bound as a node because `SetControlStatus` hides it
 * until a game is chosen.
 */
export const selectGameLayer = prefab(
  slidePanel(
    'SelectGameLayer',
    titledPanel('选择游戏', {
      name: 'panel',
      size: [640, 620],
      close: click('OnClickSpace'),
      children: [
        rowList([gameWidth, 440], { name: 'list', align: { centerX: 0, top: 56 } }),
        purse('gems', { align: { left: 40, bottom: 44 } }),
        textButton('paper', '取消', {
          name: 'Button_cancel',
          size: [170, 72],
          align: { right: 220, bottom: 28 },
          click: click('OnBtnCancel'),
        }),
        textButton('gold', '确定', {
          name: 'Button_OK',
          size: [170, 72],
          align: { right: 40, bottom: 28 },
          click: click('OnBtnOK'),
        }),
      ],
    }),
    {
      beside: click('OnClickSpace'),
      isSecond: true,
      components: [
        use(SelectGameLayer, {
          m_pBtnOK: node('panel/Button_OK'),
          m_pSVGameList: part(RowList, 'panel/list'),
          m_pTxtDiamond: part(Label, 'panel/gems/amount'),
          m_pTxtTitle: part(Label, 'panel/title/text'),
          m_pGameItemNode: gameRow,
        }),
      ],
    },
  ),
);
