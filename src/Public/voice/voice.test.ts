/*
 * Presses the speak button with pretended fingers and follows a clip from the microphone to the
 * storage and back to the scene as an announcement. The browser's microphone, the gate and the
 * storage are replaced before each test, while `Record` and its layer are the real ones. The
 * replacements and the announcements write into the same list `told`, so one comparison proves
 * both what happened and in which order. `Record` keeps its knowledge of the microphone's
 * permission from test to test, so the order of the tests matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { JavaNativeCallBack } from '../../android/JavaNativeCallBack';
import {
  g_the_global_data,
  MSG_CANCEL_AUDIO_RECORD,
  MSG_FINISH_AUDIO_RECORD,
  MSG_START_AUDIO_RECORD,
} from '../../base/class_global_data';
import { Concerns, type SceneConcern } from '../../base/frame/Concern';
import { gate } from '../../base/gate/gate';
import { Button, stage as page } from '../../engine';
import { testStage } from '../../engine/testing';
import { app } from '../../platform/app';
import { clipPlayer } from '../../platform/clipPlayer';
import { hosts } from '../../platform/hosts';
import { microphone, type SoundBlock } from '../../platform/microphone';
import { pretend } from '../../platform/testing';
import { tipNode } from '../overlays/TipScript.prefab';
import { toastLayer } from '../overlays/ToastLayer.prefab';
import { placeMessageBox } from '../speech';
import { RECORDERRORMESSAGE, RECORDINFOMESSAGE, Record } from './Record';
import { RecordLayer } from './RecordLayer';
import { recordLayer } from './RecordLayer.prefab';
import { wavFile } from './wavFile';

/**
 * The right side is the left one negated, so a file that swaps or repeats a side fails the
 * comparison.
 */
const block = (...samples: number[]): SoundBlock => [
  Float32Array.from(samples),
  Float32Array.from(samples, (sample) => -sample),
];

test('a recording is a WAV file of 44100 samples a second, whatever the browser heard', () => {
  const file = wavFile([block(1, -1), block(0.5, -0.5)]);
  // Left and right alternate: 1 and -1 make the first frame. 0.5 * 32767 is 16383.5, and the
  // fraction is dropped towards zero, on the negative side too.
  const samples = [32767, -32767, -32767, 32767, 16383, -16383, -16383, 16383];
  expect(Array.from(new Int16Array(file, 44))).toEqual(samples);
  const silence: SoundBlock = [new Float32Array(4096), new Float32Array(4096)];
  // 11 blocks of 4096 frames at 4 bytes are 180224 bytes, and 180268 with the header. The size
  // noted at offset 4 leaves out the first 8 bytes.
  const long = new DataView(wavFile(Array(11).fill(silence)));
  expect([long.byteLength, long.getUint32(4, true), long.getUint32(24, true)]).toEqual([
    180268, 180260, 44100,
  ]);
  // Three samples at half the rate become six, read at the places 0, 0.5, 1, 1.5, 2 and 2.5. The
  // last has no right neighbour and repeats the 1. The filter keeps the left side.
  const slow = wavFile([block(0, 0.5, 1)], 22050);
  expect(Array.from(new Int16Array(slow, 44)).filter((_, i) => i % 2 === 0)).toEqual([
    0, 8191, 16383, 24575, 32767, 32767,
  ]);
});

/**
 * Stands for the scene. The same object must be given to `startRecord`, `leave` and `Concerns`,
 * since a recording belongs to the one that began it.
 */
const src = {};
let stage: ReturnType<typeof testStage>;
/** What the browser's microphone does. */
let open: () => Promise<MediaStream>;
/**
 * Set when listening begins, so a test can call it only after a recording has started.
 */
let lose: () => void;
let told: unknown[];
let uploads: [address: string, bytes: number][];

