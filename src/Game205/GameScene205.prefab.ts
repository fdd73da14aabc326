/*
 * Describes the table scene as data: a root node with the scene component, and below it the nodes
 * that the component works with. Fields are tied to nodes by name, so renaming a node means
 * changing the matching `part` or `node` entry as well. Seats and gift nodes are made once per
 * view and looked up by the same number, which keeps both lists in step. Sounds, pictures and
 * overlays come from shared builders that receive this game's own parts.
 */
import { toolButton } from '../art';
import { openTileAtlases } from '../art/tiles/atlas';
import { Button, type NodeData, node, part, prefab, Sprite, to, use } from '../engine';
import { ViewDirection } from '../mahjong/views';
import { giftPlace } from '../mahjong/widgets/felt/buttonPlaces';
import { mahjongFelt } from '../mahjong/widgets/felt/mahjongFelt';
import { winningTilesPanel } from '../mahjong/widgets/felt/tableNodes';
import { playedTile } from '../mahjong/widgets/hands/tileArea';
import { wholeScreen } from '../Public/popupNodes';
import { overlayParts, tableOverlays } from '../table/tableNodes';
import { giftNode } from '../table/widgets/gifts/giftNode';
import { actionNode, tanPanel } from './ActionNode.prefab';
import { audioNode } from './AudioUtils.prefab';
import { GAME_PLAYER } from './common/sizes';
import { EndLayer } from './EndLayer';
import { GameScene205 } from './GameScene205';
import {
  animNodeUI,
  clockNode,
  endLayer,
  infoNode,
  mahHuTipNode,
  missionNode,
  playerUI,
  toolbarLayer,
} from './nodes';
import { paintedAhead } from './paintedAhead';
import { AnimNodeUI, ClockNode, GetGiftNode, InfoNode, MissionNode, PlayerUI, ToolbarLayer } from './widgets';

/**
 * One number for each side of the screen, not for each chair: three players sit at four views, so
 * one view has no player. The number becomes part of node names such as `GetGiftNode2`, and the
 * south view gets its own place for gifts.
 */
const views = [0, 1, 2, 3];
/**
 * Sends a button's command text to the one handler of the scene. The text itself selects what
 * happens, so it has to match what OnClickEvent expects.
 */
const obey = (command: string) => to(GameScene205, 'OnClickEvent', command);

/** The user's gifts appear over their picture: before the hand they would cover what it can win on. */
const atOwnHead: NodeData = { align: { left: 64, bottom: 211 }, scale: 0.85 };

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
    ...mahjongFelt({
      maker: 'Torvan麻将',
      info: infoNode,
      seats: views.map(playerUI),
      clock: clockNode,
      click: obey,
    }),
    toolButton('gift-fill', 'felt', { name: 'ButtonMission', ...giftPlace, click: obey('礼券') }),
    animNodeUI,
    missionNode,
    { ...playedTile, name: 'PlayingMahAction' },
    winningTilesPanel,
    tanPanel(obey),
    actionNode,
    ...views.map((view) => ({
      ...giftNode(GetGiftNode, `GetGiftNode${view}`),
      ...(view === ViewDirection.enDirectionSouth && atOwnHead),
    })),
    toolbarLayer,
    ...tableOverlays(GameScene205.id, GAME_PLAYER, endLayer),
  ],
});
