/*
 * Poses the ranking panel for the gallery with gate answers made up here. Entries open a tab first
 * and then hand the layer a message, so the answer arrives on a panel that is already showing.
 */
import { type Node, Toggle } from '../../src/engine';
import { RankLayer } from '../../src/Lobby/ranks/RankLayer';
import { rankLayer } from '../../src/Lobby/ranks/RankLayer.prefab';
import { signedIn } from '../account';
import type { Entry } from '../entries';

const names = ['山里人家', '晚风', '清风明月', '听雨', '南山客', '一只特别爱打麻将的大熊猫来了'];
/**
 * Shares its index with the names. From the seventh place on, both start again and the amount
 * loses a digit: index 6 gives 12,345,678. A `selfrank` must be 0 or 1 to 6, or `selfgold` would
 * be undefined; 3 gives 2,567,890.
 */
const amounts = [123_456_789, 8_620_000, 2_567_890, 981_200, 764_500, 98_000];

/**
 * The gate's answer. `selfrank` is the player's place; `flag` tells whether the player has taken the award.
 */
const ranking = (selfrank: number, flag?: number) => ({
  all: 30,
  page: 0,
  selfrank,
  selfgold: selfrank ? amounts[selfrank - 1] : 0,
  ranklist: Array.from({ length: 10 }, (_, i) => ({
    userid: i + 1 === selfrank ? 1048576 : 2000 + i,
    head: [10, 4, 2, 1, 7, 6][i % 6],
    sex: i % 2,
    nick: names[i % 6],
    gold: Math.floor(amounts[i % 6] / 10 ** Math.floor(i / 6)),
    ...(i + 1 === selfrank && { flag }),
  })),
});

/**
 * Both ends of a range count, and the ranges follow each other without a gap, so place 7 falls in
 * the last.
 */
const rankaward = [
  { from: 1, to: 1, gold: 100_000, diamond: 50 },
  { from: 2, to: 2, gold: 50_000, diamond: 30 },
  { from: 3, to: 3, gold: 30_000, diamond: 20 },
  { from: 4, to: 10, gold: 10_000, diamond: 5 },
];

const open =
  (tab: string, run: (layer: RankLayer) => void = () => {}) =>
  (stage: Node) => {
    const layer = stage.getComponentBelow(RankLayer)!;
    layer.show();
    layer.node.child(`panel/tabs/${tab}`).getComponent(Toggle)!.isChecked = true;
    // Runs last; without a `run` the tab stays open with no answer given.
    run(layer);
  };

const week = (name: string, selfrank: number, flag?: number) =>
  signedIn(
    `ranks, ${name}`,
    rankLayer,
    open('week', (layer) => layer.OnWSMessage('rankweek', ranking(selfrank, flag))),
  );

export default [
  week('award to fetch', 3, 0),
  week('award fetched', 3, 1),
  week('not ranked', 0),
  signedIn(
    'ranks, gold',
    rankLayer,
    open('total', (layer) => layer.OnWSMessage('rankgold', ranking(5))),
  ),
  signedIn(
    'ranks, awards',
    rankLayer,
    open('awards', (layer) => layer.OnWSMessage('rankaward', { rankaward })),
  ),
  signedIn(
    'ranks, nobody',
    rankLayer,
    open('week', (layer) => layer.OnWSMessage('rankweek', { all: 0 })),
  ),
  signedIn('ranks, no gate', rankLayer, open('week')),
] satisfies Entry[];
