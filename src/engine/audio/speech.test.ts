/*
 * Checks which voice and pitch are chosen and when nothing is said, with recorders in place of the
 * browser's speech globals. Each test calls `listen` before `say`, because that installs the
 * recorders, and reads the returned list afterwards, since it fills as speech is asked for.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { sounds } from './Sounds';
import { say } from './speech';

const voice = (name: string, lang: string, localService = true) => ({ name, lang, localService });
const english = voice('Google US English', 'en-US', false);
const devices = {
  windows: [english, voice('Microsoft Huihui', 'zh-CN'), voice('Microsoft Kangkang', 'zh-CN')],
  phone: [voice('Mei-Jia', 'zh-TW'), voice('Ting-Ting', 'zh_CN')],
  nameless: [voice('Google 普通话', 'cmn-Hans-CN', false), voice('Chinese (China)', 'cmn-CN'), english],
  foreign: [english],
  notYet: [],
};

/** Stands in for the browser's voice, and writes down what it says. */
function listen(voices: ReturnType<typeof voice>[]) {
  const said: string[] = [];
  const speechSynthesis = {
    speaking: false,
    pending: false,
    getVoices: () => voices,
    speak(one: { text: string; voice: { name: string } | null; lang: string; pitch: number }) {
      // Stays true until `cancel`, as no utterance here ends by itself; so a second text finds
      // something to cut.
      this.speaking = true;
      said.push(`${one.text}: ${one.voice?.name ?? 'any'} ${one.lang} ${one.pitch}`);
    },
    cancel() {
      this.speaking = false;
      said.push('cut');
    },
  };
  vi.stubGlobal('speechSynthesis', speechSynthesis);
  vi.stubGlobal(
    'SpeechSynthesisUtterance',
    class {
      constructor(readonly text: string) {}
    },
  );
  return said;
}

afterEach(() => vi.unstubAllGlobals());

// On the phone zh-TW does not fit zh-CN, which leaves Ting-Ting for both speakers; her name counts
// as a woman's, so the man gets pitch 0.7. Among the nameless, both Chinese voices fit, and the
// local one wins by 3 to 2.
test.each([
  ['windows', 'man', 'Microsoft Kangkang zh-CN 1'],
  ['windows', 'woman', 'Microsoft Huihui zh-CN 1'],
  ['phone', 'woman', 'Ting-Ting zh_CN 1'],
  ['phone', 'man', 'Ting-Ting zh_CN 0.7'],
  ['nameless', 'man', 'Chinese (China) cmn-CN 0.7'],
  ['nameless', 'woman', 'Chinese (China) cmn-CN 1.2'],
  ['notYet', 'man', 'any zh-CN 0.7'],
] as const)('on %s a %s speaks as %s', (device, speaker, expected) => {
  const said = listen(devices[device]);
  say('碰', speaker);
  expect(said).toEqual([`碰: ${expected}`]);
});

test('Chinese is not read with a foreign voice', () => {
  const said = listen(devices.foreign);
  say('碰', 'man');
  expect(said).toEqual([]);
});

test('the latest call cuts off the one before it', () => {
  const said = listen(devices.windows);
  say('碰', 'man');
  say('胡了', 'woman');
  expect(said.map((one) => one.split(':')[0])).toEqual(['碰', 'cut', '胡了']);
});

test('while the game is silent nothing is said, and nothing of it later', () => {
  const said = listen(devices.windows);
  say('东风', 'man');
  sounds.pauseAll();
  for (const tile of ['南风', '西风']) say(tile, 'woman');
  sounds.resumeAll();
  // No second 'cut' precedes this text, because pausing has already cancelled the first.
  say('北风', 'man');
  expect(said.map((one) => one.split(':')[0])).toEqual(['东风', 'cut', '北风']);
});
