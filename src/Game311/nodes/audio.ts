import { addSounds, effect, music } from '../../art/sounds';
import { prefab, soundClip, use } from '../../engine';
import { FishAudioUtils } from '../FishAudioUtils';
import type { recipes } from '../sounds';

const FOLDER = 'sound/Game311';
addSounds(FOLDER, async () => (await import('../sounds')).recipes);

const own = (name: keyof typeof recipes) => soundClip(`${FOLDER}/${name}`);
const tune = soundClip(music('playing'));

export const audioNode = prefab({
  name: 'AudioNode',
  components: [
    use(FishAudioUtils, {
      bg_music: [tune, tune],
      clips: {
        btnClick: soundClip(effect('button')),
        dropCoins: soundClip(effect('drop_gold')),
        fireNormal: own('fireNormal'),
        fireSuper: own('fireSuper'),
        warming: own('warming'),
        die: [own('die1'), own('die2'), own('die3')],
      },
    }),
  ],
});
