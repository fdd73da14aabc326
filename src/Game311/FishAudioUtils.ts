import { tableAudio } from '../table/widgets/sounds/tableAudio';

const effects = {
  btn: 'btnClick',
  fireNormal: 'fireNormal',
  fireSuper: 'fireSuper',
  warming: 'warming',
  coins: 'dropCoins',
  treasure: 'lampBegin',
  net: 'net',
} as const;

/** The scene's numbers for these sounds. It knows how long each of them lasts. */
const deaths = [1, 2, 3];

export class FishAudioUtils extends tableAudio<(typeof effects)[keyof typeof effects] | 'die'>(
  'Canvas/AudioNode',
  effects,
) {
  static override id = 'FishAudioUtils';

  /** Plays the sound of a large catch and returns its number. */
  static playDieMusic() {
    const place = Math.floor(Math.random() * deaths.length);
    FishAudioUtils.play('die', place);
    return deaths[place];
  }

  static stopAll() {
    FishAudioUtils.stopBgMusic();
  }
}
