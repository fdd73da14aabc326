/*
 * Starts a real server for each test and has a player on each platform log on, enter a room, play
 * a hand of a small card game and leave. Each step waits until the player hears the answer to the
 * one before.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startServer } from '../../server/main';
import { highCard, SUB_CARD, SUB_END, SUB_PLAY } from '../../server/testing/HighCard';
import { LOGON_TYPE } from '../../src/base/facts/lobbyEnums';
import type { PlatformName } from '../../src/platform/profile';

let server: Awaited<ReturnType<typeof startServer>>;
beforeEach(async () => {
  server = await startServer({ games: [highCard()], testPassword: 'secret', botsAfter: 0.1, tell() {} });
});
afterEach(() => server.close());

test.each<PlatformName>(['android', 'ios', 'minigame'])(
  'a player on %s logs on, plays a hand and is known the next time',
  async (platform) => {
    // Modules keep state, so each platform needs fresh ones. They are imported after this line,
    // and the platform is set before a player is made.
    vi.resetModules();
    const { CLOSED } = await import('./support/androidHost');
    const { runAs } = await import('./support/phones');
    const { settings } = await import('../../src/base/settings');
    const { Player } = await import('./Player');
    runAs(platform, server.port);
    // The local server stands between two other addresses, so the first one tried is not the one
    // that answers.
    settings.editions[205].addressList = `${CLOSED},127.0.0.1,${CLOSED}`;
    const player = await new Player().open(server.port);
    await player.logOn(LOGON_TYPE.LOGON_KIND_LOCAL, 'test01', 'secret');
    player.enter(1);
    await player.hears('scene');
    player.send_ready_data(null, 0);
    await player.hears(`game ${SUB_CARD}`);
    player.send_data3(SUB_PLAY);
    await player.hears(`game ${SUB_END}`);
    expect(player.data.get_local_accout()[0]).toBe('test01');
    player.close();
  },
);
