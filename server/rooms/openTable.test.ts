/*
 * Checks that a player who returns in time to a game without end is not sent away later by a
 * countdown left over from the absence. The game is the test card game with a hand that starts and
 * then does nothing, so only the server's own timers can act. The player leaves, another one sits
 * down, the player comes back, and the clock then runs on while notices are watched for.
 */
import { expect, test } from 'vitest';
import { MDM_GR_USER, SUB_GR_USER_SIT_REQ } from '../../src/base/CMD_Game';
import { MDM_GF_FRAME, SUB_GF_INFO, SUB_GF_MESSAGE } from '../../src/base/GlobalFrame';
import type { GameKind } from '../games/TableGame';
import { attach, enterRoom, openServer } from '../testing/evening';
import { highCard } from '../testing/HighCard';

const endless: GameKind = {
  ...highCard(),
  neverEnds: true,
  // Replaces `startHand` on the opened game only. The rest of the card game stays as it is.
  open: (table) => Object.assign(highCard().open(table), { startHand() {} }),
};

test('who is back in time at a game that never ends stays, also if somebody has sat down meanwhile', async () => {
  const server = await openServer({ games: [endless] });
  const sit = async (user: number) => {
    const client = await enterRoom(server, user);
    client.send(MDM_GR_USER, SUB_GR_USER_SIT_REQ);
    await attach(client);
    return client;
  };
  const first = await sit(1001);
  first.close();
  await first.closed();
  await sit(1002);
  server.clock.step(5);
  const back = await enterRoom(server, 1001);
  // Four rounds of ten seconds, in which the client keeps asking for the table. Each request is
  // handled before the clock moves on, so the player never seems to be away.
  for (let seconds = 0; seconds < 40; seconds += 10) {
    back.send(MDM_GF_FRAME, SUB_GF_INFO);
    await server.settle();
    server.clock.step(10);
  }
  await server.settle();
  // Looks through all that was heard since the return, as a notice at any moment would mean that
  // the player was sent away.
  const notices = back.heard.filter(({ main, sub }) => main === MDM_GF_FRAME && sub === SUB_GF_MESSAGE);
  expect(notices).toEqual([]);
  await server.close();
});
