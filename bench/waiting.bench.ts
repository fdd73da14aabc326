/*
 * Sends a visitor through the game in a browser and measures each wait and its longest frame. One
 * way leads from the first page to the lobby, a table and back, at this machine's speed and slowed
 * down; only the slowed run opens the panels. The other way goes over a thin line to a seat and
 * counts the bytes. Each way is repeated in rounds, each with a new browser, and the medians
 * become the figures.
 */
import { serve } from '../scripts/lib/serve.mjs';
import { agree } from '../tests/browser/ways';
import { median } from './measure';
import { freshMegabyte } from './waiting/freshMegabyte';
import { Visitor, type Wait } from './waiting/Visitor';

const ROUNDS = 3;
/** So many times slower than this machine a cheap phone is. */
const SLOWER = 4;

/** Milliseconds that a player may wait, and that a frame may take, on such a phone. */
const limits = {
  firstFrame: 200,
  /** What has been there before. */
  frame: 70,
  panel: 150,
  lobby: 1800,
};
/**
 * Compared with bytes / 1024, so the limit is 409,600 bytes of headers and bodies together.
 */
const MOST_KILOBYTES = 400;

const bar = 'Canvas/PanelSetH5';
const panels: [label: string, button: string][] = [
  ['the shop', `${bar}/ButtonShop`],
  ['the profile', 'Canvas/PanelUser/portrait'],
  ['the daily gifts', `${bar}/entries/ButtonDaylist`],
  ['the notices', `${bar}/entries/ButtonNotice`],
  ['the friends', `${bar}/entries/ButtonFriend`],
  ['the records', `${bar}/entries/ButtonHuiFang`],
  ['the settings', `${bar}/entries/ButtonSet`],
  ['the menu', `${bar}/entries/ButtonMore`],
];

type Figures = Map<string, { value: number; limit?: number; unit?: string }>;

/** Up to the touch that logs on, with all that the page needs for it. */
async function fillIn(visitor: Visitor) {
  await agree(visitor);
  await visitor.touch('Canvas/LogonLayer/kinds/back/ButtonPasswd');
  await visitor.write('Canvas/AccountLoginLayer/panel/account', 'test01');
  await visitor.write('Canvas/AccountLoginLayer/panel/password', '123456');
}
const logOn = 'Canvas/AccountLoginLayer/panel/logon';

/** Goes from page to page as a player does, on a phone that is `slower` times as slow as this machine. */
async function lookAround(address: string, slower: number) {
  const visitor = await Visitor.come(slower);
  const figures: Figures = new Map();
  const isSlow = slower > 1;
  // Stores two figures for one wait. The answer has a limit only on the slowed run, while the
  // longest frame has one at both speeds.
  const note = (label: string, { answer, frame }: Wait, mostFrame: number, most?: number) => {
    figures.set(label, { value: answer, limit: isSlow ? most : undefined });
    figures.set(`${label}, longest frame`, { value: frame, limit: mostFrame });
  };
  const { firstFrame, frame, panel } = limits;
  note('the first page', await visitor.arrive(address), firstFrame);
  await fillIn(visitor);
  note('the lobby', await visitor.touch(logOn, 'LobbyScene'), firstFrame);
  if (isSlow)
    for (const [label, button] of panels) {
      // The first opening may have a frame of 200 ms, the second only 70. The Escape between them
      // makes the second a real opening.
      note(label, await visitor.touch(button), firstFrame, panel);
      await visitor.touch('Escape');
      note(`${label} again`, await visitor.touch(button), frame, panel);
      await visitor.touch('Escape');
    }
  await visitor.touch('Torvan麻将');
  note('a table', await visitor.touch('初级场', 'GameScene205'), firstFrame);
  // From here on the lobby and the table have been there before, so the stricter frame limit
  // holds.
  note('the lobby again', await visitor.touch('Escape', 'LobbyScene'), frame);
  await visitor.touch('Torvan麻将');
  note('the table again', await visitor.touch('初级场', 'GameScene205'), frame);
  if (isSlow)
    figures.set('of it, each new megabyte of pictures', { value: await freshMegabyte(visitor.page) });
  await visitor.leave();
  return figures;
}

/** The same phone far from the city. */
async function comeFromFar(address: string): Promise<Figures> {
  const visitor = await Visitor.come(SLOWER, true);
  await visitor.arrive(address);
  await fillIn(visitor);
  // The longest frame is measured here too, but only the answer is kept.
  const { answer } = await visitor.touch(logOn, 'LobbyScene');
  await visitor.touch('Torvan麻将');
  await visitor.touch('初级场', 'GameScene205');
  // The byte count lives in the visitor, so it can still be read after the browser is closed.
  await visitor.leave();
  return new Map([
    ['the lobby, on a thin line', { value: answer, limit: limits.lobby }],
    ['all files up to a seat', { value: visitor.bytes / 1024, limit: MOST_KILOBYTES, unit: 'KB' }],
  ]);
}

/**
 * The rounds run one after the other, because browsers at work side by side would slow each other
 * down.
 */
async function middle(look: () => Promise<Figures>, suffix: string) {
  const rounds: Figures[] = [];
  for (let round = 0; round < ROUNDS; round++) rounds.push(await look());
  // The first round gives the labels and limits, so every round must note the same labels. Values
  // of 90, 100 and 300 become ms: 100. For the kilobytes, too, the median stands in ms, and unit
  // says what it is.
  return [...rounds[0]].map(([label, figure]) => ({
    ...figure,
    label: `${label}${suffix}`,
    ms: median(rounds.map((figures) => figures.get(label)!.value)),
  }));
}

export default {
  name: 'What a player waits for, from the touch to the picture, and the longest frame with it',
  async run() {
    // With port 0 the system picks a free port, so the address is known only once the server runs.
    const server = await serve({ port: 0, quiet: true, pages: ['index.html'] });
    const { address } = server;
    const slower = `, ${SLOWER} times slower`;
    const figures = [
      ...(await middle(() => lookAround(address, 1), '')),
      ...(await middle(() => lookAround(address, SLOWER), slower)),
      ...(await middle(() => comeFromFar(address), slower)),
    ];
    await server.close();
    return figures;
  },
};
