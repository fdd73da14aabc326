import type { Player } from './driver';

/**
 * Looks at the table while time passes, until the test finds what it waits for. Rare events may take long.
 */
export const watching =
  <Look>(look: (player: Player) => Promise<Look>) =>
  async (player: Player, isSo: (seen: Look) => boolean) => {
    for (let tries = 0; tries < 1500; tries++) {
      const seen = await look(player);
      if (isSo(seen)) return seen;
      await player.pass();
    }
    throw new Error(`Waited in vain: ${JSON.stringify(await look(player))}`);
  };
