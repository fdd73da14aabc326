/*
 * Builds a four-seat mahjong table out of the game's own widgets, as a node tree for the gallery.
 * The root node carries the table component, and its children are the felt with seats, clock and
 * info, then the toolbar and the overlays. The component gets hold of its seats, clock and info
 * through parts that give a class and a node name, so both must match what the node builders
 * create.
 */
import { type NodeData, part, use } from '../../src/engine';
import { g_GameData } from '../../src/Game212/common/GameClientData212';
import { mahjongFelt } from '../../src/mahjong/widgets/felt/mahjongFelt';
import { TableInfo } from '../../src/mahjong/widgets/felt/TableInfo';
import { TurnClock } from '../../src/mahjong/widgets/felt/TurnClock';
import { clockNode, infoNode } from '../../src/mahjong/widgets/felt/tableNodes';
import { HandTouches } from '../../src/mahjong/widgets/hands/HandTouches';
import { MahjongHead } from '../../src/mahjong/widgets/seats/MahjongHead';
import { Seat } from '../../src/mahjong/widgets/seats/Seat';
import { seatNode } from '../../src/mahjong/widgets/seats/seatNodes';
import { wholeScreen } from '../../src/Public/popupNodes';
import { overlayParts, tableOverlays } from '../../src/table/tableNodes';
import { TableTools } from '../../src/table/widgets/buttons/TableTools';
import { toolbarNode } from '../../src/table/widgets/buttons/toolbarNode';
import { TrialTable } from './TrialTable';

/**
 * One number for each seat. The nodes, the `PlayerUI` parts and the count given to the overlays
 * come from this list, so they stay in step.
 */
const views = [0, 1, 2, 3];

/**
 * This class and the five after it change nothing but the id, under which the trial's variants
 * stand beside the widgets they extend.
 */
class Head extends MahjongHead {
  static override id = 'gallery/TrialMahjongHead';
}
class Tiles extends HandTouches {
  static override id = 'gallery/TrialTiles';
}
class Side extends Seat {
  static override id = 'gallery/TrialSide';
}
class Clock extends TurnClock {
  static override id = 'gallery/TrialClock';
}
class Info extends TableInfo {
  static override id = 'gallery/TrialInfo';
}
class Tools extends TableTools {
  static override id = 'gallery/TrialTools';
}

export class TrialMahjong extends TrialTable {
  static override id = 'gallery/TrialMahjong';
  override readonly data = g_GameData;
  players: Seat[] = [];
  clock!: Clock;
  info!: Info;

  /**
   * Hands out the very array in `players`, not a copy.
   */
  get seats() {
    return this.players;
  }
}

/**
 * `laidOut` comes after the spread, so its 0 wins over a value in the shared sizes, which stay as
 * they are.
 */
const side = (view: number) =>
  seatNode({ seat: Side, head: Head, tiles: Tiles }, view, {
    places: { ...g_GameData.sizes, laidOut: 0 },
    largestHand: 1.18,
    discardScales: [0.96, 0.816],
  });

export const trialMahjong: NodeData = {
  name: 'Canvas',
  align: wholeScreen,
  components: [
    use(TrialMahjong, {
      ...overlayParts,
      players: views.map((view) => part(Side, `PlayerUI${view}`)),
      clock: part(Clock, 'ClockNode'),
      info: part(Info, 'InfoNode'),
    }),
  ],
  children: [
    ...mahjongFelt({
      maker: '四人麻将',
      info: infoNode(Info),
      seats: views.map(side),
      clock: clockNode(Clock),
      click: () => null,
    }),
    toolbarNode(Tools),
    ...tableOverlays(TrialMahjong.id, views.length),
  ],
};