beforeEach(() => {
  stage = testStage();
  pretend('browser');
  told = [];
  uploads = [];
  Object.assign(g_the_global_data._the_user_data, { _int_user_id: 7, _int_pay: 1 });
  Object.assign(g_the_global_data, {
    _str_file_url: 'https://voices/',
    _str_voice_server_path: 'VOICE/205/',
  });
  // The spy below calls whatever `open` holds at that moment, so a test can replace the variable
  // after this setup.
  open = async () => ({}) as MediaStream;
  vi.spyOn(microphone, 'exists').mockReturnValue(true);
  vi.spyOn(microphone, 'open').mockImplementation(() => open());
  vi.spyOn(microphone, 'close').mockImplementation(() => void told.push('closed'));
  // Delivers one block of two frames at once, so each clip has 44 + 2 * 4 = 52 bytes however long
  // the button is held.
  vi.spyOn(microphone, 'listen').mockImplementation((_stream, listener) => {
    listener.hear(block(0, 0));
    ({ lose } = listener);
    return { rate: 44100, end: () => void told.push('closed') };
  });
  vi.spyOn(app, 'pauseSounds').mockImplementation(() => void told.push('silence'));
  vi.spyOn(app, 'resumeSounds').mockImplementation(() => void told.push('sound'));
  // A test chooses the storage's status through the address itself: `status=507` in it answers
  // 507, and an address without it answers 200.
  vi.spyOn(hosts, 'request').mockImplementation(async (address, question) => {
    uploads.push([address, (question!.body as ArrayBuffer).byteLength]);
    return { status: Number(address.match(/status=(\d+)/)?.[1] ?? 200), text: '' };
  });
  // The token is an http address on purpose; the upload is later expected at https.
  answer('http://store/7.mp3');

  const button = stage.show({ name: 'speak', size: [80, 80], button: {} }).getComponent(Button)!;
  placeMessageBox(page.world, tipNode);
  stage.show(toastLayer('table'));
  stage.show(recordLayer).getComponent(RecordLayer)!.serve(button);
  concerns.listen();
});
afterEach(() => {
  concerns.stopListening();
  vi.restoreAllMocks();
});

/** Handles the announcements as a scene with a speak button does. */
const speaker: SceneConcern = {
  hears: {
    [MSG_START_AUDIO_RECORD]: () => Record.startRecord(src),
    [MSG_FINISH_AUDIO_RECORD]: () => Record.stopRecord(),
    [MSG_CANCEL_AUDIO_RECORD]: () => Record.cancelRecord(),
    // The name of a clip carries the time of its recording, which changes from run to run:
    // `7_1700000000.mp3` is noted as `7_time.mp3`.
    [RECORDINFOMESSAGE]: ({ url, sec }) => told.push(url.replace(/_\d+/, '_time'), sec),
    [RECORDERRORMESSAGE]: ({ message }) => told.push(message),
  },
};
const concerns = new Concerns(src, speaker);

/** Answers as the gate that gives out addresses for clips. */
function answer(token: string) {
  // The reply is read before `sendWeb` returns, so no test has to wait for the gate.
  const result = JSON.stringify({ rescode: 0, resmsg: '', resdata: { token } });
  vi.spyOn(gate.channel, 'sendWeb').mockImplementation((_url, _target, read, _type, tag = '') =>
    read(null, { flag: 0, result, tag }),
  );
}

/** Holds the button for some seconds and moves the finger up. */
async function hold(seconds: number, up = 0) {
  const { x, y } = page.find('speak')!.toWorld();
  page.input.rest();
  page.input.down(1, x, y);
  // The microphone opens by a promise. Without this wait the seconds would pass before the
  // recording has begun.
  await settled();
  stage.run(seconds);
  if (up) page.input.move(1, x, y + up);
  page.input.up(1, x, y + up);
  await settled();
}

/** Lets all pending answers arrive. */
const settled = () => new Promise((done) => setImmediate(done));
const boxes = () => ['Image_speaking', 'Image_speakwarn'].map((name) => page.find(`RecordLayer/${name}`)!);
const refused = '已拒绝麦克风请求，如果在手机设置中已允许Safari使用麦克风，请退出后重新打开再使用语音功能';

// These come first, because the page remembers that the user agreed.
test.each([
  ['the question was new', []],
  ['the player had agreed before, and believes they were heard', ['录音数据异常，请重新录音']],
])('a microphone that comes after the button was let go hears nothing: %s', async (_, said) => {
  // `grant` is replaced when the microphone is asked for, so the test decides when the permission
  // comes: here after the finger has gone. The stream is then closed without `silence` in the
  // list, as no recording began. The second row needs the first to have run, for the agreement it
  // speaks of was given there.
  let grant = (_: MediaStream) => {};
  open = () => new Promise((done) => (grant = done));
  await hold(2);
  grant({} as MediaStream);
  await settled();
  expect([told, uploads]).toEqual([[...said, 'closed'], []]);
});

test('what is said while the button is held lies where others can hear it; the game is silent meanwhile', async () => {
  await hold(1.5);
  // 52 bytes are the header and the two frames of the pretended microphone.
  expect(uploads).toEqual([['https://store/7.mp3', 52]]);
  expect(told).toEqual([
    'silence',
    'closed',
    'sound',
    'https://voices/VOICE/205/7_time.mp3',
    expect.any(Number),
  ]);
  expect(page.find('RecordLayer')!.active).toBe(false);
});

