/*
 * Binds the shared landlord sounds to this game's audio node, effect names and sound types.
 */
import { landlordAudio } from '../cards/landlord/table/landlordAudio';
import { Audio_Type } from './logic/GameDefine110';

const effects = { btn: 'btnClick', timer: 'clockWaming' } as const;

export class AudioUtils extends landlordAudio('Canvas/AudioNode', effects, Audio_Type) {
  static override id = 'AudioUtils110';
}
