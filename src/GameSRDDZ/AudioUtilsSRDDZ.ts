import { landlordAudio, playStem } from '../cards/widgets/landlordAudio';
import { Audio_Type, CARD_TYPE } from './common/GameDefineSRDDZ';

/** Plays that are called otherwise than by their number: not at all, or by another's recording. */
const exceptions: Partial<Record<CARD_TYPE, string>> = {
  [CARD_TYPE.CT_INVALID]: '',
  [CARD_TYPE.CT_THREE_TAKE_TWO]: '',
  [CARD_TYPE.CT_THREE_LINE_TAKE_ONE]: '1_10',
  [CARD_TYPE.CT_THREE_LINE_TAKE_TWO]: '',
};

export class AudioUtils extends landlordAudio('Canvas/游戏音效', { btn: 'btnClick' }) {
  static override id = 'AudioUtilsSRDDZ';

  /** From the beginning. */
  static override playMusic(): void {
    AudioUtils.playBgMusic();
  }

  /** What a player does is said in their voice. `size` is that of the play's key card. */
  static playEffect(kind: Audio_Type, option: number, gender: number, size: number, _count = 0): void {
    if (kind === Audio_Type.Audio_Card)
      AudioUtils.say(exceptions[option as CARD_TYPE] ?? playStem(option, size), gender);
    if (kind === Audio_Type.Audio_Pass) AudioUtils.say('2_0', gender);
    if (kind === Audio_Type.Opt_Card) AudioUtils.say(`3_${option + 1}`, gender);
  }
}
