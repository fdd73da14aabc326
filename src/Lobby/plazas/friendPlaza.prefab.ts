/*
 * Lays out the three doors of the friend plaza in a row: create a room, join one, see the bills. A
 * click on a door calls the lobby's `onClickBtn` with the door's caption.
 */
import { text } from '../../art';
import { textOn } from '../../art/colours';
import { type Door, doorName, friendDoor } from '../../art/lobby/doors';
import { darkens, Layout, type NodeData, to, use } from '../../engine';
import { LobbyScene } from '../LobbyScene';

/**
 * The caption does two jobs: it selects the painted title and is the data of the click, so new
 * wording also changes what the lobby receives.
 */
const door = (name: string, picture: Door, caption: string, about: string): NodeData => ({
  name,
  sprite: { picture: friendDoor(picture) },
  button: { click: to(LobbyScene, 'onClickBtn', caption), looks: darkens },
  children: [
    { name: 'ImageFJoinLogo', pos: [0, -145], sprite: { picture: doorName(caption) } },
    text(about, 22, textOn.dark, { name: 'about', pos: [0, -190] }),
  ],
});

export const friendPlaza: NodeData = {
  name: 'friendField',
  active: false,
  align: { centerX: 0, centerY: 0 },
  size: [0, 442],
  components: [use(Layout, { spacingX: 16 })],
  children: [
    door('ButtonFCreate', 'create', '创建房间', '选好规则，邀请好友'),
    door('ButtonFJoin', 'join', '加入游戏', '输入 6 位房间号'),
    door('ButtonFBill', 'bills', '查询账单', '每局的输赢'),
  ],
};
