/*
 * Builds the game's audio node from shared button and coin effects and five clips of its own,
 * whose recipes are loaded by a dynamic import.
 */
import { effect } from '../../art/sounds';
import { soundClip } from '../../engine';
import { arcadeAudio } from '../../table/widgets/sounds/arcadeAudio';
import { AudioUtils315 } from '../AudioUtils315';

export const audioNode = arcadeAudio(
  AudioUtils315,
  'sound/Game315',
  async () => (await import('../sounds')).recipes,
  (own) => ({
    btn: soundClip(effect('button')),
    coin: soundClip(effect('drop_gold')),
    fire1: own('fire1'),
    fire2: own('fire2'),
    fire3: own('fire3'),
    fire4: own('fire4'),
    fire5: own('fire5'),
  }),
);
