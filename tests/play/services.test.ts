/*
 * Tests guest accounts and the safe box against a running server, with a new server and player for
 * each test. Bank requests return nothing themselves; their answers arrive through callbacks,
 * which are kept as texts until the waiting test takes them.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { startServer } from '../../server/main';
import { g_the_game_aux } from '../../src/base/bank/class_game_aux';
import { class_game_aux_callback } from '../../src/base/bank/class_game_aux_callback';
import { LOGON_TYPE } from '../../src/base/lobby_define';
import { Player } from './Player';

const { LOGON_KIND_TEMP, LOGON_KIND_LOCAL } = LOGON_TYPE;
let server: Awaited<ReturnType<typeof startServer>>;
let player: Player;

beforeEach(async () => {
  server = await startServer({ testPassword: 'secret', tell() {} });
  player = await new Player().open(server.port);
});
afterEach(async () => {
  player.close();
  await server.close();
});

/**
 * Puts the numbers into a text particular to each callback, so one string comparison checks both
 * which answer came and its amounts.
 */
class SafeBox extends class_game_aux_callback {
  heard: unknown[] = [];

  on_notice_gold(gold: number) {
    this.heard.push(`carries ${gold}`);
  }
  on_notice_bank_gold(gold: number) {
    this.heard.push(`has put away ${gold}`);
  }
  on_notice_tran_gold(carried: number, bank: number) {
    this.heard.push(`carries ${carried}, has put away ${bank}`);
  }
  on_notice_error(text: string) {
    this.heard.push(text);
  }
}

test('a guest can log on again with the same account', async () => {
  const user = player.data._the_user_data;
  await player.logOn(LOGON_KIND_TEMP);
  const guest = user._int_user_id;
  await player.logOn(LOGON_KIND_LOCAL, ...player.data.get_local_accout());
  // The check for a positive id keeps two logons that both left the id at 0 from passing as equal.
  expect([guest > 0, user._int_user_id]).toEqual([true, guest]);
});

test('gold goes into the safe box and out again, but no more than there is', async () => {
  const box = new SafeBox();
  const answer = async (ask: () => void) => {
    ask();
    await player.until(() => box.heard.length > 0, 'the bank');
    // Emptying the list makes the next request wait for a new answer instead of finding an old
    // one.
    return box.heard.splice(0)[0];
  };
  await player.logOn(LOGON_KIND_LOCAL, 'test01', 'secret');
  g_the_game_aux.init_game_aux(player.data._str_login_addr, player.data._int_login_port + 1, box);
  expect(await answer(() => g_the_game_aux.ask_body_gold())).toBe('carries 50000');
  expect(await answer(() => g_the_game_aux.ask_bank_gold())).toBe('has put away 200000');
  const saved = await answer(() => g_the_game_aux.save_gold(1000));
  // Saving 1000 moves it from one side to the other: 50000 becomes 49000 and 200000 becomes
  // 201000.
  expect(saved).toBe('carries 49000, has put away 201000');
  // The player's own data is updated apart from the bank's answer, so it needs its own wait.
  await player.until(() => player.data.get_self_gold() === 49_000, 'news from the gate');
  // 999999 is more than the 201000 put away. A text without digits can only be an error here, as
  // the gold callbacks all write numbers.
  expect(await answer(() => g_the_game_aux.get_gold(999_999))).toMatch(/^\D+$/);
});
