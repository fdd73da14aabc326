import { numeric, text, textButton, toolButton } from '../art';
import { colour, textOn } from '../art/colours';
import { digits } from '../art/digits';
import type { IconName } from '../art/iconNames';
import { valuePaper } from '../art/lobby/goods';
import { redDot } from '../art/parts/badges';
import { checkBox } from '../art/parts/controls';
import { feltPlate, glow } from '../art/parts/plates';
import { felt } from '../art/scenery/felt';
import { openTileAtlases } from '../art/tiles/atlas';
import { Button, DigitLabel, type NodeData, node, part, prefab, Sprite, Toggle, to, use } from '../engine';
import { ViewDirection } from '../mahjong/views';
import { diamondArrow, winningTilesPanel } from '../mahjong/widgets/tableNodes';
import { playedTile } from '../mahjong/widgets/tileArea';
import { wholeScreen } from '../Public/popupNodes';
import { overlayParts, tableOverlays } from '../table/tableNodes';
import { actionNode, tanPanel } from './ActionNode.prefab';
import { AnimNodeUI } from './AnimNodeUI';
import { audioNode } from './AudioUtils.prefab';
import { ClockNode } from './ClockNode';
import { GAME_PLAYER } from './common/sizes';
import { EndLayer } from './EndLayer';
import { GameScene205 } from './GameScene205';
import { GetGiftNode } from './GetGiftNode';
import { InfoNode } from './InfoNode';
import { MissionNode } from './MissionNode';
import { missionNode } from './MissionNode.prefab';
import { animNodeUI, clockNode, endLayer, infoNode, mahHuTipNode, playerUI, toolbarLayer } from './nodes';
import { PlayerUI } from './PlayerUI';
import { paintedAhead } from './paintedAhead';
import { ToolbarLayer } from './ToolbarLayer';

const views = [0, 1, 2, 3];
const obey = (command: string) => to(GameScene205, 'OnClickEvent', command);

/** A round tool at the screen's edge. */
const tool = (name: string, icon: IconName, command: string, place: NodeData): NodeData =>
  toolButton(icon, 'felt', { name, click: obey(command), ...place });

const redPoint = (name: string): NodeData => ({
  name,
  pos: [20, 20],
  active: false,
  sprite: { picture: redDot() },
});

/** Where the table is, and how the network does. */
const corner: NodeData[] = [
  { name: 'plate', align: { left: 24, top: 18 }, size: [252, 76], sprite: { picture: feltPlate() } },
  {
    name: 'ImageRoomInfoBack',
    active: false,
    align: { left: 34, top: 24 },
    size: [0, 32],
    anchor: [0, 0.5],
    children: [
      text('', 20, '#FFEFC6', { name: 'TextRoomInfo', pos: [8, 0], anchor: [0, 0.5], style: { bold: true } }),
    ],
  },
  {
    name: 'ImageTimeBack',
    align: { left: 42, top: 71 },
    children: [text('', 20, '#FFFFFF', { name: 'TextTime', anchor: [0, 0.5] })],
  },
  {
    name: 'ImageDelayBack',
    align: { left: 118, top: 71 },
    children: [text('', 20, '#FFFFFF', { name: 'TextDelay', anchor: [0, 0.5] })],
  },
];

const bar: NodeData = {
  name: 'ImageBottom',
  align: wholeScreen,
  children: [
    tool('ButtonFriend', 'users-three-fill', 'friend', {
      pos: [0, -24],
      size: [54, 54],
      align: { left: 35 },
      children: [redPoint('ImageFriendRedPoint')],
    }),
    tool('ButtonLook', 'eye-fill', 'lookon', {
      pos: [0, -90],
      size: [54, 54],
      align: { left: 35 },
      children: [redPoint('ImageLookRedPoint')],
    }),
    tool('ButtonDiss', 'door-open-fill', 'disroom', { align: { right: 92, top: 18 } }),
    {
      name: 'CheckBoxApplyLook',
      active: false,
      size: [180, 44],
      align: { right: 24, bottom: 140 },
      components: [use(Toggle, { click: obey('LookCard'), checkMark: node('mark') })],
      children: [
        { name: 'box', pos: [-70, 0], sprite: { picture: checkBox(false) } },
        { name: 'mark', pos: [-70, 0], sprite: { picture: checkBox(true) } },
        text('申请看牌', 24, textOn.dark, {
          name: 'text',
          pos: [-40, 0],
          anchor: [0, 0.5],
          style: { bold: true },
        }),
      ],
    },
  ],
};

