import { afterEach, expect, test, vi } from 'vitest';
import { Turns } from '../../../server/games/Turns';
import { Button, type Node, stage as tree } from '../../../src/engine';
import { MahjongPerson } from '../support/MahjongPerson';
import { type Screen, screens, screenTable } from '../support/screens';
import { canBePressed } from '../support/TablePerson';
import { manners } from './manners';

/** Seconds that each message takes, that people wait for an effect before they touch again, and that pass at a time. */
const DELAY = 1.5;
const PATIENCE = 2.875;
const STEP = 0.125;

const hands = 10 * Number(process.env.SEEDS ?? 1);
type Table = ReturnType<typeof screenTable>;

afterEach(() => {
  vi.restoreAllMocks();
});

/** Notes each answer that the server takes from a chair: when it was sent, and from when on its question could be seen. */
function noteAnswers({ network, serverGame }: Table, own: number) {
  const seenFrom = new Map<Turns, number>();
  let mover = -1;
  const { ask } = Turns.prototype;
  vi.spyOn(Turns.prototype, 'ask').mockImplementation(function (this: Turns, chair, seconds) {
    // What follows at once from the own answer is expected.
    if (chair === own && mover !== own) seenFrom.set(this, network.time + DELAY);
    ask.call(this, chair, seconds);
  });
  const answers: { sub: number; sentAt: number; seenFrom: number }[] = [];
  const receive = serverGame.receive.bind(serverGame);
  vi.spyOn(serverGame, 'receive').mockImplementation((chair, packet) => {
    const open = chair === own ? [...seenFrom].filter(([turns]) => turns.isAsked(own)) : [];
    mover = chair;
    receive(chair, packet);
    mover = -1;
    for (const [turns, from] of open) {
      if (!turns.isAsked(own))
        answers.push({ sub: packet.sub, sentAt: network.time - DELAY, seenFrom: from });
    }
  });
  return answers;
}

/** The buttons for an answer, but not for a play, which may follow another one. */
const answerButtons = () =>
  tree
    .scene!.getComponentsBelow(Button)
    .map(({ node }) => node)
    .filter((node) => /^(btnNode|A.+Panel|ActionNode)$/.test(node.parent!.name))
    .filter((node) => canBePressed(node) && !/^(out|Button_play)$/.test(node.name));

const middleOf = ({ worldBox: { x, y, width, height } }: Node) => [x + width / 2, y + height / 2];

function wait(table: Table, seconds: number) {
  for (let waited = 0; waited < seconds; waited += STEP) table.pass(STEP);
}

/** Plays a hand. When a touch has no effect, the player touches again: the same place, or another answer. */
function playHand(table: Table, screen: Screen) {
  const touches = vi.spyOn(tree.input, 'down');
  table.startHand();
  while (table.isPlaying) {
    wait(table, STEP);
    if (table.random() < 0.95 || !screen.move()) continue;
    const [, ...same] = touches.mock.lastCall!;
    wait(table, PATIENCE);
    const places = [same, ...answerButtons().map(middleOf)];
    const [x, y] = places[Math.floor(places.length * table.random())];
    tree.input.rest();
    tree.input.down(1, x, y);
    tree.input.up(1, x, y);
  }
}

test.each(screens)(
  '$kind: on a slow line a second touch answers no question that is not on the screen yet',
  (game, come) => {
    const { early = [] } = manners[game.kind];
    let taken = 0;
    for (let seed = 1; seed <= hands; seed++) {
      const table = screenTable(game, seed);
      const screen = table.join((door) => come(door, table.random));
      if (screen instanceof MahjongPerson) screen.letsGo = true;
      const answers = noteAnswers(table, 0);
      table.network.delay = DELAY;
      playHand(table, screen);
      taken += answers.length;
      const unseen = answers.filter(({ sentAt, seenFrom }) => seenFrom - sentAt > STEP / 2);
      expect(unseen.filter(({ sub }) => !early.includes(sub))).toEqual([]);
      vi.restoreAllMocks();
      table.close();
    }
    expect(taken).toBeGreaterThan(hands);
  },
);
