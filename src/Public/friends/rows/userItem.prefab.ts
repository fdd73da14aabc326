/*
 * Describes a row as two trees. The outer one is just a sized node with UserItemNode, so a long
 * list costs little until its rows are seen; the inner one, `face`, is passed along as data and
 * made in UserItemNode's onLoad. Touches in the face go back to UserItemNode, which changes its
 * state and has UserItemLook repaint the parts.
 */
import { text, toolButton } from '../../../art';
import { colour, textOn } from '../../../art/colours';
import { option } from '../../../art/controlNodes';
import { amount } from '../../../art/panels/pieces';
import { redDot } from '../../../art/parts/badges';
import { listRow } from '../../../art/parts/rows';
import { darkens, Label, Layout, type NodeData, node, part, Sprite, Toggle, to, use } from '../../../engine';
import { PlayerPicture, playerPicture } from '../../panels/PlayerPicture';
import { UserItemLook } from './UserItemLook';
import { UserItemNode } from './UserItemNode';

const height = 80;
/**
 * onClickBtn compares `data` with 'OnBtnAdd', 'OnBtnAction' and 'OnClickItem', and ignores any
 * other string.
 */
const click = (data: string) => to(UserItemNode, 'onClickBtn', data);

/** A person's row in any list of friends. */
export const userItemNode = (width = 392): NodeData => ({
  size: [width, height],
  components: [use(UserItemNode, { face: face(width) })],
});

/** Places from the row's left edge. */
function face(width: number): NodeData {
  // Positions count from the row's centre. With a width of 392, x(86) is 86 - 196 = -110.
  const x = (fromLeft: number) => fromLeft - width / 2;
  // An empty label with a fixed room, clipped at its end. The message gets width - 110, so at 392
  // it runs from 86 to 368 and leaves 24 free at the right.
  const line = (name: string, y: number, room: number, paint: string, bold = false) =>
    text('', 20, paint, {
      name,
      pos: [x(86), y],
      anchor: [0, 0.5],
      size: [room, 30],
      style: { overflow: 'clip', align: 'left', bold },
    });
  // Shared by the add, action, answer and invite buttons, and the check box has the same centre.
  // UserItemLook.show() must therefore activate at most one of them for a page.
  const button = { pos: [width / 2 - 40, 0], size: [54, 54] } as const;
  // Money, title and message overlap at y -16 and rely on show() to choose between them. The city
  // has no position of its own: the Layout puts it 10 after the name.
  return {
    name: 'face',
    size: [width, height],
    components: [use(UserItemLook, parts)],
    children: [
      {
        name: 'ImageBack',
        size: [width, height],
        sprite: { picture: listRow() },
        button: { click: click('OnClickItem'), looks: darkens },
      },
      playerPicture(60, {
        name: 'ImageHead',
        pos: [x(42), 0],
      }),
      { name: 'Image_RedFlag_HB', pos: [x(70), 26], sprite: { picture: redDot() } },
      {
        name: 'names',
        pos: [x(86), 15],
        anchor: [0, 0.5],
        size: [0, 36],
        components: [use(Layout, { spacingX: 10 })],
        children: [
          text('', 24, textOn.paper, { name: 'nick', style: { bold: true } }),
          text('', 20, textOn.paperHint, { name: 'city' }),
        ],
      },
      amount('gold', { pos: [x(86), -16] }),
      amount('gems', { pos: [x(190), -16] }),
      line('Text_AddFriendTitle', -16, 200, colour.red600, true),
      line('message', -16, width - 110, textOn.paperSecond),
      text('', 20, textOn.paperHint, { name: 'time', pos: [width / 2 - 18, 15], anchor: [1, 0.5] }),
      toolButton('user-plus-bold', 'felt', { name: 'Button_Add', ...button, click: click('OnBtnAdd') }),
      toolButton('dots-three-bold', 'silk', {
        name: 'Button_Action',
        ...button,
        click: click('OnBtnAction'),
      }),
      toolButton('user-plus-bold', 'felt', { name: 'answer', ...button, click: click('OnBtnAction') }),
      toolButton('paper-plane-right-fill', 'silk', {
        name: 'invite',
        ...button,
        click: click('OnClickItem'),
      }),
      option('check', '', {
        name: 'CheckBox_FriendItem',
        pos: [width / 2 - 40, 0],
        width: 44,
        check: to(UserItemNode, 'OnItemSelected'),
      }),
    ],
  };
}

/**
 * Keys are fields of UserItemLook, and paths start at the face. Renaming or moving a child above
 * means changing its path here too.
 */
const parts = {
  m_pImgBack: part(Sprite, 'ImageBack'),
  picture: part(PlayerPicture, 'ImageHead'),
  m_pImgHint: node('Image_RedFlag_HB'),
  m_pTxtNickName: part(Label, 'names/nick'),
  m_pTxtPostion: part(Label, 'names/city'),
  m_pImgGold: node('gold'),
  m_pImgDiamond: node('gems'),
  m_pTxtGold: part(Label, 'gold/text'),
  m_pTxtDiamond: part(Label, 'gems/text'),
  m_pTxtHistoryMsg: part(Label, 'message'),
  m_pTxtHistoryTime: part(Label, 'time'),
  m_pTxtTitle: part(Label, 'Text_AddFriendTitle'),
  m_pBtnAdd: node('Button_Add'),
  m_pBtnAction: node('Button_Action'),
  m_pBtnAnswer: node('answer'),
  m_pBtnInvite: node('invite'),
  m_cbFriendSel: part(Toggle, 'CheckBox_FriendItem'),
};
