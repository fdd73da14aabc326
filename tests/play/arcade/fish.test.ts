/*
 * Plays the fish game with one simulated person against the practice server and compares what the
 * person sees with what the server holds. `openArcade` seats the person, `table.pass` or `wait`
 * moves the clock, and the network is slowed, cut or restored in between. Spies on the server's
 * prototypes record which shots, landings and aims reach it. They are shared by all tables, so
 * tests that set them take them away again before closing the table.
 */
import { expect, test, vi } from 'vitest';
import { fish311 } from '../../../server/games/fish';
import { Aims } from '../../../server/games/fish/Aims';
import { FishGame } from '../../../server/games/fish/FishGame';
import { Shots } from '../../../server/games/fish/Shots';
import { MDM_GF_GAME } from '../../../src/base/GlobalFrame';
import { AimActionType, FishType } from '../../../src/Game311/common/GameDefine311';
import { SUB_S_FISH_INFO, SUB_S_GIFT_FISH_INFO } from '../../../src/Game311/common/GameMessage311';
import type { Habit } from '../support/speakBy';
import { expectNothingPilesUp, mostWhile, openArcade, wait } from './evenings';
import { FishPerson } from './FishPerson';

test('an evening at the pond: after every shot the gold is what the server says, also after a lost line, and nothing piles up', () => {
  const { table, person } = openArcade(fish311, 5, FishPerson);
  const amounts = new Set<number>();
  table.pass(10);
  // Six minutes of 240 moments at 0.25 seconds, which is 60 seconds each. The line is lost between
  // the second and the third, so the first and last minutes lie on either side of the loss when
  // they are compared.
  const minutes = Array.from({ length: 6 }, (_, minute) => {
    if (minute === 2) {
      person.loseLine();
      table.pass(5);
    }
    // The minutes with index 1, 3 and 5 begin with an aim, which has to succeed.
    if (minute % 2) expect(person.aim()).toBe(true);
    return mostWhile(person, 240, (moment) => {
      // 40 moments of 0.25 seconds make one move every ten seconds.
      if (moment % 40 === 0) person.move();
      table.pass(0.25);
      const { gold } = table.table.seats[person.chair]!.user;
      expect(person.gold).toBe(gold);
      amounts.add(gold);
    });
  });
  // Guards the comparison above: gold that stood still on both sides would agree as well. Of the
  // 1440 moments, more than 300 must show a different amount.
  expect(amounts.size).toBeGreaterThan(300);
  expectNothingPilesUp(minutes, 60);
  expect(table.close()).toEqual({ timers: 0, tables: 0 });
});

test.each([
  ['by itself', true, (person: FishPerson) => person.move()],
  ['at a finger', false, (person: FishPerson) => person.hold()],
])('after a short loss of the line the cannon fires on %s, at the same level', (_, isAutoFire, start) => {
  const { table, person } = openArcade(fish311, 6, FishPerson);
  const shots = vi.spyOn(Shots.prototype, 'fire');
  // `splice(0)` empties the record while reading it, so each call counts only the shots since the
  // call before. Shots from other chairs are dropped.
  const fired = () => shots.mock.calls.splice(0).filter(([chair]) => chair === person.chair).length;
  table.pass(10);
  // Two presses have to leave the cannon at level 3, the level expected again after the loss.
  for (let press = 0; press < 2; press++) {
    person.changeLevel();
    table.pass(0.2);
  }
  start(person);
  table.pass(2);
  expect(fired()).toBeGreaterThan(4);
  person.loseLine();
  table.pass(5);
  // Throws away the shots of the five seconds around the loss, so that the next count covers one
  // second only.
  fired();
  table.pass(1);
  expect(fired()).toBeGreaterThan(2);
  expect(person.cannon).toEqual({ level: 3, isAutoFire });
  shots.mockRestore();
  table.close();
});

test.each([
  ['a moment', 1, 0],
  ['so long that somebody else has the chair', 10.9, 2],
])('after %s without a line every paid shot can hit, and all gold is right', (_, seconds, chair) => {
  const { table, person } = openArcade(fish311, 6, FishPerson);
  table.sitDown(1);
  table.pass(8);
  // With messages 0.4 seconds on their way, shots are still travelling when the line breaks.
  table.network.delay = 0.4;
  person.move();
  wait(table, 3);
  const [fired, landed] = [vi.spyOn(Shots.prototype, 'fire'), vi.spyOn(Shots.prototype, 'land')];
  person.loseLine();
  table.network.isDown = true;
  wait(table, seconds);
  table.network.isDown = false;
  // Chair 0 is falsy, so this happens only in the long case. The newcomer sits down before any
  // more time passes, and so takes the free chair before the person is back, who then ends up at
  // chair 2.
  if (chair) table.sitDown(1);
  // From here on only shots after the return count; in the long case they come from another chair
  // than before.
  fired.mockClear();
  landed.mockClear();
  wait(table, 12);
  expect(person.ownCannons).toEqual([chair]);
  // Lets the last messages arrive at once. With some still on their way, the two sides could not
  // be compared exactly.
  table.network.delay = 0;
  table.pass(0.5);
  // Calls and results of a spy share their index, so the chair in a call picks the matching return
  // value.
  const own = ({ mock }: typeof fired | typeof landed) =>
    mock.results.filter((_, i) => mock.calls[i][0] === chair).map(({ value }) => value);
  expect(own(fired).length).toBeGreaterThan(20);
  expect([...own(fired), ...own(landed)]).not.toContain(false);
  // Shots that were fired but have not landed must be the ones the person still sees in flight.
  expect(own(fired).length - own(landed).length).toBe(person.shots);
  expect(person.golds).toEqual(table.table.seats.map((player) => player!.user.gold));
  vi.restoreAllMocks();
  table.close();
});

