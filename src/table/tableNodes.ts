import { type NodeData, node, part, to } from '../engine';
import { FriendLayer } from '../Public/friends/FriendLayer';
import { friendLayer } from '../Public/friends/FriendLayer.prefab';
import { LoadingLayer } from '../Public/overlays/LoadingLayer';
import { loadingLayer } from '../Public/overlays/LoadingLayer.prefab';
import { ToastLayer } from '../Public/overlays/ToastLayer';
import { toastLayer } from '../Public/overlays/ToastLayer.prefab';
import { Z_ORDER } from '../Public/overlays/zOrders';
import { inviteLayer } from './invite/InviteLayer.prefab';
import { LookOnLayer } from './onlookers/LookOnLayer';
import { lookOnLayer } from './onlookers/LookOnLayer.prefab';
import { drawersPaintedAhead } from './paintedAhead';
import { DialogLayer } from './popups/DialogLayer';
import { dialogLayer } from './popups/DialogLayer.prefab';
import { DissRoomLayer } from './popups/DissRoomLayer';
import { dissRoomLayer } from './popups/DissRoomLayer.prefab';
import { GameRankLayer } from './popups/GameRankLayer';
import { gameRankLayer } from './popups/GameRankLayer.prefab';
import { GameAnimationLayer } from './props/GameAnimationLayer';
import { gameAnimationLayer } from './props/GameAnimationLayer.prefab';
import { gamePropLayer } from './props/GamePropLayer.prefab';
import { ReplayLayer } from './replay/ReplayLayer';
import { replayLayer } from './replay/ReplayLayer.prefab';
import type { TableScene } from './TableScene';
import { GameChatLayer } from './talk/GameChatLayer';
import { gameChatLayer } from './talk/GameChatLayer.prefab';

/** What every scene has over its table, with the game's own panels. `scene` is the id of its component, for the buttons. */
export const tableOverlays = (scene: string, chairs: number, ...own: NodeData[]): NodeData[] => [
  drawersPaintedAhead,
  { name: 'SeatTalk', z: Z_ORDER.table },
  gameAnimationLayer,
  gameRankLayer(chairs, { click: to<TableScene>(scene, 'onClickRank') }),
  replayLayer,
  ...own,
  gameChatLayer,
  lookOnLayer,
  friendLayer({ props: gamePropLayer, invite: inviteLayer }),
  dialogLayer,
  dissRoomLayer,
  loadingLayer,
  toastLayer('table'),
];

/** Binds the panels to the scene, whose children they are. */
export const overlayParts = {
  m_pSeatTalk: node('SeatTalk'),
  m_pGameAnimationLayer: part(GameAnimationLayer, 'GameAnimationLayer'),
  m_pGameChatLayer: part(GameChatLayer, 'GameChatLayer'),
  m_pLookLayer: part(LookOnLayer, 'LookOnLayer'),
  m_pFriendLayer: part(FriendLayer, 'FriendLayer'),
  m_pGameRankLayer: part(GameRankLayer, 'GameRankLayer'),
  m_pReplayLayer: part(ReplayLayer, 'ReplayLayer'),
  m_pDialogLayer: part(DialogLayer, 'DialogLayer'),
  m_pDissRoomLayer: part(DissRoomLayer, 'DissRoomLayer'),
  m_pLoadingLayer: part(LoadingLayer, 'LoadingLayer'),
  m_pTastLayer: part(ToastLayer, 'ToastLayer'),
};
