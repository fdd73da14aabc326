/*
 * Builds a sample card table for three players and shows it in two phases, bidding and playing.
 * `table` declares the nodes and binds a `SampleTable` to them by path, with the hand and bottom
 * cards as its data. Once the scene stands, `seat` fills in people, counts and the buttons of the
 * phase; the playing entry then adds laid and raised cards through `SampleCards`.
 */
import { landlordCrown } from '../../src/art/marks/hats';
import { playerPicture } from '../../src/art/playerPictures';
import { cardsLeft } from '../../src/cards/widgets/cardNodes';
import { landlordCardsNode } from '../../src/cards/widgets/landlordCardsNode';
import { DigitLabel, Label, type Node, type NodeData, node, part, Sprite, to, use } from '../../src/engine';
import { call, head, roomPlate, tools, turnButtons } from '../cardTable/nodes';
import { SampleCards, SampleTable } from '../cardTable/SampleTable';
import { staged } from '../staged';

/**
 * Seventeen cards. With 17 for each of the two others and three at the bottom, the bidding entry
 * accounts for 3 × 17 + 3 = 54 cards.
 */
const dealt = [
  0x42, 0x32, 0x22, 0x31, 0x21, 0x3d, 0x0d, 0x2c, 0x1c, 0x3b, 0x2b, 0x3a, 0x39, 0x29, 0x18, 0x37, 0x03,
];
/**
 * Twenty cards: seventeen dealt and the three from the bottom, which are among them.
 */
const landlordHand = [
  ...[0x42, 0x41, 0x32, 0x22, 0x31, 0x21, 0x11, 0x3d, 0x0d, 0x2c, 0x1c, 0x0c],
  ...[0x3b, 0x2b, 0x39, 0x29, 0x18, 0x28, 0x37, 0x03],
];

const beside = { size: 84, words: { side: 'below', width: 136 } } as const;
const wholeScreen = { left: 0, right: 0, top: 0, bottom: 0 };

const playButtons = turnButtons('playing', 20, [
  { name: 'pass', kind: 'paper', words: '不出', width: 176, click: to(SampleTable, 'OnPass') },
  { name: 'hint', kind: 'jade', words: '提示', width: 176, click: to(SampleTable, 'OnHint') },
  { name: 'out', kind: 'gold', words: '出牌', width: 200, click: to(SampleTable, 'OnPlay') },
]);
const bids = ['不叫', '1分', '2分', '3分'] as const;
/**
 * The index of a bid is its points. Index 0 is the refusal and, being falsy, gets the paper
 * button, while 1 to 3 are gold. Only the bid of 1 is switched off, as if it could no longer be
 * made.
 */
const bidButtons = turnButtons(
  'bidding',
  16,
  bids.map((words, points) => ({
    name: `bid${points}`,
    kind: points ? 'gold' : 'paper',
    words,
    width: 156,
    click: to(SampleTable, 'OnBid', words),
    off: points === 1,
  })),
);

/**
 * The paths given to `SampleTable` start at this node, so they depend on the names of the children
 * below: `playing/clock/Num`, for example, lies within `playButtons`. The calls inside `calls`
 * start out inactive; the ones visible in the entries are separate nodes beside the table.
 */
const table = (hand: readonly number[], bottom: readonly number[]): NodeData => ({
  name: 'table',
  align: wholeScreen,
  components: [
    use(SampleTable, {
      hand,
      bottom,
      cards: part(SampleCards, 'pokerui'),
      playing: node('playing'),
      bidding: node('bidding'),
      calls: node('calls'),
      crown: node('own/crown'),
      multiple: part(Label, 'pokerui/bottom/multiple'),
      clocks: [part(DigitLabel, 'playing/clock/Num'), part(DigitLabel, 'bidding/clock/Num')],
    }),
  ],
  children: [
    landlordCardsNode(SampleCards),
    roomPlate,
    ...tools,
    head('left', beside, { left: 48, top: 150 }),
    head('right', beside, { right: 48, top: 150 }),
    head('own', { size: 84, words: { side: 'right', width: 150 } }, { left: 24, bottom: 202 }, [
      { name: 'crown', pos: [-30, 40], sprite: { picture: landlordCrown() } },
    ]),
    cardsLeft('leftCount', { align: { left: 200, top: 158 } }),
    cardsLeft('rightCount', { align: { right: 200, top: 158 } }),
    {
      name: 'calls',
      align: wholeScreen,
      children: ['不出', '不叫'].map((words) => ({
        ...call(words, { centerX: 0, centerY: 6 }),
        active: false,
      })),
    },
    playButtons,
    bidButtons,
  ],
});

/**
 * The keys are the names of the three head nodes, which `seat` looks up. Each value gives the
 * face, the name and the gold as it is written.
 */
const players = {
  left: [1, '听雨', '86.2万'],
  right: [7, '南山客', '9.8万'],
  own: [2, '清风明月', '128.6万'],
} as const;

/** What both phases have in common. */
function seat(table: Node, isPlaying: boolean, left: number, right: number) {
  for (const [name, [face, nick, gold]] of Object.entries(players)) {
    const head = table.child(name);
    head.child('ImageHead').getComponent(Sprite)!.picture = playerPicture(face);
    head.child('TextNick').getComponent(Label)!.text = nick;
    head.child('money/TextGold').getComponent(Label)!.text = gold;
    // The light marks whose turn it is, here the own seat in both phases.
    head.child('light').active = name === 'own';
  }
  // The crown appears together with the playing buttons, as there is no landlord during the
  // bidding. The next line shows the bidding buttons in exactly the opposite case, so one group is
  // visible at a time.
  table.child('own/crown').active = table.child('playing').active = isPlaying;
  table.child('bidding').active = !isPlaying;
  table.child('leftCount/CardNum').getComponent(DigitLabel)!.text = left;
  table.child('rightCount/CardNum').getComponent(DigitLabel)!.text = right;
  table.child('pokerui/bottom/base').getComponent(Label)!.text = 1;
  // The multiple is 1 during the bidding and a sample 12 in play, while the base stays 1.
  table.child('pokerui/bottom/multiple').getComponent(Label)!.text = isPlaying ? 12 : 1;
}

export default [
  staged(
    'card table',
    'cards',
    [table(landlordHand, []), call('不出', { right: 280, top: 171 })],
    (scene) => {
      const table = scene.child('table');
      seat(table, true, 11, 6);
      const cards = table.getComponentBelow(SampleCards)!;
      // The same three cards are part of `landlordHand`, since the landlord has taken them up.
      cards.setTopCard([0x3d, 0x37, 0x03]);
      cards.showOutCard(2, true, [0x34, 0x14, 0x24, 0x35, 0x05]);
      cards.showOutCard(1, true, [0x2a, 0x1a, 0x0a, 0x36, 0x16]);
      // All four cards are in `landlordHand`; raised cards must be chosen from the hand that the
      // table was built with.
      cards.setSelsCardsUp([0x2c, 0x1c, 0x0c, 0x37], true);
    },
  ),
  staged(
    'card table, bidding',
    'cards',
    [
      table(dealt, [0x04, 0x1a, 0x41]),
      call('1分', { left: 286, top: 171 }),
      call('不叫', { right: 280, top: 171 }),
    ],
    (scene) => seat(scene.child('table'), false, 17, 17),
  ),
];
