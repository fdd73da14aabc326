/*
 * Plays three arcade games in real scenes against the server's own tables, once for each habit of
 * speaking, and compares what the player sees with what the server holds. The play function builds
 * the tests: it opens a table, teaches it the habit, lets time pass and has the person move, while
 * the three calls at the end supply the game, the person and the comparison. A look is taken only
 * after the messages on their way are delivered, and the line is lost right behind it, so the next
 * look also covers what a returning player was told.
 */
import { expect, test, vi } from 'vitest';
import { capsules314 } from '../../../server/games/capsules';
import type { CapsuleGame } from '../../../server/games/capsules/CapsuleGame';
import { fish311 } from '../../../server/games/fish';
import type { FishGame } from '../../../server/games/fish/FishGame';
import { stakes } from '../../../server/games/fish/odds';
import { hammer315 } from '../../../server/games/hammer';
import type { HammerGame } from '../../../server/games/hammer/HammerGame';
import type { GameKind } from '../../../server/games/TableGame';
import * as ids311 from '../../../src/Game311/common/GameMessage311';
import * as ids314 from '../../../src/Game314/common/GameMessage314';
import * as ids315 from '../../../src/Game315/common/GameMessage315';
import type { TableScene } from '../../../src/table/TableScene';
import type { ArcadePerson } from '../arcade/ArcadePerson';
import { CapsulePerson } from '../arcade/CapsulePerson';
import { openArcade } from '../arcade/evenings';
import { FishPerson } from '../arcade/FishPerson';
import { HammerPerson } from '../arcade/HammerPerson';
import type { Door } from '../support/TablePerson';
import { arcadeHabits, teach } from './habits';
import type { Manners } from './manners';

// Vitest lifts this above the imports, so the factory loads layouts by itself. Without it no body
// would have a noted record, and the habit that cuts trailing zeros would find nothing to cut.
vi.mock('../../../server/wire/packet', async (load) => (await import('./layouts')).noting(load));

const seeds = Number(process.env.SEEDS ?? 1);
/** These games have neither hands nor bills. */
const none: Manners = {
  start: 0,
  clock: 0,
  results: [],
  bill: 0,
  settings: [],
  exact: [],
  retold: [],
  compare() {},
};

/** Plays at the table of a server with each habit. Every ten seconds the line is lost, after a look at what both have. */
function play<Game, Person extends ArcadePerson<TableScene>>(
  kind: GameKind,
  Person: new (door: Door) => Person,
  manners: Partial<Manners>,
  compare: (game: Game, person: Person) => void,
) {
  test.each(Object.entries(arcadeHabits))(`${kind.kind}: %s`, (_, habit) => {
    for (let seed = 1; seed <= seeds; seed++) {
      const { table, person } = openArcade(kind, seed, Person, (opened) => {
        // The game's own manners win over the defaults, so each call names just the messages that
        // matter to it.
        teach(opened, habit, { ...none, ...manners });
      });
      // 300 moments of 0.1 seconds make 30 seconds: a move every half second, and a look at 10, 20
      // and 30 seconds.
      for (let moment = 1; moment <= 300; moment++) {
        table.pass(0.1);
        if (moment % 5 === 0 && person.isThere) person.move();
        if (moment % 100 > 0) continue;
        table.deliver();
        compare(table.serverGame as Game, person);
        person.loseLine();
      }
      expect(table.close()).toEqual({ timers: 0, tables: 0 });
    }
  });
}

const { SUB_S_GAME_CONFIG, SUB_S_GAME_CONFIG_2, SUB_S_STAGE_CATCH_FISH_CNT } = ids311;
play(
  fish311,
  FishPerson,
  { settings: [SUB_S_GAME_CONFIG, SUB_S_GAME_CONFIG_2], shared: [SUB_S_STAGE_CATCH_FISH_CNT] },
  (game: FishGame, person) => {
    const { levels, table, pond } = game;
    expect(person.golds).toEqual(levels.map((_, chair) => table.purse(chair)));
    expect(person.levels).toEqual(levels);
    // Levels count from 1 and stakes from 0. The person reads prices as text.
    expect(person.prices).toEqual(levels.map((level) => String(stakes[level - 1] * table.rules.df)));
    const count = game.show().messages.find(([sub]) => sub === SUB_S_STAGE_CATCH_FISH_CNT)![1];
    expect(person.caught).toBe((count as ids311.CMD_S_CatchFishCnt).catch_fish_cnt);
    // Fish of ten seconds or more are not asked for, and the person may see more fish than these.
    const swimming = [...pond.fish.values()].filter(({ bornAt }) => table.now() - bornAt < 10);
    expect(person.fishIds).toEqual(expect.arrayContaining(swimming.map(({ id }) => id)));
  },
);

play(
  capsules314,
  CapsulePerson,
  { settings: [ids314.SUB_S_GAME_CONFIG], retold: [ids314.SUB_S_GAME_AWARD_INFO] },
  ({ memory, table }: CapsuleGame, person) => {
    expect([person.gold, person.prizes]).toEqual([table.purse(0), memory.lines.length]);
  },
);

play(
  hammer315,
  HammerPerson,
  { shared: [ids315.SUB_S_GAME_TOTAL_DATA, ids315.SUB_S_GAME_MAH_DATA] },
  ({ holes, table, tiles }: HammerGame, person) => {
    expect(person.gold).toBe(table.purse(person.chair));
    // Both counts are taken modulo 4, so a row of 4 that is still counted on one side equals the 0
    // of a cleared one.
    const [, found] = tiles.message(person.chair);
    // A full row is put away.
    expect(person.tiles % 4).toBe((found as ids315.struct_game_mah_data).nCount[0] % 4);
    // An empty hole on either side is no fault; only two different animals in one hole are.
    const wrong = person.standing.filter((animal, hole) => {
      const resident = holes.residentOf(hole);
      return animal >= 0 && resident !== undefined && resident !== animal;
    });
    expect(wrong).toEqual([]);
  },
);
