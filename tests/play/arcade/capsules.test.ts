/*
 * Twists a capsule machine once and counts the client's reports that the ball has dropped, with
 * the line either kept or down for eight seconds meanwhile.
 */
import { expect, test, vi } from 'vitest';
import { capsules314 } from '../../../server/games/capsules';
import { CapsuleGame } from '../../../server/games/capsules/CapsuleGame';
import { SUB_C_PLAY_ANI_STOP } from '../../../src/Game314/common/GameMessage314';
import { CapsulePerson } from './CapsulePerson';
import { openArcade } from './evenings';

test.each([
  ['is there', 0],
  ['is away', 8],
])(
  'the server hears once that the ball has dropped, for which the prize waits, if the line %s then',
  (_, seconds) => {
    const { table, person } = openArcade(capsules314, 4, CapsulePerson);
    // Spying on the prototype catches the game that `openArcade` has already created, and the real
    // method still runs.
    const heard = vi.spyOn(CapsuleGame.prototype, 'receive');
    person.move();
    table.pass(2);
    if (seconds) person.loseLine();
    table.network.isDown = seconds > 0;
    table.pass(seconds);
    table.network.isDown = false;
    table.pass(8);
    const reports = heard.mock.calls.filter(([, { sub }]) => sub === SUB_C_PLAY_ANI_STOP);
    expect(reports).toHaveLength(1);
    heard.mockRestore();
    expect(table.close()).toEqual({ timers: 0, tables: 0 });
  },
);