test('a second finger on the button means nothing', async () => {
  const { x, y } = page.find('speak')!.toWorld();
  page.input.down(1, x, y);
  await settled();
  stage.run(2);
  page.input.down(2, x, y);
  page.input.up(2, x, y);
  // The second finger has come and gone, but the recording goes on until the first one is lifted.
  expect(boxes()[0].activeInHierarchy).toBe(true);
  page.input.up(1, x, y);
  await settled();
  expect(uploads).toHaveLength(1);
});

test.each([
  ['too short', 0.5, 0],
  ['taken back', 3, 61],
])('nothing is sent that was %s', async (_, seconds, up) => {
  // Both cases pass through the whole recording, so sound must come back although nothing is
  // uploaded or said.
  await hold(seconds, up);
  expect([told, uploads]).toEqual([['silence', 'closed', 'sound'], []]);
});

test('after 20 seconds, of which the last ones can be seen, it is sent by itself', async () => {
  const { x, y } = page.find('speak')!.toWorld();
  page.input.down(1, x, y);
  await settled();
  // At 14.9 seconds the time is still hidden. At 15.1 seconds 4.9 are left, shown as 5.
  stage.run(14.9);
  const time = page.find('RecordLayer/Image_speaking/Text_time')!;
  expect(time.active).toBe(false);
  stage.run(0.2);
  expect([time.active, stage.text(time.path)]).toEqual([true, '5']);
  // Now 20.1 seconds have passed, and the clip goes out while the finger is still down.
  stage.run(5);
  await settled();
  page.input.up(1, x, y);
  expect(uploads).toHaveLength(1);
});

test.each([
  [201, 'https://voices/VOICE/205/7_time.mp3'],
  [204, 'https://voices/VOICE/205/7_time.mp3'],
  // The speaker must not believe that they were heard.
  [304, '上传录音异常(304)'],
  [507, '上传录音异常(507)'],
])('the storage answers %i: %s', async (status, said) => {
  answer(`/7.mp3?status=${status}`);
  await hold(1.5);
  // The seconds follow the address in the list as a number, so only the texts are compared.
  expect(told.filter((one) => typeof one === 'string').at(-1)).toBe(said);
});

test.each<[string, () => void, unknown[]]>([
  ['the microphone is unplugged', () => lose(), ['录音失败']],
  ['the scene goes', () => Record.leave(src), []],
])('when %s, the recording ends and sound comes back', async (_, happen, said) => {
  const { x, y } = page.find('speak')!.toWorld();
  page.input.down(1, x, y);
  await settled();
  stage.run(2);
  happen();
  // The finger is lifted after the recording has already ended; this must neither send a clip nor
  // add a message.
  page.input.up(1, x, y);
  await settled();
  expect([told, uploads]).toEqual([['silence', 'closed', 'sound', ...said], []]);
});

test('a player who leaves while a clip is being stored reads that it was not sent', async () => {
  const scene = stage.show({ name: 'scene', button: {} }).getComponent(Button)!;
  Record.startRecord(scene);
  await settled();
  const stored = Record.stopRecord();
  // The scene goes between the end of the recording and the answer of the storage. The upload
  // still completes, but no address is announced, and the toast tells the player instead.
  scene.node.destroy();
  await stored;
  expect(uploads).toHaveLength(1);
  expect(told).toEqual(['silence', 'closed', 'sound']);
  expect(stage.text('ToastLayer')).toBe('您已离开，刚才的语音没有发出');
});

// A clip needs both a web scheme and the name of a clip: the third and fourth address lack the
// first, the fifth lacks the second.
test.each([
  ['https://voices/VOICE/205/7_1.mp3', true],
  ['http://voices/VOICE/205/7_1.mp3', true],
  ['javascript:alert(1)//7_1.mp3', false],
  ['file:///7_1.mp3', false],
  ['https://voices/page.html', false],
  ['', false],
])('clip at "%s" is played: %s', (url, isPlayed) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const play = vi.spyOn(clipPlayer, 'play').mockResolvedValue(true);
  Record.playRecordByUrl(url);
  expect(play).toHaveBeenCalledTimes(Number(isPlayed));
});

