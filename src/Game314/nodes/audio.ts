import { addSounds, effect, music } from '../../art/sounds';
import { prefab, soundClip, use } from '../../engine';
import { AudioUtils314 } from '../AudioUtils314';

const FOLDER = 'sound/Game314';
addSounds(FOLDER, async () => (await import('../sounds')).recipes);

export const audioNode = prefab({
  name: 'AudioNode',
  components: [
    use(AudioUtils314, {
      bg_music: [soundClip(music('playing'))],
      clips: {
        btnClick: soundClip(effect('button')),
        drop: soundClip(`${FOLDER}/drop`),
        rotate_5s: soundClip(`${FOLDER}/rotate_5s`),
      },
    }),
  ],
});
