import { bombs108 } from '../../../server/games/bombs108';
import { bombs115 } from '../../../server/games/bombs115';
import { bombs121 } from '../../../server/games/bombs121';
import { landlord102, landlord110 } from '../../../server/games/landlord';
import { mahjong205 } from '../../../server/games/mahjong205';
import { mahjong212 } from '../../../server/games/mahjong212';
import type { GameKind } from '../../../server/games/TableGame';
import { trump119 } from '../../../server/games/trump';
import ERDDZScene from '../../../src/Game110/ERDDZScene';
import { scene as scene110 } from '../../../src/Game110/GameScene110.prefab';
import { scene as scene102 } from '../../../src/GameSRDDZ/GameSceneSRDDZ.prefab';
import { SRDDZScene } from '../../../src/GameSRDDZ/SRDDZScene';
import type { TableScene } from '../../../src/table/TableScene';
import { Person108 } from '../bombs108/Person108';
import { Person115 } from '../bombs115/Person115';
import { Person121 } from '../bombs121/Person121';
import { LandlordPerson } from '../landlord/LandlordPerson';
import { ScenePerson as Person205 } from '../mahjong205/ScenePerson';
import { ScenePerson as Person212 } from '../mahjong212/ScenePerson';
import { TrumpPerson } from '../trump/TrumpPerson';
import { PlayTable } from './PlayTable';
import type { Door, TablePerson } from './TablePerson';

/** A player with a real scene, who can tell whether it asks for a play. */
export type Screen = TablePerson<TableScene> & { readonly mayAct: boolean };
export type Come = (door: Door, random: () => number) => Screen;

/** All games that are played hand by hand, and for each a player with its real scene. */
export const screens: [GameKind, Come][] = [
  [landlord102, (door, random) => new LandlordPerson({ type: SRDDZScene, scene: scene102 }, random, door)],
  [landlord110, (door, random) => new LandlordPerson({ type: ERDDZScene, scene: scene110 }, random, door)],
  [bombs108, (door, random) => new Person108(random, door)],
  [bombs115, (door, random) => new Person115(random, door)],
  [bombs121, (door, random) => new Person121(random, door)],
  [trump119, (door, random) => new TrumpPerson(random, door)],
  [mahjong205, (door) => new Person205(door)],
  [mahjong212, (door) => new Person212(door)],
];

/** A table for people with a screen. Who has none only sits there. */
export const screenTable = (game: GameKind, seed: number) =>
  new PlayTable(game, seed, () => ({ receive() {}, move: () => undefined }));
