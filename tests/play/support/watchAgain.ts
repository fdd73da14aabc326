import { expect } from 'vitest';
import type { ComponentClass, NodeData } from '../../../src/engine';
import type { MahjongData } from '../../../src/mahjong/MahjongData';
import type { MahjongScene } from '../../../src/mahjong/table/MahjongScene';
import type { TableScene } from '../../../src/table/TableScene';
import type { HeadlessPlayer } from './PlayerSeat';
import type { PlayTable } from './PlayTable';
import { ReplayWatcher } from './ReplayWatcher';
import { isSeen } from './TablePerson';

/** Closes the table, and opens the replay of its last hand. */
export function watchAgain<Scene extends TableScene>(
  table: PlayTable<HeadlessPlayer>,
  type: ComponentClass<Scene>,
  scene: NodeData,
) {
  table.close();
  return table.join(
    ({ connect, userId }) => new ReplayWatcher(type, scene, table.lastRound(userId), connect, userId),
  );
}

/**
 * Plays a hand of mahjong and watches it again. Checks that all hands lie open there, and that it ends in the
 * same way.
 */
export function expectSameAgain<Scene extends MahjongScene>(
  table: PlayTable<HeadlessPlayer & { data: MahjongData }>,
  type: ComponentClass<Scene>,
  scene: NodeData,
) {
  table.playHand(() => {});
  const { m_bHandMah, m_nHandCount, m_comboMah, m_bPlayedMah } = structuredClone(table.seats[0].player.data);
  const watcher = watchAgain(table, type, scene);
  table.pass(2);
  const { chairs, players, data, ownTiles } = watcher.scene;
  const open = chairs.map((chair) => players[data.GetDirectionFromChair(chair)].m_pMahNode);
  expect(open.map((tiles) => tiles === ownTiles || isSeen(tiles.m_pMingMahNode))).not.toContain(false);
  table.pass(60);
  expect(data).toMatchObject({ m_bHandMah, m_nHandCount, m_comboMah, m_bPlayedMah, m_bEnd: true });
  watcher.leave();
}
