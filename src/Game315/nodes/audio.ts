import { addSounds, effect, music } from '../../art/sounds';
import { prefab, soundClip, use } from '../../engine';
import { AudioUtils315 } from '../AudioUtils315';
import type { recipes } from '../sounds';

const FOLDER = 'sound/Game315';
addSounds(FOLDER, async () => (await import('../sounds')).recipes);

const own = (name: keyof typeof recipes) => soundClip(`${FOLDER}/${name}`);
const tune = soundClip(music('playing'));

export const audioNode = prefab({
  name: 'AudioNode',
  components: [
    use(AudioUtils315, {
      bg_music: [tune, tune],
      clips: {
        btn: soundClip(effect('button')),
        coin: soundClip(effect('drop_gold')),
        fire1: own('fire1'),
        fire2: own('fire2'),
        fire3: own('fire3'),
        fire4: own('fire4'),
        fire5: own('fire5'),
      },
    }),
  ],
});
