import type { NodeData } from '../../../engine';
import type { ButtonPlaces } from '../../../table/widgets/buttons/tableButtons';

const atRight = (y: number): NodeData => ({ pos: [0, y], size: [60, 60], align: { right: 24 } });
const atLeft = (y: number): NodeData => ({ pos: [0, y], size: [54, 54], align: { left: 35 } });

/**
 * Places of the common buttons on a mahjong table: above the user's head, beside their hand, and
 * at the right edge.
 */
export const buttonPlaces: ButtonPlaces = {
  friends: atLeft(-24),
  onlookers: atLeft(-90),
  dissolve: { align: { right: 92, top: 18 } },
  askForCards: { align: { right: 92, bottom: 154 } },
  changeTable: { pos: [-130, -190] },
  ready: { pos: [130, -190] },
  cancelTrustee: { align: { centerX: 300, bottom: 146 } },
  voice: atRight(-108),
  chat: atRight(-184),
};
/** The button for missions, above the one for voice messages. */
export const giftPlace = atRight(-40);
