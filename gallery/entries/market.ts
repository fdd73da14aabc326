import { HistoryNode } from '../../src/Lobby/market/HistoryNode';
import { historyNode } from '../../src/Lobby/market/HistoryNode.prefab';
import { place } from '../board';
import { staged } from '../staged';

const trades: Parameters<HistoryNode['SetValue']>[] = [
  ['听雨', 1, 12, 99_999, '2026-10-01', 1002003],
  ['一只特别爱打麻将的大熊猫来了', 2, 1200, 2_500_000, '2026-10-02', 1002004],
  ['南山客', 2, 5, 120_000_000, '2026-10-03', 1002005],
];

/** The market itself is not there yet. */
export default staged(
  'market, past trades',
  'lobby',
  trades.map((_, i) => ({ ...historyNode, name: String(i), pos: place(640, 200 + i * 80) })),
  (scene) =>
    trades.forEach((trade, i) => {
      scene
        .child(String(i))
        .getComponent(HistoryNode)!
        .SetValue(...trade);
    }),
);
