/*
 * Lays out the small pieces of a card table side by side: heads in seven states, counts of
 * remaining cards, hand tools, amount chips and hints. The nodes are declared first, by name, and
 * `show` then finds them by the same names in the finished scene and puts them into their states.
 * A name changed in one place has to change in the other.
 */
import { amountChip, handTool, nothingBeats } from '../../src/cards/widgets/buttons/tableTools';
import { CardsLeft } from '../../src/cards/widgets/seats/CardsLeft';
import { cardHeadNode } from '../../src/cards/widgets/seats/cardHeadNode';
import { cardsLeft } from '../../src/cards/widgets/seats/cardSeatNode';
import { spots } from '../../src/cards/widgets/spots';
import { Button, Label, type Node } from '../../src/engine';
import { HN_MODE_INVITE, HN_MODE_SIT } from '../../src/Public/Constant';
import { matchHint } from '../../src/table/widgets/matchHint';
import { heading, place } from '../board';
import { staged } from '../staged';
import { Head } from '../trial/cards';
import { person } from '../trial/people';

/** The states of a player's head, shown side by side. */
const states: readonly ((head: Head) => void)[] = [
  (head) => head.showTurn(true),
  (head) => head.SetIdentity('bank'),
  (head) => {
    head.SetIdentity('partner');
    head.SetYouInfo(2);
  },
  (head) => {
    head.SetIdentity('wrap');
    head.SetOffline(true);
  },
  (head) => head.SetTuGuan(true),
  (head) => head.SetMode(HN_MODE_SIT),
  (head) => head.SetMode(HN_MODE_INVITE),
];
/**
 * Used twice: to build the nodes `left27`, `left2` and `left1`, and in `show` to find each of them
 * and give it its number.
 */
const counts = [27, 2, 1];

/**
 * One head for each state, 176 apart. The name is set after the spread so that it replaces any the
 * head came with; `show` relies on `head0` to `head6`.
 */
const heads = states.map((_, i) => ({
  ...cardHeadNode(Head, 0, spots.left.look, { pos: place(110 + 176 * i, 140) }),
  name: `head${i}`,
}));

function show(scene: Node) {
  for (const [i, state] of states.entries()) {
    const head = scene.child(`head${i}`).getComponent(Head)!;
    // There are five people for seven heads, so heads 5 and 6 show persons 0 and 1 again. The
    // person is set before the state is applied.
    head.SetUserData(person(i % 5));
    state(head);
  }
  // Has to follow the loop, in which `SetUserData` gives this head its person; the long name then
  // tests the space for it.
  scene.child('head3').getComponent(Head)!.m_pTextNick.text = '一只特别爱打牌的大熊猫';
  for (const count of counts) scene.child(`left${count}`).getComponent(CardsLeft)!.show(count);
  scene.child('award/amount').getComponent(Label)!.text = 'x12';
  scene.child('points/amount').getComponent(Label)!.text = 105;
  scene.child('off').getComponent(Button)!.interactable = false;
  for (const name of ['none', 'ImageMatchTableHint']) scene.child(name).active = true;
}

export default staged(
  'card table, pieces',
  'cards',
  [
    heading('轮到谁、身份、名次、离线、托管、空位', 40, 50),
    ...heads,
    heading('剩余张数、报警', 40, 290),
    ...counts.map((count, i) => cardsLeft(`left${count}`, { pos: place(90 + 110 * i, 430) }, 66)),
    heading('手牌工具、计数', 420, 290),
    handTool('on', '理牌', null, { pos: place(466, 350) }),
    handTool('off', '炸弹', null, { pos: place(570, 350) }),
    handTool('long', '五十K', null, { pos: place(684, 350) }),
    amountChip('award', '奖', { pos: place(461, 420) }),
    amountChip('points', '分', { pos: place(556, 420) }),
    heading('提示', 420, 500),
    { ...nothingBeats('none'), align: undefined, pos: place(570, 560) },
    { ...matchHint('cards'), pos: place(960, 560) },
  ],
  show,
);
