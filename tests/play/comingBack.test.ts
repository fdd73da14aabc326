import { expect, test } from 'vitest';
import { bombs108 } from '../../server/games/bombs108';
import { bombs115 } from '../../server/games/bombs115';
import { bombs121 } from '../../server/games/bombs121';
import { landlord102, landlord110 } from '../../server/games/landlord';
import { mahjong205 } from '../../server/games/mahjong205';
import { mahjong212 } from '../../server/games/mahjong212';
import type { GameKind } from '../../server/games/TableGame';
import { trump119 } from '../../server/games/trump';
import { Button, Label, type Node, Sprite, stage } from '../../src/engine';
import ERDDZScene from '../../src/Game110/ERDDZScene';
import { scene as scene110 } from '../../src/Game110/GameScene110.prefab';
import { scene as scene102 } from '../../src/GameSRDDZ/GameSceneSRDDZ.prefab';
import { SRDDZScene } from '../../src/GameSRDDZ/SRDDZScene';
import type { TableScene } from '../../src/table/TableScene';
import { Person108 } from './bombs108/Person108';
import { Person115 } from './bombs115/Person115';
import { Person121 } from './bombs121/Person121';
import { LandlordPerson } from './landlord/LandlordPerson';
import { ScenePerson as Person205 } from './mahjong205/ScenePerson';
import { ScenePerson as Person212 } from './mahjong212/ScenePerson';
import type { Person } from './support/PlayerSeat';
import { PlayTable } from './support/PlayTable';
import type { Door, TablePerson } from './support/TablePerson';
import { TrumpPerson } from './trump/TrumpPerson';

type Screen = Person & Pick<TablePerson<TableScene>, 'loseLine' | 'passTime'> & { mayAct: boolean };
type Come = (random: () => number, door: Door) => Screen;
const games: [GameKind, Come][] = [
  [landlord102, (random, door) => new LandlordPerson({ type: SRDDZScene, scene: scene102 }, random, door)],
  [landlord110, (random, door) => new LandlordPerson({ type: ERDDZScene, scene: scene110 }, random, door)],
  [bombs108, (random, door) => new Person108(random, door)],
  [bombs115, (random, door) => new Person115(random, door)],
  [bombs121, (random, door) => new Person121(random, door)],
  [trump119, (random, door) => new TrumpPerson(random, door)],
  [mahjong205, (_, { connect, port, userId }) => new Person205(connect, port, userId)],
  [mahjong212, (_, { connect, port, userId }) => new Person212(connect, port, userId)],
];

function sitDown(game: GameKind, come: Come, seed: number) {
  const table = new PlayTable(game, seed, () => {
    throw new Error('Nobody else sits here');
  });
  const screen = table.join((connect, port, userId) =>
    come(table.random, { kind: game.kind, connect, port, userId }),
  );
  return { table, screen };
}

test.each(games)(
  '$kind: who comes back after a hand sees the table as one who has just entered it',
  (game, come) => {
    for (const steps of [3, 20]) {
      const { table, screen } = sitDown(game, come, steps);
      table.startHand();
      for (let step = 0; step < steps; step++) table.step();
      table.network.isDown = true;
      screen.loseLine();
      while (table.isPlaying) table.pass(1);
      table.pass(5);
      table.network.isDown = false;
      wait(table);
      const seen = look();
      stage.loadScene(stage.sceneName);
      wait(table);
      expect(seen).toEqual(look());
      table.close();
    }
  },
);

test.each(games)(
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
        const seen = lookAtPlays();
        const isMade = screen.move();
        table.deliver();
        if (isMade) expect(lookAtPlays()).not.toEqual(seen);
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
  const passTime = () => {
    for (let second = 0; second < 6; second++) {
      screen.passTime(1);
      table.deliver();
    }
  };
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

/** Second by second, because each answer brings the next question. */
const wait = (table: { pass(seconds: number): void }) => {
  for (let second = 0; second < 12; second++) table.pass(1);
};
