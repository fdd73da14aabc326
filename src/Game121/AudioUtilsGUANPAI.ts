import { tableAudio } from '../table/widgets/sounds/tableAudio';
import { Audio_Type, CardTypeEnum } from './logic/GameDefineGUANPAI';

const effects = {
  btn: 'btnClick',
  win: 'sound_win',
  lose: 'sound_lose',
  enter: 'sound_enter',
} as const;

const {
  CT_121_SINGLE,
  CT_121_DOUBLE,
  CT_121_SAN_DAI_ER,
  CT_121_SHUN_ZI,
  CT_121_FEIJI,
  CT_121_LIAN_DUI,
  CT_121__0_BOMB,
  CT_121_FOUR_BOMB,
  CT_121_THREE_2_BOMB,
} = CardTypeEnum;

const MAN = 1;
/** Slots of words that don't name a card, in the man's voice. */
const calls: Partial<Record<CardTypeEnum, string>> = {
  [CT_121_SHUN_ZI]: 'Shunzi',
  [CT_121_FEIJI]: 'feiji',
  [CT_121_LIAN_DUI]: 'liandui',
  [CT_121__0_BOMB]: 'boom',
};
const bombs: Partial<Record<CardTypeEnum, string>> = {
  [CT_121_FOUR_BOMB]: 'sound_bomb',
  [CT_121_THREE_2_BOMB]: 'sound_bigbomb',
};

const TableAudio = tableAudio<string>('Canvas/AudioUtilsNode', effects);

/** The sounds of the table. All words exist in two voices. */
export class AudioUtils extends TableAudio {
  static override id = 'AudioUtilsGUANPAI';

  /** Plays a sound by its name. Without one it starts the table's music, also in silence. */
  static override playMusic(name?: string) {
    if (name !== undefined) return TableAudio.playMusic(name);
    AudioUtils.playBgMusic();
    const { audioUtils } = AudioUtils;
    if (audioUtils && !audioUtils.bg_audio_id) audioUtils.bg_audio_id = audioUtils.bg_music[0].play(0, true);
  }

  static playWinOrLose(isWon: boolean) {
    AudioUtils.playEffect(Audio_Type.Audio_WinLose, Number(isWon), 0, 0);
  }

  /** Plays a sound. `weight` is that of the card by which the play is compared. */
  static playEffect(kind: Audio_Type, value: number, gender: number, weight: number) {
    const isMan = gender === MAN;
    const spoken = (call?: string) => call && (isMan ? call : `woman_${call}`);
    const slots: Partial<Record<Audio_Type, string>> = {
      [Audio_Type.Audio_Card]:
        bombs[value as CardTypeEnum] ?? sized(value, weight, isMan) ?? spoken(calls[value as CardTypeEnum]),
      [Audio_Type.Audio_Pass]: spoken(`pass${value}`),
      [Audio_Type.Audio_LeftWarn]: spoken(`left_${value}`),
      [Audio_Type.Audio_WinLose]: value > 0 ? 'sound_win' : 'sound_lose',
      [Audio_Type.Audio_enter]: 'sound_enter',
    };
    const slot = slots[kind];
    if (slot) AudioUtils.play(slot);
  }
}

/** The slot of a single card, pair or triple, which are named by their weight. */
function sized(type: CardTypeEnum, weight: number, isMan: boolean) {
  if (type === CT_121_SINGLE || type === CT_121_DOUBLE) return `ac_1_${type}_${weight}_${Number(isMan)}`;
  return type === CT_121_SAN_DAI_ER ? `ac_${String(weight).repeat(3)}_${Number(isMan)}` : undefined;
}
