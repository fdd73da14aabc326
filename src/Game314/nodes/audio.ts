/*
 * Sets up the sounds of the game; its own recipes are imported on demand, while the click is a
 * shared effect.
 */
import { effect } from '../../art/sounds';
import { soundClip } from '../../engine';
import { arcadeAudio } from '../../table/widgets/sounds/arcadeAudio';
import { AudioUtils314 } from '../AudioUtils314';

export const audioNode = arcadeAudio(
  AudioUtils314,
  'sound/Game314',
  async () => (await import('../sounds')).recipes,
  (own) => ({ btnClick: soundClip(effect('button')), drop: own('drop'), rotate_5s: own('rotate_5s') }),
);
