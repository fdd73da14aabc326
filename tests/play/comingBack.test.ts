import { expect, test } from 'vitest';
import { bombs108 } from '../../server/games/bombs108';
import { bombs115 } from '../../server/games/bombs115';
import { bombs121 } from '../../server/games/bombs121';
import { landlord102, landlord110 } from '../../server/games/landlord';
import { mahjong205 } from '../../server/games/mahjong205';
import { mahjong212 } from '../../server/games/mahjong212';
import type { GameKind } from '../../server/games/TableGame';
import { trump119 } from '../../server/games/trump';
import { Label, type Node, Sprite, stage } from '../../src/engine';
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

type Screen = Person & Pick<TablePerson<TableScene>, 'loseLine'>;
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

test.each(games)(
  '$kind: who comes back after a hand sees the table as one who has just entered it',
  (game, come) => {
    const { kind } = game;
    for (const steps of [3, 20]) {
      const table = new PlayTable(game, steps, () => {
        throw new Error('Nobody else sits here');
      });
      const screen = table.join((connect, port, userId) =>
        come(table.random, { kind, connect, port, userId }),
      );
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

/** Everything that can be seen: texts and pictures, by the names of their nodes. */
function look(node: Node = stage.scene!, path = ''): string[] {
  if (!node.active || !node.visible || node.opacity === 0 || isClock(node)) return [];
  const text = node.getComponent(Label)?.text;
  const picture = node.getComponent(Sprite)?.picture;
  const own = text || picture ? [`${path} ${text ?? ''} ${picture?.name ?? ''}`] : [];
  return [...own, ...node.children.flatMap((child) => look(child, `${path}/${child.name}`))];
}

const isClock = ({ name }: Node) => /Clock/.test(name);

/** Second by second, because each answer brings the next question. */
const wait = (table: { pass(seconds: number): void }) => {
  for (let second = 0; second < 12; second++) table.pass(1);
};
