import { expect, test } from 'vitest';
import { nextTouches, result, throwsDice } from './mahjongTable';
import { atTable } from './visits';

test('hands for gold are played by touches, from the dice to the horses of a winner, and into the next one', async () => {
  const player = await atTable('广东麻将');
  await player.press('准备');
  await throwsDice(player);
  await player.shows('Canvas/PanelCaishenShow');
  // Now and then nobody wins.
  await player.play(nextTouches, 'Canvas/BuyHorseLayer');
  await player.shows(result);
  const [scores] = await player.texts(`${result}/ImageBack/EndNodePanel/0/back`);
  expect(scores).toMatch(/^杠分:[+-]\d+ 胡牌:[+-]\d+ 买马:[+-]\d+$/);
  await player.press('准备', result);
  await player.shows(result, false);
  await throwsDice(player);
});
