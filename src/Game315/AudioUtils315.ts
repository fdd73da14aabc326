/*
 * Binds the sound names of this game to the shared table audio, with the keys of effects as the
 * permitted names.
 */
import { tableAudio } from '../table/widgets/sounds/tableAudio';

const effects = {
  btn: 'btn',
  coin: 'coin',
  fire1: 'fire1',
  fire2: 'fire2',
  fire3: 'fire3',
  fire4: 'fire4',
  fire5: 'fire5',
} as const;

export class AudioUtils315 extends tableAudio<keyof typeof effects>('Canvas/AudioNode', effects) {
  static override id = 'AudioUtils315';

  static stopAll() {
    AudioUtils315.stopBgMusic();
  }
}