/** Has the server tell each fish only once, when it comes. */
function tellOnce(table: { habit?: Habit }) {
  const news = [SUB_S_FISH_INFO, SUB_S_GIFT_FISH_INFO];
  const told = new Set<string>();
  // A fish is known by the first four bytes of its message. The first time, `add` returns the set,
  // which is truthy, and the message passes; the second time `has` stops it. Messages of other
  // kinds never get this far.
  const isNew = (fish: string) => !told.has(fish) && told.add(fish);
  table.habit = {
    tell: (messages) =>
      messages.filter(
        ({ main, sub, body }) =>
          main !== MDM_GF_GAME || !news.includes(sub) || isNew(String(body.subarray(0, 4))),
      ),
  };
}

test.each([
  ['tells all fish again', () => {}],
  ['tells none of them again', tellOnce],
])('after a short loss of the line the aim goes on at the same fish, if the server %s', (_, prepare) => {
  const { table, person } = openArcade(fish311, 5, FishPerson, prepare);
  table.pass(10);
  person.aim();
  // Kept from before the loss, as the shots afterwards are measured against it.
  const { target } = person;
  person.loseLine();
  table.pass(2);
  const aimed = vi.spyOn(FishGame.prototype, 'tellAimed');
  table.pass(1);
  const shots = aimed.mock.calls.filter(([chair]) => chair === person.chair);
  // The spy has listened for one second, in which exactly four aimed shots are expected, all at
  // the remembered fish.
  expect(shots.map(([, { fishId }]) => fishId)).toEqual([target, target, target, target]);
  aimed.mockRestore();
  table.close();
});

test.each([
  ['a short loss of the line no fish is left that others have caught', 2],
  ['a long one, no fish of the former pond', 11],
])('after %s, and no aim at one', (_, seconds) => {
  const { table, person } = openArcade(fish311, 5, FishPerson);
  // Looked up anew at each use, so that the fish on the screen are compared with the pond of that
  // moment and not with one from before the loss.
  const pond = () => (table.serverGame as FishGame).pond;
  table.pass(10);
  pond().sendBoss(FishType.FT_BLOOD_SHARK, 100, () => {});
  table.pass(10);
  person.aim(person.near(FishType.FT_BLOOD_SHARK));
  const { target } = person;
  expect(person.fishIds).toContain(target);
  person.loseLine();
  table.network.isDown = true;
  table.pass(0.1);
  // Taken out while the network is down, so the person cannot be told of it and has to find out
  // after the return.
  pond().fish.delete(target!);
  wait(table, seconds);
  table.network.isDown = false;
  wait(table, 4.5);
  expect(person.target).toBeUndefined();
  // An empty screen would pass the next check too, so some fish must be there.
  expect(person.fishIds.length).toBeGreaterThan(2);
  expect(person.fishIds.filter((id) => !pond().fish.has(id))).toEqual([]);
  table.close();
});

test('after a short loss of the line an aim still waits for its fish, and the cannon with it', () => {
  const { table, person } = openArcade(fish311, 5, FishPerson);
  person.move();
  person.openAim();
  person.loseLine();
  table.pass(2);
  const fired = vi.spyOn(Shots.prototype, 'fire');
  table.pass(2);
  // The person was firing before the aim was opened. No fish has been chosen, so not one shot may
  // come in these two seconds.
  expect(fired.mock.calls.filter(([chair]) => chair === person.chair)).toEqual([]);
  fired.mockRestore();
  table.close();
});

const { DO_AIM, STOP_AIM } = AimActionType;

test('the server hears that an aim has ended, also if the line is away then', () => {
  const { table, person } = openArcade(fish311, 5, FishPerson);
  const heard = vi.spyOn(Aims.prototype, 'receive');
  person.openAim();
  wait(table, 28);
  person.loseLine();
  table.network.isDown = true;
  wait(table, 4);
  table.network.isDown = false;
  wait(table, 4);
  // The line is away from second 28 to second 32 of the aim. The whole list is compared, so a
  // repeated start or end would fail as well.
  expect(heard.mock.calls.map(([, action]) => action)).toEqual([DO_AIM, STOP_AIM]);
  expect(person.isAiming).toBe(false);
  heard.mockRestore();
  table.close();
});

