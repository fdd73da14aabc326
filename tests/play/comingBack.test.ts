import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { GameKind } from '../../server/games/TableGame';
import { Button, Label, type Node, Sprite, stage } from '../../src/engine';
import { type Come, type Screen, screens, screenTable } from './support/screens';

// Tables show the time of day, which must stay the same from one look to the next.
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
});
afterEach(() => {
  vi.useRealTimers();
});

function sitDown(game: GameKind, come: Come, seed: number) {
  const table = screenTable(game, seed);
  const screen = table.join((door) => come(door, table.random));
  return { table, screen };
}

test.each(screens)(
  '$kind: who comes back during a hand or after it sees the table as one who has just entered it',
  (game, come) => {
    for (const [steps, seconds] of [
      [8, 5],
      [17, 12],
      [21, 9],
      [3, 600],
      [20, 600],
    ]) {
      const { table, screen } = sitDown(game, come, steps);
      table.startHand();
      for (let step = 0; step < steps; step++) table.step();
      table.network.isDown = true;
      screen.loseLine();
      for (let second = 0; second < seconds && table.isPlaying; second++) table.pass(1);
      if (!table.isPlaying) table.pass(5);
      table.network.isDown = false;
      wait(table, screen, 12);
      const seen = lookAtTable();
      stage.loadScene(stage.sceneName);
      wait(table, screen, 12);
      expect(seen).toEqual(lookAtTable());
      table.close();
    }
  },
);

test.each(screens)(
  '$kind: without a line nothing looks done, and with a new one every play can be made',
  (game, come) => {
    const tried = new Set<string>();
    for (const seed of [1, 2, 3]) {
      const { table, screen } = sitDown(game, come, seed);
      const tryAllNew = () => {
        const offer = `${screen.mayAct} ${buttons()}`;
        if (tried.has(offer)) return;
        tried.add(offer);
        tryWithoutLine(table, screen, () => screen.move());
        const seen = look();
        const isMade = screen.move();
        table.deliver();
        if (isMade) expect(look()).not.toEqual(seen);
      };
      for (let hand = 0; hand < 2; hand++) {
        tryWithoutLine(table, screen, () => screen.getReady());
        table.playHand(tryAllNew);
      }
      table.close();
    }
  },
);

type Table = ReturnType<typeof sitDown>['table'];

/** Makes a play while the line is lost, and lets the player come back. The server still waits for the same play. */
function tryWithoutLine(table: Table, screen: Screen, play: () => unknown) {
  const passTime = () => wait(table, screen, 6);
  table.network.isDown = true;
  screen.loseLine();
  passTime();
  const seen = lookAtPlays();
  const isTried = play() !== false;
  passTime();
  if (isTried) expect(lookAtPlays()).toEqual(seen);
  table.network.isDown = false;
  passTime();
}

/** The names of the buttons that can be pressed. */
const buttons = (node: Node = stage.scene!): string[] => {
  if (!node.active || !node.visible) return [];
  const own = node.getComponent(Button)?.interactable ? [node.name] : [];
  return [...own, ...node.children.flatMap((child) => buttons(child))];
};

/** What can be seen, without a hand in piles: those that were played have left gaps. */
const lookAtTable = () => look().filter((line) => !line.includes('/piles/'));

/** What can be seen, whatever cards are chosen, and without questions about the choice. */
const lookAtPlays = () =>
  look().flatMap((line) => (/DialogLayer/.test(line) ? [] : line.replace(/(button|已选).*/, '$1')));

/** Everything that can be seen: texts and pictures, by the names of their nodes. */
function look(node: Node = stage.scene!, path = ''): string[] {
  if (!node.active || !node.visible || node.opacity === 0 || isClock(node)) return [];
  const text = node.getComponent(Label)?.text;
  const picture = node.getComponent(Sprite)?.picture;
  const own = text || picture ? [`${path} ${text ?? ''} ${picture?.name ?? ''}`] : [];
  return [...own, ...node.children.flatMap((child) => look(child, `${path}/${child.name}`))];
}

const isClock = ({ name }: Node) => /clock/i.test(name);

/** Lets time pass for the screen alone, second by second, because each answer brings the next question. */
function wait(table: Table, screen: Screen, seconds: number) {
  for (let second = 0; second < seconds; second++) {
    screen.passTime(1);
    table.deliver();
  }
}
