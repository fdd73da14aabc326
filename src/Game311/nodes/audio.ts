/*
 * Builds the game's audio node: the button and coin sounds come from the shared effects, the
 * others are named through `own`, and the recipes module is imported only when the loader function
 * runs.
 */
import { effect } from '../../art/sounds';
import { soundClip } from '../../engine';
import { arcadeAudio } from '../../table/widgets/sounds/arcadeAudio';
import { FishAudioUtils } from '../FishAudioUtils';

export const audioNode = arcadeAudio(
  FishAudioUtils,
  'sound/Game311',
  async () => (await import('../sounds')).recipes,
  (own) => ({
    btnClick: soundClip(effect('button')),
    dropCoins: soundClip(effect('drop_gold')),
    fireNormal: own('fireNormal'),
    fireSuper: own('fireSuper'),
    lampBegin: own('lampBegin'),
    net: own('net'),
    warming: own('warming'),
    die: [own('die1'), own('die2'), own('die3')],
  }),
);
