import type { Component } from '../../engine';
import type { WidgetKit, WidgetScene } from '../../table/widgets/kit';
import type { MahjongData } from '../MahjongData';
import type { MahjongHead } from './MahjongHead';

/** What the widgets of a mahjong table call on its scene. */
export interface MahjongScene extends WidgetScene {
  /** By view. */
  readonly players: readonly { m_pHeadNode: MahjongHead }[];
  /** The tile leaves the hand, from that position in it. */
  ActionPlayMah(tile: number, position: number): void;
  /** Another tile has been chosen, or one less, while several may be. */
  OnClickMah?(): void;
  ActionCommon(action: number, tile: number): void;
  OnClickEvent(button: Component | null, command: string): void;
}

/** What differs between the mahjong games, for all widgets of their tables. */
export interface TableKit<Data extends MahjongData = MahjongData> extends WidgetKit {
  readonly data: Data;
  readonly sounds: WidgetKit['sounds'] & { playMusic(name: string): void };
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
