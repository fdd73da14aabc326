/*
 * Poses trial tables for tiles and for cards, without a game behind them. The code sets heads,
 * hands, clocks and played cards directly on the widgets, and the card tables share one pose for
 * four or five seats. In the lists of seats the viewer stands third, so view 2 is the viewer
 * throughout.
 */
import { g_the_global_data } from '../../src/base/class_global_data';
import { GS_PLAYING } from '../../src/base/GlobalFrame';
import { g_the_game_room } from '../../src/base/room/class_game_room';
import { cards } from '../../src/cards/testing/notation';
import { ownSpot, spots } from '../../src/cards/widgets/spots';
import { Label, type Node } from '../../src/engine';
import type { TableScene } from '../../src/table/TableScene';
import { posed } from '../staged';
import { TrialCards, trialCards } from '../trial/cards';
import { TrialMahjong, trialMahjong } from '../trial/mahjong';
import { person } from '../trial/people';

const { top, left, own, right, upperLeft, upperRight, lowerLeft, lowerRight } = spots;

const hand = [0x11, 0x12, 0x13, 0x16, 0x17, 0x18, 0x22, 0x22, 0x25, 0x26, 0x27, 0x41, 0x41, 0x46];

const twentySeven = 'RJ BJ 2s 2h As Ah Ac Ks Kd Qh Qc Js Jd 10s 10s 10h 10c 10d 8s 8c 7h 7d 6s 5h 5c 4h 3s';

/** Shows the rules in the corner, and hides the buttons to get ready. */
function begin(table: TableScene, rules: string) {
  table.rules.show(rules);
  for (const button of ['ready', 'changeTable'] as const) table.show(button, false);
}

/**
 * By view. An empty string means nothing lies there, and a fifth seat has no element at all; both
 * are skipped.
 */
const plays = ['Js Jh Jc 4s 4h', 'Kh Kc Kd Ks Kh Kc Kd Ks Kh', '', '9s 9h 9c 9d'];

/** In the middle of a hand; the viewer has the turn. */
function play(scene: Node) {
  const table = scene.getComponent(TrialCards)!;
  const { seats, heads, played, ownHand } = table;
  for (const [view, seat] of seats.entries()) {
    // Turns a view into a chair so that the viewer gets chair 0: four seats give 2, 3, 0, 1 and
    // five give 3, 4, 0, 1, 2.
    const chair = (view + seats.length - 2) % seats.length;
    heads[view].SetUserData(person(chair));
    // Not every seat has a counter. View 1 is nearly out, with 2 cards; the others have 23 less
    // their view.
    seat.cardsLeft?.show(view === 1 ? 2 : 23 - view);
    scene.child(`award${view}/amount`).getComponent(Label)!.text = `x${view}`;
    if (!plays[view]) continue;
    played[view].node.active = true;
    played[view].show(cards(plays[view]));
  }
  heads[1].SetYouInfo(1);
  heads[2].SetIdentity('bank');
  heads[2].showTurn(true);
  seats.at(-1)!.say('BuChu');
  // The last seat passes, so its cards are hidden again. This must follow the loop, which has
  // shown four nines there at a table of four.
  played.at(-1)!.node.active = false;
  seats[2].clock.SetClock(1, 12);
  ownHand.deal(cards(twentySeven));
  // Lifts all five tens; the cards must have been dealt before they can be raised.
  ownHand.setCardsUp(cards('10s 10s 10h 10c 10d'), true);
  scene.child('middle/base').getComponent(Label)!.text = 1;
  const buttons = scene.child('btnNode');
  // A table of five seats does without the pass button.
  for (const button of buttons.children) button.active = seats.length < 5 || button.name !== 'pass';
  table.set_game_status(GS_PLAYING);
  begin(table, 'Torvan双剑好友场, 共8局/第3局,房号612345');
}

export default [
  posed('trial table, 14 tiles', trialMahjong, (scene) => {
    const table = scene.getComponent(TrialMahjong)!;
    const { players, clock, info } = table;
    for (const [view, { m_pHeadNode, m_pMahNode }] of players.entries()) {
      m_pHeadNode.SetUserData(person((view + 2) % 4));
      // Just the viewer's tiles are known; the other hands get no more than the count of 14.
      if (view === 2) m_pMahNode.HandMahSet(hand, hand.length);
      else m_pMahNode.HandMahSet2(view, hand.length);
    }
    players[3].m_pHeadNode.SetBanker();
    clock.SetClock(2, 1, 12);
    info.SetWallCount(80);
    info.SetBase(100);
    begin(table, '四人，底注100');
  }),
  posed('trial table, 27 cards', trialCards([top, right, own, left], 'oneRow'), (scene) => play(scene)),
  posed('trial table, bill', trialCards([top, right, own, left], 'oneRow'), (scene) => {
    play(scene);
    // The user and the owner of the table differ, so the bill is seen by somebody who doesn't own
    // the table. Both are set before it opens.
    g_the_global_data._the_user_data._int_user_id = 2;
    g_the_game_room._the_table_info2.dwTableOwner = 1;
    scene.getComponent(TrialCards)!.bill.ShowRoundEnd({ nWinLose: [30, -10, 0, -20] });
  }),
  posed(
    'trial table, five seats',
    trialCards([upperLeft, lowerLeft, ownSpot('piles'), lowerRight, upperRight], 'piles'),
    (scene) => play(scene),
  ),
];
