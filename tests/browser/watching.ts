import type { Player } from './driver';

/** Waits, while time passes, until a look at the table shows what the test wants. Rare luck may take long. */
export const watching =
  <Look>(look: (player: Player) => Promise<Look>) =>
  async (player: Player, isSo: (seen: Look) => boolean): Promise<Look> => {
    for (let tries = 0; tries < 1500; tries++) {
      const seen = await look(player);
      if (isSo(seen)) return seen;
      await player.pass();
    }
    throw new Error(`Waited in vain: ${JSON.stringify(await look(player))}`);
  };
