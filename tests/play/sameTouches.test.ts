/*
 * Plays five seeded rounds of each game whose kind is below 200 and checks that leftover touch
 * state does not change what a slide raises. Stray slides disturb the hand during play; then time
 * passes, the cards are lowered and eight slides are recorded. The same eight must give equal
 * results after the scene is loaded again.
 */
import { expect, test } from 'vitest';
import { HandTouches } from '../../src/cards/widgets/hands/HandTouches';
import { type ComponentClass, stage } from '../../src/engine';
import { screens, screenTable } from './support/screens';
import { isSeen } from './support/TablePerson';

const { input } = stage;
const cardGames = screens.filter(([{ kind }]) => kind < 200);

/**
 * Looked up on each call, so slides made after the reload reach the hand that is in the scene
 * then.
 */
const hand = () => stage.scene!.getComponentsBelow(HandTouches as never as ComponentClass<HandTouches>)[0];
/** The cards of the player's hand that can be seen, from left to right. */
const cards = () => hand()['row'].filter(isSeen);

/** Slides over the hand between two places, given as parts of its length. Returns which cards are up then. */
function slide(...ends: number[]) {
  const held = cards();
  if (held.length === 0) return [];
  for (const [i, part] of ends.entries()) {
    // A part must stay below 1: with 10 cards, 0.57 picks index 5, but 1 would pick index 10, past
    // the last card.
    const { x, y, height } = held[Math.floor(part * held.length)].worldBox;
    input[i === 0 ? 'down' : 'move'](1, x + 10, y + height / 2);
  }
  input.up(1, 0, 0);
  return hand().getSelectCard();
}

/** Lowers all cards by touches on each of them. */
function layDown() {
  const { length } = cards();
  const chosen = () => hand().getSelectCard().length;
  // The limit of five touches per card ends the loop even if some card stays up.
  for (let touch = 0; touch < 5 * length && chosen() > 0; touch++) {
    const [before, place] = [chosen(), (touch % length) / length];
    // A touch that raised more cards is repeated at the same place to take that back.
    if (slide(place).length > before) slide(place);
  }
}

test.each(cardGames)(
  '$kind: whatever was touched before, the same touches raise the same cards as at a table that was just opened',
  (game, come) => {
    for (let seed = 1; seed <= 5; seed++) {
      const table = screenTable(game, seed);
      const { random } = table;
      const screen = table.join((door) => come(door, random));
      const fidget = () => {
        if (random() < 0.3) slide(random(), random());
      };
      table.playHand(fidget);
      table.startHand();
      // Seeds 1 to 5 give 3, 6, 9, 12 and 0 steps, so the last round tests a hand just dealt.
      for (let step = 0; step < 3 * (seed % 5); step++) {
        table.step();
        fidget();
      }
      const wait = () => {
        for (let second = 0; second < 12; second++) {
          screen.passTime(1);
          table.deliver();
        }
      };
      wait();
      layDown();
      // The ends are drawn once, before either run, because both runs must use the same places.
      const slides = Array.from({ length: 8 }, () => [random(), random()]);
      const used = slides.map((ends) => slide(...ends));
      stage.loadScene(stage.sceneName);
      wait();
      expect(slides.map((ends) => slide(...ends))).toEqual(used);
      table.close();
    }
  },
);
