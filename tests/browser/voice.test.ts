/*
 * Sends a voice message from Ann to Ben through real pages, then checks that Ben, who was granted
 * no microphone, reads a refusal. The audio API is wrapped on Ann's page to learn when sound
 * arrives, and the context it leaves in `window.heardIn` later shows that recording has stopped.
 * Both halves share `hold`, which keeps the button down until the promise it is given settles.
 */
import { test } from 'vitest';
import type { Player } from './driver';
import { joinRoom, openRules, serverOfItsOwn, signedIn } from './visits';

declare global {
  interface Window {
    /** Where the page has heard the microphone last. */
    heardIn?: BaseAudioContext;
  }
}

const speak = 'Canvas/ButtonVoice';
const chat = 'Canvas/GameChatLayer';

/**
 * Holds the speak button for two seconds of the game, and until `happens` is done, since microphones work in
 * real time.
 */
async function hold(player: Player, happens: Promise<unknown>) {
  const { x, y } = await player.until(
    'the speak button',
    (path) => window.engineHook.placeToTouch(path),
    speak,
  );
  const { mouse } = player.page;
  await mouse.move(x, y);
  await mouse.down();
  for (let i = 0; i < 4; i++) await player.pass();
  await happens;
  await mouse.up();
}

/** Runs on the page, and ends when the microphone has delivered sound. */
const hearsSomething = () =>
  new Promise<void>((done) => {
    // The original method is kept and called with the same context and sizes, so the game records
    // as usual while the added listener resolves on the first block of sound.
    const { createScriptProcessor: make } = AudioContext.prototype;
    AudioContext.prototype.createScriptProcessor = function (...sizes) {
      window.heardIn = this;
      const ear = make.apply(this, sizes);
      ear.addEventListener('audioprocess', () => done());
      return ear;
    };
  });

const isRefused = () => window.engineHook.texts().some((text) => text.includes('已拒绝麦克风请求'));

test('a voice message reaches the other player; a player without access to the microphone is told so', async () => {
  const server = await serverOfItsOwn();
  const [ann, ben] = await Promise.all([signedIn(server, 'test01'), signedIn(server, 'test02')]);
  for (const { page } of [ann, ben]) {
    // Sends voice requests to this test's server. The pattern replaces the first colon followed by
    // digits, which is the port; the colon after the scheme has no digit behind it.
    await page.route('**/VOICE/**', (route) =>
      route.continue({ url: route.request().url().replace(/:\d+/, `:${server.port}`) }),
    );
  }
  await openRules(ann);
  await ann.press('创建房间');
  await ann.sees(/^房号/);
  await joinRoom(ben, (await ann.texts('Canvas/InfoNode/room'))[0].replace(/\D/g, ''));
  await ben.isIn('GameScene205');

  await ann.page.context().grantPermissions(['microphone']);
  // The argument is evaluated before `hold` starts, so the wrapper is requested before the button
  // goes down.
  await hold(ann, ann.page.evaluate(hearsSomething));
  await ann.until('the microphone to rest', () => window.heardIn?.state === 'suspended', null);
  await ben.sees(/^\d″$/);
  await ben.tap('Canvas/ButtonChat');
  await ben.press('聊天');
  const length = (await ben.texts(chat)).find((text) => text.endsWith('″'))!;
  await ben.press(length, chat);
  await ben.until('sound', () => (document.querySelector('audio')?.currentTime ?? 0) > 0, null);
  await ben.tap(`${chat}/ChatLayer2/panel/close`);
  await hold(ben, ben.page.waitForFunction(isRefused));
});
