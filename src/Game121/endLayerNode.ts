/*
 * Describes the result of a hand to the common result node: one line per player with its figures
 * and two marks, bound to the arrays of EndLayer.
 */
import { stamp } from '../art/marks/bands';
import { seal } from '../art/parts/badges';
import { cell, handResultNode } from '../cards/bombs/table/handResultNode';
import { Label, node, part } from '../engine';
import { EndLayer } from './EndLayerGUANPAI';
import { GAME_PLAYER } from './logic/GameMessageGUANPAI';

const lines = Array.from({ length: GAME_PLAYER }, (_, line) => line);
/**
 * Headings and cells share these positions, so that they stay aligned.
 */
const columns = { base: -110, left: 40, closed: 170 } as const;
/**
 * Gives one path per line, such as ImageBack/Panel0/base, so an index in a bound array is the
 * line's number.
 */
const inLine = (name: string) => lines.map((line) => `ImageBack/Panel${line}/${name}`);

export const endLayer = handResultNode(EndLayer, {
  players: GAME_PLAYER,
  saved: 'Torvan关牌战绩：',
  columns: [
    ['底分', columns.base],
    ['余牌', columns.left],
  ],
  // The names must match those in the paths under bind. Both marks start hidden.
  cells: () => [
    cell('base', columns.base),
    cell('left', columns.left),
    { name: 'closed', active: false, pos: [columns.closed, 0], sprite: { picture: stamp('全关', 'blue') } },
    { name: 'banker', active: false, pos: [-544, 26], scale: 0.85, sprite: { picture: seal('庄') } },
  ],
  bind: {
    m_pTextDiFen: inLine('base').map((path) => part(Label, path)),
    m_pTextLeftCards: inLine('left').map((path) => part(Label, path)),
    m_pBanker: inLine('banker').map((path) => node(path)),
    m_pImageQuanGuan: inLine('closed').map((path) => node(path)),
  },
});