const buttons: NodeData[] = [
  textButton('jade', '换桌', { name: 'ButtonChangeTable', pos: [-130, -190], click: obey('换桌') }),
  textButton('gold', '准备', { name: 'ButtonReady', pos: [130, -190], click: obey('准备') }),
  textButton('gold', '取消托管', {
    name: 'ButtonCancelTuoGuan',
    active: false,
    size: [240, 76],
    align: { centerX: 300, bottom: 146 },
    click: obey('取消托管'),
  }),
  tool('ButtonMission', 'gift-fill', '礼券', { pos: [0, -40], size: [60, 60], align: { right: 24 } }),
  tool('ButtonVoice', 'microphone-fill', 'voice', { pos: [0, -108], size: [60, 60], align: { right: 24 } }),
  tool('ButtonChat', 'chat-circle-dots-fill', 'talk', {
    pos: [0, -184],
    size: [60, 60],
    align: { right: 24 },
  }),
];

const gift = (view: number): NodeData => ({
  name: `GetGiftNode${view}`,
  components: [
    use(GetGiftNode, {
      m_pImgLight: node('light'),
      m_pImgGift: node('gift'),
      m_pBMFontGift: part(DigitLabel, 'amount'),
    }),
  ],
  children: [
    { name: 'light', size: [84, 84], sprite: { picture: glow('turn') } },
    { name: 'gift', sprite: { picture: valuePaper('voucher') } },
    { name: 'amount', pos: [0, -62], components: [use(DigitLabel, { digits: digits('gain') })] },
  ],
});

/** The whole table. What lies in front comes later. */
export const scene = prefab({
  name: 'Canvas',
  align: wholeScreen,
  components: [
    use(GameScene205, {
      ...overlayParts,
      players: views.map((view) => part(PlayerUI, `PlayerUI${view}`)),
      m_pPlayingMahAtlas: openTileAtlases[ViewDirection.enDirectionSouth],
      m_pActionNode: node('ActionNode'),
      m_pImgPlayingAction: node('PlayingMahAction'),
      m_pImgTanBack: part(Sprite, 'ImageTanBack'),
      m_pImgHuTipBack: node('ImageHuTipBack'),
      m_pHuPrefab: mahHuTipNode,
      m_pAniNode: part(AnimNodeUI, 'AnimNodeUI'),
      m_pInfoNode: part(InfoNode, 'InfoNode'),
      m_pClockNode: part(ClockNode, 'ClockNode'),
      m_pMissionNode: part(MissionNode, 'MissionNode'),
      m_pToolbarLayer: part(ToolbarLayer, 'ToolbarLayer'),
      m_pGetGiftNode: views.map((view) => part(GetGiftNode, `GetGiftNode${view}`)),
      m_pEndLayer: part(EndLayer, 'EndLayer'),
      m_pBtnSpeak: part(Button, 'ButtonVoice'),
      m_pImgMatchTableHint: node('ImageMatchTableHint'),
    }),
  ],
  children: [
    audioNode,
    paintedAhead,
    { name: 'scenery', sprite: { picture: felt('mahjong') } },
    {
      name: 'watermark',
      pos: [0, 197],
      opacity: 40,
      label: {
        text: 'Torvan麻将',
        fontSize: 50,
        serif: true,
        bold: true,
        letterSpacing: 6,
        color: numeric(colour.gold300),
      },
    },
    ...corner,
    infoNode,
    ...views.map(playerUI),
    clockNode,
    diamondArrow,
    {
      name: 'ImageMatchTableHint',
      active: false,
      size: [420, 60],
      sprite: { picture: feltPlate() },
      children: [text('正在为您匹配牌友，请稍候…', 24, textOn.dark, { name: 'text' })],
    },
    bar,
    ...buttons,
    missionNode,
    { ...playedTile, name: 'PlayingMahAction' },
    winningTilesPanel,
    tanPanel(obey),
    actionNode,
    animNodeUI,
    ...views.map(gift),
    toolbarLayer,
    endLayer,
    ...tableOverlays(GameScene205.id, GAME_PLAYER),
  ],
});
