import type { NodeData } from '../../../engine';
import type { ButtonPlaces } from '../../../table/widgets/buttons/tableButtons';
import { type HandLine, handLines } from '../spots';

/** The place of a tool beside the tool bar's button, counted from right to left. */
const inCorner = (number: number): NodeData => ({ align: { right: 26 + 66 * number, top: 18 } });

/**
 * Places of the buttons that are not for playing cards: tools at the screen's edges, and the buttons between
 * two hands. Above a high hand, voice and chat are side by side.
 */
export function buttonPlaces(line: HandLine = 'oneRow'): ButtonPlaces {
  const { talk, buttons, middle } = handLines[line];
  const isLow = line === 'oneRow';
  const round = (right: number, bottom: number): NodeData => ({ size: [60, 60], align: { right, bottom } });
  return {
    friends: inCorner(1),
    onlookers: inCorner(2),
    // The leftmost one, because only friend tables have it: no gap is left without it.
    dissolve: inCorner(3),
    dissolveMatch: inCorner(3),
    chat: round(24, talk),
    voice: isLow ? round(24, talk + 76) : round(96, talk),
    askForCards: { align: { right: isLow ? 110 : 180, bottom: talk + 14 } },
    // In the line of a turn's buttons, so that the last plays above stay visible.
    changeTable: { pos: [middle - 97, 0], size: [156, 72], align: { bottom: buttons } },
    ready: { pos: [middle + 87, 0], size: [176, 72], align: { bottom: buttons } },
    cancelTrustee: { align: { centerX: 0, bottom: 54 } },
  };
}
