import { mahjongAudio } from '../mahjong/widgets/sounds/mahjongAudio';

export class AudioUtils extends mahjongAudio('Canvas/AudioNode212') {
  static override id = 'AudioUtils212';
}
