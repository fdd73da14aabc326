/*
 * Checks how long the result of a hand stays open while the server moves the user, the line drops
 * or the next hand begins. The tests run whole scenes of two games on a simulated stage: they feed
 * in server messages, let seconds pass and then look at the end layer and its buttons. Since the
 * result and the tiles are cleared at different times, the tests look at both or at what follows
 * from them.
 */
import { expect, test } from 'vitest';
import {
  INVALID_CHAIR,
  INVALID_TABLE,
  ROOMMODE_MATCH,
  US_FREE,
  US_LOOKON,
  US_PLAY,
  US_SIT,
} from '../../base/GlobalDef';
import { GS_FREE, GS_PLAYING } from '../../base/GlobalFrame';
import { changes } from '../../base/room/testing';
import type { ComponentClass, NodeData } from '../../engine';
import { GameScene205 } from '../../Game205/GameScene205';
import { scene as scene205 } from '../../Game205/GameScene205.prefab';
import { GameScene212 } from '../../Game212/GameScene212';
import { scene as scene212 } from '../../Game212/GameScene212.prefab';
import { sitAt } from '../../table/testing';
import { CMD_S_GameDice } from '../messages';
import { ASS_DICE, SUB_S_GAMEEND, SUB_S_GAMEEND3 } from '../subIds';
import { inHand } from '../testing/inHand';
import type { MahjongScene } from './MahjongScene';

type Table = ReturnType<typeof inHand>;

/** A match seats its players anew after each hand. */
function move(table: Table) {
  // The user gets another table and chair while the result is still open.
  changes(table.line, 7, { wTableID: 3, wChairID: 2, cbUserStatus: US_SIT });
  return table;
}
/**
 * Takes only what it needs, so that tables from `inHand` and from `sitAt` both fit.
 */
function comeBackToOthers({ line, comeBack }: Pick<Table, 'line' | 'comeBack'>) {
  // User 10 loses the seat before the line is back, so the user returns to a changed company.
  changes(line, 10, { wTableID: INVALID_TABLE, wChairID: INVALID_CHAIR, cbUserStatus: US_FREE });
  const back = comeBack();
  // The state after the return is that of a table without a running hand, so nothing in it calls
  // for the result to close.
  back.show(GS_FREE, new Uint8Array(129));
  return back;
}

const games: [name: string, scene: ComponentClass<MahjongScene>, layout: NodeData][] = [
  ['205', GameScene205, scene205],
  ['212', GameScene212, scene212],
];
// Every game runs with every kind of news, which makes six cases. `seconds` is the time between
// the result and the news: 0 lets the move arrive before the stage has run at all.
test.each(
  games.flatMap((game) => [
    { game, news: 'seats the user elsewhere at once', seconds: 0, happens: move },
    { game, news: 'seats the user elsewhere later', seconds: 3, happens: move },
    { game, news: 'brings others while the line is away', seconds: 3, happens: comeBackToOthers },
  ]),
)('$game.0: a result that is not read yet stays when the server $news, until the next hand', (row) => {
  const { game, seconds, happens } = row;
  const table = inHand(game[1], game[2], 13);
  const { stage, scene } = table;
  table.say(SUB_S_GAMEEND, new scene.protocol.GameEnd());
  stage.run(seconds);
  // After a return, messages must go through what `comeBack` gave, so `say` is taken from the
  // outcome and not from the first table.
  const { say } = happens(table);
  stage.run(3);
  const isSeen = () => [scene.m_pEndLayer.node.opacity, scene.m_pEndLayer.m_pBtnReady.activeInHierarchy];
  // The user's hand had 13 tiles, so the zeros prove that the table was cleared under the result,
  // which is still fully visible and offers its ready button.
  expect([...isSeen(), ...scene.data.m_nHandCount]).toEqual([255, true, ...scene.chairs.map(() => 0)]);
  // The dice open the next hand. This clears the table once more, and `stays` held only for the
  // first time.
  say(ASS_DICE, new CMD_S_GameDice());
  stage.run(1);
  expect(scene.m_pEndLayer.node.active).toBe(false);
});

test.each(games)('%s: no result lies over the hand that a match leads the user into', (...game) => {
  const [, type, layout] = game;
  const { stage, line, scene, say, show } = sitAt(type, layout, US_PLAY, { _int_room_mode: ROOMMODE_MATCH });
  show(GS_PLAYING, new Uint8Array(129));
  say(SUB_S_GAMEEND, new scene.protocol.GameEnd());
  changes(line, 7, { wTableID: 3, wChairID: 2, cbUserStatus: US_SIT });
  // Makes sure that the result has outlived the move; otherwise the last check would prove
  // nothing.
  expect(scene.isSettling).toBe(true);
  // The hand has begun while the user was on the way: only the state of the table tells of it.
  show(GS_PLAYING, new Uint8Array(129));
  stage.run(2);
  expect(scene.m_pEndLayer.node.active).toBe(false);
});

// The bill must not cover a hand's result that is still unread, even if the line was lost in
// between. It is then offered by a button.
test.each(games)('%s: the bill waits behind a result of friends that has stayed, too', (...game) => {
  const [, type, layout] = game;
  const table = sitAt(type, layout, US_PLAY, { _int_station: 5 });
  table.show(GS_PLAYING, new Uint8Array(129));
  table.say(SUB_S_GAMEEND, new table.scene.protocol.GameEnd());
  comeBackToOthers(table).say(SUB_S_GAMEEND3, new table.scene.protocol.GameEnd3());
  table.stage.run(2);
  const { m_pBtnBill, m_pBtnDiss } = table.scene.m_pEndLayer;
  expect([m_pBtnBill.active, m_pBtnDiss.active]).toEqual([true, false]);
  table.stage.tap(m_pBtnBill.path);
  // The tap opens the bill itself: its button goes and the one for leaving it appears.
  expect([m_pBtnBill.active, m_pBtnDiss.active]).toEqual([false, true]);
});

test.each(games)('%s: after a hand for gold everybody may change the table, onlookers, too', (...game) => {
  const [, type, layout] = game;
  // Each status gets a scene of its own, so the first result can't influence the second.
  const isOffered = [US_SIT, US_LOOKON].map((status) => {
    const { scene, say, show } = sitAt(type, layout, status);
    show(GS_PLAYING, new Uint8Array(129));
    say(SUB_S_GAMEEND, new scene.protocol.GameEnd());
    return scene.child('ButtonChangeTable').active;
  });
  expect(isOffered).toEqual([true, true]);
});
