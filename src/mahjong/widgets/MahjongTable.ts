import type { TableScene } from '../../table/TableScene';
import type { TableSounds } from '../../table/TableTraits';
import type { MahjongData } from '../MahjongData';
import type { MahjongHead } from './seats/MahjongHead';
import type { TileSound } from './sounds/mahjongAudio';

/** The table as the widgets of mahjong see it. */
export interface MahjongTable extends TableScene {
  readonly data: MahjongData;
  readonly sounds: TableSounds & { playMusic(name: string): void; playTile(sound: TileSound): void };
  /** By view. */
  readonly players: readonly { m_pHeadNode: MahjongHead }[];
  /** Which chairs take part in the hand. */
  readonly playing: readonly boolean[];
  /** Discards the tile from that position in the hand. */
  ActionPlayMah(tile: number, position: number): void;
  /** Called when a tile was raised or lowered while several can be chosen. */
  OnClickMah?(): void;
  ActionCommon(action: number, tile: number): void;
}
