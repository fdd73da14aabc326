/*
 * Builds the audio node of the table by filling the slots of `AudioUtils` with clips. The phrases
 * of this game are spread in last, so they would replace an effect of the same name.
 */
import { effect, music } from '../art/sounds';
import { prefab, soundClip, use } from '../engine';
import { phrases } from '../table/widgets/sounds/recordings';
import { AudioUtils } from './AudioUtils115';
import { KIND_ID } from './common/GameMessage115';

/**
 * Shared by `chupai` and `hitcard`, so a change is heard in both.
 */
const card = soundClip(effect('card'));
const knock = soundClip(effect('click'));

export const audioNode = prefab({
  name: 'AudioNode',
  components: [
    use(AudioUtils, {
      // The same music between hands and during a hand.
      bg_music: Array(2).fill(soundClip(music('playing'))),
      clips: {
        btn: soundClip(effect('button')),
        timer: soundClip(effect('second')),
        click: knock,
        alert: soundClip(effect('claim')),
        enter: knock,
        chupai: card,
        yapai: soundClip(effect('cards')),
        guopai: knock,
        win: soundClip(effect('win')),
        lose: soundClip(effect('loss')),
        hitcard: card,
        ...phrases(KIND_ID),
      },
    }),
  ],
});