test.each([
  ['after', 5, 40],
  ['during', 38, 5],
])('the server hears that a boss has left %s a loss of the line', (_, before, seconds) => {
  const { table, person } = openArcade(fish311, 5, FishPerson, tellOnce);
  const { pond } = table.serverGame as FishGame;
  const arrives = vi.spyOn(pond, 'bossArrives');
  pond.sendBoss(FishType.FT_BLOOD_SHARK, 100, () => {});
  table.pass(before);
  person.loseLine();
  // True only in the second case, where 38 seconds have passed. In the first the network stays up,
  // and the person can return long before the 40 seconds are over.
  table.network.isDown = before > 5;
  table.pass(seconds);
  table.network.isDown = false;
  wait(table, 4);
  expect(arrives.mock.calls).toEqual([[FishType.FT_BLOOD_SHARK]]);
  table.close();
});

test('every shot can win, and the gold is what the server says, when the stake changes under fire on a slow line', () => {
  const { table, person } = openArcade(fish311, 7, FishPerson);
  const hits = vi.spyOn(Shots.prototype, 'land');
  table.pass(10);
  table.network.delay = 0.15;
  person.move();
  for (let moment = 0; moment < 1200; moment++) {
    // The stake changes every 0.35 seconds while messages take 0.15, so shots and changes of the
    // stake cross on the line.
    if (moment % 7 === 0) person.changeLevel();
    table.pass(0.05);
  }
  const own = hits.mock.results.filter((_, i) => hits.mock.calls[i][0] === person.chair);
  expect(own.length).toBeGreaterThan(50);
  expect(own.every(({ value }) => value)).toBe(true);
  table.network.delay = 0;
  table.pass(0.2);
  expect(person.gold).toBe(table.table.seats[person.chair]!.user.gold);
  hits.mockRestore();
  table.close();
});

test('who goes to another pond gets back the shots in flight, and the next at that cannon begins with the lowest stake', () => {
  const { table, person } = openArcade(fish311, 6, FishPerson);
  table.sitDown(1);
  const { gold } = person;
  person.changeLevel();
  person.hold();
  table.pass(1);
  expect(person.gold).toBeLessThan(gold);
  person.changePond();
  table.pass(0.1);
  // The shots had lowered the gold; leaving must bring back exactly the amount from before the
  // first one.
  expect(person.gold).toBe(gold);
  person.changePond();
  table.pass(0.1);
  expect(person.cannon.level).toBe(1);
  table.close();
});

test('gold that comes from elsewhere is soon seen at the pond', () => {
  const { table, person } = openArcade(fish311, 8, FishPerson);
  const { user } = table.table.seats[person.chair]!;
  // Changes the server's record directly, without any message to the person.
  user.gold += 5000;
  table.pass(16);
  expect(person.gold).toBe(user.gold);
  table.close();
});

test('time while the page is hidden costs nothing, and leaves a full pond', () => {
  const { table, person } = openArcade(fish311, 8, FishPerson);
  table.pass(20);
  person.move();
  table.pass(3);
  const { gold } = table.table.seats[person.chair]!.user;
  person.lookAway();
  for (let second = 0; second < 40; second++) table.pass(1);
  expect(table.table.seats[person.chair]!.user.gold).toBe(gold);
  expect(person.rewards).toBe(0);
  person.lookBack();
  const { fish } = (table.serverGame as FishGame).pond;
  // A pond with few fish would make the two comparisons below say little.
  expect(fish.size).toBeGreaterThan(10);
  expect(person.fishIds.filter((id) => !fish.has(id))).toEqual([]);
  // The screen may lag behind the server by one fish at most.
  expect(person.fishIds.length).toBeGreaterThanOrEqual(fish.size - 1);
  table.close();
});

test('a gift carp swims by, and pays its gifts to the player who catches it', () => {
  const { table, person } = openArcade(fish311, 9, FishPerson);
  const purses = () => table.table.seats.map((player) => player?.user.gold ?? 0);
  const history = [purses()];
  while (!person.gift) {
    // Ends the search after about 1000 seconds of play, as a carp that never pays would otherwise
    // keep the loop running forever.
    expect(history.length).toBeLessThan(4000);
    history.push(purses());
    table.pass(0.25);
    const carp = person.near(FishType.FT_GIFT_JINLI);
    if (carp) person.aim(carp);
  }
  // A gift shown as ×12 gives the text 12.
  const [, gifts] = /^×(\d+)$/.exec(person.gift)!;
  // The gift is shown a moment after it was paid.
  const gains = purses().map((gold, chair) => gold - history.at(-2)![chair]);
  // The gains cover the last two steps, half a second, and the largest of all chairs counts, since
  // another player may have caught the carp.
  expect(Math.max(...gains)).toBeGreaterThan(Number(gifts));
  expect(person.gold).toBe(purses()[person.chair]);
  table.close();
});
