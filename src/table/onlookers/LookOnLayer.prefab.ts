/*
 * Lays out the drawer that lists a table's onlookers, and the row used for each of them.
 * `LookOnLayer` gets the row as plain data and instantiates it once per onlooker, naming the new
 * node by the user's id to find it again. The parts of a row are bound by child name to
 * `LookOnNode`, which fills them and receives the clicks.
 */
import { text } from '../../art';
import { textOn } from '../../art/colours';
import { switchToggle } from '../../art/controlNodes';
import { listRow } from '../../art/parts/rows';
import { darkens, Label, type NodeData, part, prefab, Toggle, to, use } from '../../engine';
import { PageState } from '../../Public/panels/PageState';
import { PlayerPicture, playerPicture } from '../../Public/panels/PlayerPicture';
import { pageState } from '../../Public/panels/pageStateNode';
import { RowList, rowList } from '../../Public/panels/RowList';
import { drawer, drawerWidth } from '../../Public/panels/slides';
import { LookOnLayer } from './LookOnLayer';
import { LookOnNode } from './LookOnNode';

/**
 * The anchor at the left edge keeps texts of any length starting at x = -126. They are clipped
 * after 224, at x = 98, before they reach the switch centred at 154.
 */
const line = (name: string, y: number, fontSize: number, paint: string, bold = false): NodeData =>
  text('', fontSize, paint, {
    name,
    pos: [-126, y],
    anchor: [0, 0.5],
    size: [224, fontSize * 1.5],
    style: { overflow: 'clip', align: 'left', bold },
  });

/**
 * The row and its switch report separately: a click on the row goes to `OnClickItem`, a change of
 * the switch to `OnItemSelected`. The switch is hidden by `standBehind` for onlookers who watch
 * someone else.
 */
const row: NodeData = {
  size: [drawerWidth, 80],
  sprite: { picture: listRow() },
  button: { click: to(LookOnNode, 'OnClickItem'), looks: darkens },
  components: [
    use(LookOnNode, {
      m_pImgHead: part(PlayerPicture, 'ImageHead'),
      m_pTxtNickName: part(Label, 'Text_NickName'),
      m_cbLookOn: part(Toggle, 'CheckBox_FriendItem'),
      place: part(Label, 'place'),
    }),
  ],
  children: [
    playerPicture(60, { name: 'ImageHead', pos: [-170, 0] }),
    line('Text_NickName', 15, 24, textOn.paper, true),
    line('place', -16, 20, textOn.paperHint),
    switchToggle({ name: 'CheckBox_FriendItem', pos: [154, 0], check: to(LookOnNode, 'OnItemSelected') }),
  ],
};

/** The drawer with the onlookers of a table. */
export const lookOnLayer = prefab(
  drawer(
    'LookOnLayer',
    [
      text('旁观的朋友', 28, textOn.paper, { align: { centerX: 0, top: 28 }, style: { bold: true } }),
      rowList([drawerWidth, 596], {
        name: 'list',
        gap: 12,
        align: { left: 0, right: 0, top: 92, bottom: 32 },
        children: [pageState({ nothing: ['没有人旁观', '牌友可以从好友列表进来观战'] })],
      }),
    ],
    {
      beside: to(LookOnLayer, 'close'),
      components: [
        use(LookOnLayer, {
          list: part(RowList, 'panel/list'),
          state: part(PageState, 'panel/list/state'),
          m_pLookOnNode: row,
        }),
      ],
    },
  ),
);
