/*
 * Builds a strip with one line of text that is cut off at the edges of an inner view. Broadcast
 * receives the label by its path.
 */
import { text } from '../art';
import { textOn } from '../art/colours';
import { broadcastStrip } from '../art/parts/lobbyBars';
import { darkens, Label, type NodeData, part, type Receivers, use } from '../engine';
import { Broadcast } from './Broadcast';

/** The strip, as long as the lobby has room for it. */
export function broadcast(
  width: number,
  { click, ...place }: NodeData & { click?: Receivers } = {},
): NodeData {
  // For a width of 600 the view is 520 wide and shifted by 16, leaving 56 free on the left and 24
  // on the right.
  const room = width - 80;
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
        pos: [16, 0],
        size: [room, 40],
        clip: true,
        children: [text('', 22, textOn.paper, { name: 'text', pos: [-room / 2, 0], anchor: [0, 0.5] })],
      },
    ],
  };
}
