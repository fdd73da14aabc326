/*
 * Builds the two tiles that GameNode and RoomNode drive. A tile passes its press to a handler of
 * its component, and the component gets its sprites and labels by the names of the children, so a
 * child and the part that points to it must be renamed together. Pictures and words that are empty
 * here are left for the component to fill in.
 */
import { text } from '../../art';
import { textOn } from '../../art/colours';
import { gameAtlas } from '../../art/lobby/games';
import { roomAtlas } from '../../art/lobby/rooms';
import { Button, darkens, Label, type LabelData, part, prefab, Sprite, to, use } from '../../engine';
import { GameNode } from './GameNode';
import { RoomNode } from './RoomNode';

/**
 * Both tiles share this width. Names get 227 - 24 = 203 of it, and a longer one shrinks instead of
 * running over the edge.
 */
const width = 227;
const nameStyle: LabelData = {
  bold: true,
  overflow: 'shrink',
  shadow: { color: 0x1e0c02, alpha: 0.5, blur: 4, y: 2 },
};

export const gameNode = prefab({
  name: 'GameNode',
  size: [width, 213],
  sprite: {},
  button: { click: to(GameNode, 'OnClickEvent'), looks: darkens },
  components: [
    use(GameNode, {
      m_pGameNameSpriteAtlas: gameAtlas,
      m_pGameSprite: part(Sprite),
      m_pGameName: part(Label, 'name'),
    }),
  ],
  children: [text('', 30, textOn.dark, { name: 'name', size: [width - 24, 52], style: nameStyle })],
});

export const roomNode = prefab({
  name: 'RoomNode',
  size: [width, 442],
  sprite: { picture: roomAtlas('back_1') },
  button: { click: to(RoomNode, 'OnClickButtonRoom'), looks: darkens },
  components: [
    use(RoomNode, {
      m_pBtnRoom: part(Button),
      m_pTextName: part(Label, 'name'),
      m_pTextDesc: part(Label, 'desc'),
      m_pImgLevel: part(Sprite, 'level'),
      m_pRoomNodeAtlas: roomAtlas,
    }),
  ],
  children: [
    { name: 'level', pos: [0, 174], sprite: {} },
    text('', 36, textOn.dark, { name: 'name', pos: [0, -145], size: [width - 24, 54], style: nameStyle }),
    text('', 22, textOn.dark, {
      name: 'desc',
      pos: [0, -188],
      size: [width - 24, 33],
      style: { overflow: 'shrink' },
    }),
  ],
});
