import { heard } from './heard';
import { output } from './output';

export type Speaker = 'man' | 'woman';

/** Browsers do not say who speaks; these are the names that they give to Chinese voices. */
const names: Record<Speaker, RegExp> = {
  man: /\bmale|男|kangkang|yun(xi|yang|jian|ze|hao|feng|xia|ye|jhe)|zhiwei|danny|wanlung|li-?mu|binbin|\bhan\b/i,
  woman:
    /female|女|huihui|yaoyao|xiao|hsiao|hanhan|yating|hiu|tracy|ting-?ting|yu-?shu|mei-?jia|sin-?ji|lili/i,
};
/** The pitch of each speaker, which tells them apart where the browser has one voice for both. */
const pitches: Record<Speaker, number> = { man: 0.7, woman: 1.2 };

/** The present utterance. Chrome collects one without a reference, and it ends in the middle of a word. */
let spoken: SpeechSynthesisUtterance;

/**
 * Says a text with the browser's voice. Cuts off the text before it, and does not wait for its own end. While sounds
 * are paused, it is left out.
 */
export function say(text: string, speaker: Speaker, volume = 1, language = 'zh-CN') {
  heard.emit('speech', text, speaker, volume);
  const { speechSynthesis } = globalThis;
  if (!speechSynthesis || !text || output.isPaused) return;
  // The list of voices may come late, and change.
  const voices = speechSynthesis.getVoices();
  const voice = chooseVoice(voices, speaker, language);
  if (!voice && voices.length) return;
  hush();
  spoken = new SpeechSynthesisUtterance(text);
  spoken.voice = voice ?? null;
  spoken.lang = voice?.lang ?? language;
  spoken.volume = volume;
  spoken.pitch = voice && names[speaker].test(voice.name) ? 1 : pitches[speaker];
  speechSynthesis.speak(spoken);
}

export function hush() {
  const { speechSynthesis } = globalThis;
  if (speechSynthesis?.speaking || speechSynthesis?.pending) speechSynthesis.cancel();
}

/** Speaks an empty text. Phones allow speech later only after a first one from within a click. */
export function allowSpeech() {
  globalThis.speechSynthesis?.speak(new SpeechSynthesisUtterance(''));
}

/** The best voice for a language: of the speaker's sex, or at least not of the other, and on the device. */
function chooseVoice<V extends Pick<SpeechSynthesisVoice, 'name' | 'lang' | 'localService'>>(
  voices: readonly V[],
  speaker: Speaker,
  language: string,
): V | undefined {
  const other = speaker === 'man' ? 'woman' : 'man';
  const worth = ({ name, localService }: V) =>
    (names[speaker].test(name) ? 4 : names[other].test(name) ? 0 : 2) + (localService ? 1 : 0);
  const fitting = voices.filter(({ lang }) => tagOf(lang) === tagOf(language));
  return fitting.sort((a, b) => worth(b) - worth(a))[0];
}

/** `zh_CN` and `cmn-CN` are `zh-CN` too; some add the script. */
const tagOf = (language: string) =>
  language
    .toLowerCase()
    .replaceAll('_', '-')
    .replace(/^cmn\b/, 'zh')
    .replace(/-han[st]\b/, '');
