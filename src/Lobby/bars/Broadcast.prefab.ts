/*
 * Builds the broadcast strip as node data: a clickable silk ground and, inside it, a clipped
 * window with a single label that the Broadcast component fills, fades and scrolls.
 */
import { text } from '../../art';
import { textOn } from '../../art/colours';
import { broadcastStrip } from '../../art/parts/lobbyBars';
import { darkens, Label, type NodeData, part, type Receivers, use } from '../../engine';
import { Broadcast } from './Broadcast';

/** The strip for broadcasts; an alignment may stretch it. */
export function broadcast(
  width: number,
  { click, ...place }: NodeData & { click?: Receivers } = {},
): NodeData {
  // At a width of 600 the window is 520 wide; its margins, 56 and 24, make up the other 80.
  return {
    name: 'Broadcast',
    ...place,
    size: [width, 48],
    sprite: { picture: broadcastStrip('silk') },
    button: { click, looks: darkens },
    components: [use(Broadcast, { text: part(Label, 'view/text') })],
    children: [
      {
        name: 'view',
        anchor: [0, 0.5],
        align: { left: 56, right: 24 },
        size: [width - 80, 40],
        clip: true,
        children: [text('', 22, textOn.paper, { name: 'text', anchor: [0, 0.5], style: { align: 'left' } })],
      },
    ],
  };
}
