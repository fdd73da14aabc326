import type { NodeData } from '../../../engine';
import type { ButtonPlaces } from '../../../table/widgets/buttons/tableButtons';
import { type HandLine, handLines } from '../spots';

/** Tools stand beside that of the tool bar, from right to left. */
const inCorner = (number: number): NodeData => ({ align: { right: 26 + 66 * number, top: 18 } });

/**
 * Besides playing: tools at the screen's edges, and what is pressed between two hands or in place of them. Over a high
 * hand voice and chat stand side by side.
 */
export function buttonPlaces(line: HandLine = 'oneRow'): ButtonPlaces {
  const { talk, buttons, middle } = handLines[line];
  const isLow = line === 'oneRow';
  const round = (right: number, bottom: number): NodeData => ({ size: [60, 60], align: { right, bottom } });
  return {
    friends: inCorner(1),
    onlookers: inCorner(2),
    // Last, as only friends have it: where it is missing no gap is left.
    dissolve: inCorner(3),
    dissolveMatch: inCorner(3),
    chat: round(24, talk),
    voice: isLow ? round(24, talk + 76) : round(96, talk),
    askForCards: { align: { right: isLow ? 110 : 180, bottom: talk + 14 } },
    // In the line of a turn's buttons: the last plays above it stay in sight.
    changeTable: { pos: [middle - 97, 0], size: [156, 72], align: { bottom: buttons } },
    ready: { pos: [middle + 87, 0], size: [176, 72], align: { bottom: buttons } },
    cancelTrustee: { align: { centerX: 0, bottom: 54 } },
  };
}
