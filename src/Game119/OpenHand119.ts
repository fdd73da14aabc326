import { PlayedRow } from '../cards/widgets/hands/PlayedRow';
import type { Node } from '../engine';

const STEP = 18;
/** Height of the upper row that stays visible, with rank and suit. */
const LINE = 28;
/** Number of cards up to which a hand lies in one row. */
const SHORTEST_LINE = 13;

/** The whole hand of a player, as replays show it: in two rows, so that each card can be read. */
export class OpenHand extends PlayedRow {
  static override id = 'OpenHand119';

  protected override spread(cards: readonly Node[]) {
    const inLine = Math.max(SHORTEST_LINE, Math.ceil(cards.length / 2));
    const width = (Math.min(inLine, cards.length) - 1) * STEP + (cards[0]?.width ?? 0);
    const left = -this.node.anchorX * width;
    for (const [i, card] of cards.entries()) {
      card.setPosition(left + (i % inLine) * STEP + card.width / 2, -LINE * Math.floor(i / inLine));
    }
  }
}
