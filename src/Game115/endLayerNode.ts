/*
 * Builds the result of a hand for `EndLayer`, with two columns of figures in each row.
 */
import { cell, handResultNode } from '../cards/bombs/table/handResultNode';
import { Label, part } from '../engine';
import { EndLayer } from './EndLayer115';

const rows = [0, 1, 2, 3];
/**
 * Headings and cells share these positions, so they move together.
 */
const columns = { caught: -90, award: 60, place: 200 } as const;

export const endLayer = handResultNode(EndLayer, {
  players: rows.length,
  saved: 'Torvan过炸战绩：',
  columns: [
    ['捡分', columns.caught],
    ['奖', columns.award],
  ],
  medalAt: columns.place,
  // The names must match the paths in `bind`.
  cells: () => [cell('JianFen', columns.caught), cell('Award', columns.award)],
  bind: {
    m_pJianFen: rows.map((chair) => part(Label, `ImageBack/Panel${chair}/JianFen`)),
    m_pAward: rows.map((chair) => part(Label, `ImageBack/Panel${chair}/Award`)),
  },
});
