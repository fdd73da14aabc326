/*
 * Ties the shared Mahjong audio to this game's node.
 */
import { mahjongAudio } from '../mahjong/widgets/sounds/mahjongAudio';

export class AudioUtils extends mahjongAudio('Canvas/AudioNode212', {
  effects: { take_first: 'take_first' },
}) {
  static override id = 'AudioUtils212';
}
