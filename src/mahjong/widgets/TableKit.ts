import { g_the_game_room } from '../../base/room/class_game_room';
import type { Component, Node } from '../../engine';
import type { TipNode } from '../../LogonScene/TipScript';
import type { ToastLayer } from '../../Public/ToastLayer';
import type { MahjongData } from '../MahjongData';
import type { SeatHead } from './SeatHead';

/** What the widgets of a mahjong table call on its scene. */
export interface MahjongScene extends Component {
  /** By view. */
  readonly players: readonly { m_pHeadNode: SeatHead }[];
  readonly m_pTIpNodeComponent: TipNode;
  readonly m_pTastLayer: ToastLayer;
  readonly m_pSetLayer: { ShowLayer(show: boolean): void } | null;
  /** The tile leaves the hand, from that position in it. */
  ActionPlayMah(tile: number, position: number): void;
  /** Another tile has been chosen, or one less, while several may be. */
  OnClickMah?(): void;
  ActionCommon(action: number, tile: number): void;
  ActionTuoGuan(): void;
  LeaveGame(): void;
  OnClickHead(head: Component): void;
  OnClickSeat(head: Component): void;
  OnClickEvent(button: Component | null, command: string): void;
  on_btn_return_ok(): void;
}

/** What differs between the mahjong games, for all widgets of their tables. */
export interface TableKit<Data extends MahjongData = MahjongData> {
  /** The scene's module. */
  readonly scene: string;
  readonly data: Data;
  readonly sounds: { playMusic(name: string): void };
  /** The own tiles grow with the screen up to this size. */
  readonly largestHand: number;
  /** How large discards lie: up to twenty of them, and more. */
  readonly discardScales: readonly [few: number, many: number];
  /** Discards that leave a hand which waits for its last tile. */
  readyDiscards(): readonly number[];
  /** Whether the tile stands for any other, in games that have such tiles. */
  isWild?(tile: number): boolean;
  /** Who has declared a ready hand keeps it: only the drawn tile leaves, by itself. */
  readonly locksReadyHand?: boolean;
}

/** Friends play for points or gold by their own rules, and leave together. */
export const isFriendRoom = () => g_the_game_room.isFriendRoom;

/** The table's scene, if it stands exactly so many nodes above; the same widgets also lie in other layers. */
export function sceneAbove(node: Node, levels: number, { scene }: Pick<TableKit, 'scene'>) {
  let above: Node | null = node;
  for (let level = 0; level < levels; level++) above = above?.parent ?? null;
  return (above?.getComponent(scene) ?? null) as MahjongScene | null;
}
