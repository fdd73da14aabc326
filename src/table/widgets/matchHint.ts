import { text } from '../../art';
import { textOn } from '../../art/colours';
import { feltPlate } from '../../art/parts/plates';
import type { NodeData } from '../../engine';

/** Shown on the felt while the server looks for players, in rooms where it assigns the seats. */
export const matchHint = (felt: 'mahjong' | 'cards'): NodeData => ({
  name: 'ImageMatchTableHint',
  active: false,
  size: [420, 60],
  sprite: { picture: feltPlate(felt) },
  children: [text('正在为您匹配牌友，请稍候…', 24, textOn.dark, { name: 'text' })],
});
