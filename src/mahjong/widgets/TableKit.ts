import type { Component } from '../../engine';
import type { WidgetKit, WidgetScene } from '../../table/widgets/kit';
import type { MahjongData } from '../MahjongData';
import type { MahjongHead } from './seats/MahjongHead';

/** The methods of a mahjong scene that its widgets call. */
export interface MahjongWidgetScene extends WidgetScene {
  /** By view. */
  readonly players: readonly { m_pHeadNode: MahjongHead }[];
  /** Discards the tile from that position in the hand. */
  ActionPlayMah(tile: number, position: number): void;
  /** Called when a tile was raised or lowered while several can be chosen. */
  OnClickMah?(): void;
  ActionCommon(action: number, tile: number): void;
  OnClickEvent(button: Component | null, command: string): void;
}

/** What differs between the mahjong games, for all widgets of their tables. */
export interface TableKit<Data extends MahjongData = MahjongData> extends WidgetKit {
  readonly data: Data;
  readonly sounds: WidgetKit['sounds'] & { playMusic(name: string): void };
  /** Greatest scale of the user's tiles, which grow with the screen. */
  readonly largestHand: number;
  /** The scale of discards: for up to twenty of them, and for more. */
  readonly discardScales: readonly [few: number, many: number];
  /** Discards that leave the hand waiting for its last tile. */
  readyDiscards(): readonly number[];
  /** Whether the tile stands for any other, in games that have such tiles. */
  isWild?(tile: number): boolean;
  /** Whether a declared ready hand is locked, so that only the drawn tile can be discarded. */
  readonly locksReadyHand?: boolean;
}