test('an app records and uploads by itself, and says under which name', async () => {
  const { methods } = pretend('android');
  const hear = JavaNativeCallBack;
  const names = [0, 1].map((second) => {
    // The name is made of the user's id and the time in seconds, so the clock moves one second to
    // give the two clips different names.
    vi.setSystemTime(1_700_000_000_000 + 1000 * second);
    Record.startRecord(src);
    Record.stopRecord();
    return `7_${1_700_000_000 + second}.mp3`;
  });
  // Both clips are under way at the same time. Each answer must find its own clip by the name,
  // although the app has one callback for them all.
  for (const name of names) hear.nativeRecordCallBack(name, 'ok');
  await settled();
  for (const name of names) hear.nativeUploadCallBack(name, '0');
  await settled();
  const url = 'https://voices/VOICE/205/7_time.mp3';
  expect(told).toEqual([...['silence', 'sound', 'silence', 'sound'], url, 0, url, 0]);
  expect(methods()).toEqual([
    ...['startRecordVoice', 'stopRecordVoice', 'startRecordVoice', 'stopRecordVoice'],
    ...['uploadFile', 'uploadFile'],
  ]);
  // The clock still stands at the second recording, so this clip gets `names[1]` again. An answer
  // other than `ok` counts as a failure.
  Record.startRecord(src);
  Record.stopRecord();
  hear.nativeRecordCallBack(names[1], 'busy');
  await settled();
  expect(told.at(-1)).toBe('录音失败');
  vi.useRealTimers();
});

test.each([
  ['a file', '/tmp/7.caf', 'https://voices/VOICE/205/7_time.mp3'],
  ['a file that is not there', '/tmp/none.caf', '录音失败'],
  ['nothing', null, '录音失败'],
])('iOS has recorded %s', async (_, path, said) => {
  const host = pretend('ios', { stopRecord: () => path });
  // Only this path exists for the pretended host, so the second row names a missing file and the
  // third gets no path.
  host.files.set('/tmp/7.caf', Uint8Array.of(1, 2, 3));
  vi.spyOn(hosts, 'request').mockResolvedValue({ status: 200, text: '' });
  Record.startRecord(src);
  await Record.stopRecord();
  expect(host.methods()).toEqual(['startRecord', 'stopRecord']);
  expect(told.filter((one) => typeof one === 'string').at(-1)).toBe(said);
});

test.each([
  ['the recording', () => {}, '录音失败'],
  [
    'the upload',
    () => JavaNativeCallBack.nativeRecordCallBack('7_1700000000.mp3', 'ok'),
    '上传录音超时，请重新录音',
  ],
])('the speaker reads it when an app says nothing of %s', async (_, hear, said) => {
  pretend('android');
  // `setImmediate` stays real, or `settled` would never return. The fixed time makes the clip's
  // name `7_1700000000.mp3`, which the second row answers with.
  vi.useFakeTimers({ now: 1_700_000_000_000, toFake: ['setTimeout', 'Date'] });
  Record.startRecord(src);
  Record.stopRecord();
  hear();
  await settled();
  // Long enough for both limits: 10 seconds for the recording and 60 for the upload.
  vi.advanceTimersByTime(60_000);
  await settled();
  vi.useRealTimers();
  expect(told.at(-1)).toBe(said);
});

test.each([
  ['Linux; Android 14', true, '请在Ios系统中打开'],
  ['iPhone; CPU iPhone OS 10_3 like Mac OS X', true, '您当前的Ios系统版本为：10.3, 请升级至最新版本'],
  ['iPhone; CPU iPhone OS 18_1 like Mac OS X', false, '网页未使用https，无法使用语音功能'],
])('without a microphone the player reads why: %s, safe page %s', async (userAgent, isSafe, reason) => {
  vi.mocked(microphone.exists).mockReturnValue(false);
  vi.stubGlobal('navigator', { userAgent });
  vi.stubGlobal('isSecureContext', isSafe);
  const alert = vi.fn();
  vi.stubGlobal('alert', alert);
  await hold(2);
  expect(alert.mock.calls).toEqual([[reason]]);
  // `restoreAllMocks` does not undo stubbed globals, so they are put back here.
  vi.unstubAllGlobals();
});

// These come last, because the page remembers that the user refused.
test('a refused microphone is told at once and at each press, and asked for only once', async () => {
  open = async () => {
    // The error with which a browser reports that the user denied the microphone.
    throw new DOMException('', 'NotAllowedError');
  };
  await hold(2);
  await hold(2);
  expect(told).toEqual([refused, refused]);
  expect(microphone.open).toHaveBeenCalledTimes(1);
  expect(boxes().map(({ activeInHierarchy }) => activeInHierarchy)).toEqual([false, false]);
});
