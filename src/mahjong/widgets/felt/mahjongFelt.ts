import { numeric } from '../../../art';
import { colour } from '../../../art/colours';
import { felt } from '../../../art/scenery/felt';
import { backdrop } from '../../../art/scenery/field';
import type { NodeData, Receivers } from '../../../engine';
import { type TableNodes, usualNodes } from '../../../table/TableTraits';
import { tableButtons } from '../../../table/widgets/buttons/tableButtons';
import { roomCorner } from '../../../table/widgets/corner/roomCorner';
import { matchHint } from '../../../table/widgets/matchHint';
import { buttonPlaces } from './buttonPlaces';
import { diamondArrow } from './tableNodes';

interface Felt {
  /** The maker's name, on the cloth while no player sits at the upper side. */
  maker: string;
  info: NodeData;
  seats: readonly NodeData[];
  clock: NodeData;
  click(command: string): Receivers;
  nodes?: TableNodes;
}

/** What lies on the felt of every mahjong table, from the cloth up to the buttons. */
export function mahjongFelt({ maker, info, seats, clock, click, nodes = usualNodes }: Felt): NodeData[] {
  // The name of a match is longer than that of a room.
  const corner = { plate: 'growing', line: 'InfoNode/room/TextRoomPass' } as const;
  const [plate, rules, ...moments] = roomCorner(nodes, corner);
  return [
    backdrop(felt('mahjong')),
    {
      name: 'watermark',
      pos: [0, 197],
      opacity: 40,
      label: {
        text: maker,
        fontSize: 50,
        serif: true,
        bold: true,
        letterSpacing: 6,
        color: numeric(colour.gold300),
      },
    },
    plate,
    ...moments,
    info,
    ...seats,
    clock,
    diamondArrow,
    // The mark hops up to the rules of friends when the player opposite has many discards.
    rules,
    matchHint('mahjong'),
    ...tableButtons(click, nodes, buttonPlaces),
  ];
}
