/*
 * Builds the game's sound class from the shared landlord one. Chat is not among the moments passed
 * on, and the tests expect it to be silent.
 */
import { landlordAudio } from '../cards/landlord/table/landlordAudio';
import { Audio_Type, CARD_TYPE } from './common/GameDefineSRDDZ';

const { Audio_Card, Audio_Pass, Opt_Card } = Audio_Type;
const moments = { Audio_Card, Audio_Pass, Opt_Card };

/**
 * Card types that differ from the shared naming of clips.
 */
const exceptions = {
  [CARD_TYPE.CT_INVALID]: '',
  [CARD_TYPE.CT_THREE_TAKE_TWO]: '',
  [CARD_TYPE.CT_THREE_LINE_TAKE_ONE]: '1_10',
  [CARD_TYPE.CT_THREE_LINE_TAKE_TWO]: '',
};

export class AudioUtils extends landlordAudio('Canvas/游戏音效', { btn: 'btnClick' }, moments, exceptions) {
  static override id = 'AudioUtilsSRDDZ';
}
