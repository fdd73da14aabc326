import { Component, type NodeData, part, use } from '../../src/engine';
import { g_GameData } from '../../src/Game212/common/GameClientData212';
import { mahjongFelt } from '../../src/mahjong/widgets/felt/mahjongFelt';
import { TableInfo } from '../../src/mahjong/widgets/felt/TableInfo';
import { TurnClock } from '../../src/mahjong/widgets/felt/TurnClock';
import { clockNode, infoNode } from '../../src/mahjong/widgets/felt/tableNodes';
import { HandTouches } from '../../src/mahjong/widgets/hands/HandTouches';
import { MahjongHead } from '../../src/mahjong/widgets/seats/MahjongHead';
import { Seat } from '../../src/mahjong/widgets/seats/Seat';
import { seatNode } from '../../src/mahjong/widgets/seats/seatNodes';
import type { TableKit } from '../../src/mahjong/widgets/TableKit';
import { wholeScreen } from '../../src/Public/popupNodes';
import { TableTools } from '../../src/table/widgets/buttons/TableTools';
import { toolbarNode } from '../../src/table/widgets/buttons/toolbarNode';

const views = [0, 1, 2, 3];

/** The settings that every game has to give its table. */
const kit: TableKit = {
  scene: 'gallery/TrialMahjong',
  data: g_GameData,
  sounds: { playBtnClick() {}, playSecond() {}, playMusic() {} },
  largestHand: 1.18,
  discardScales: [0.96, 0.816],
  readyDiscards: () => [],
};

class Head extends MahjongHead {
  static override id = 'gallery/TrialMahjongHead';
  protected override readonly kit = kit;
}
class Tiles extends HandTouches {
  static override id = 'gallery/TrialTiles';
  protected override readonly kit = kit;
}
class Side extends Seat {
  static override id = 'gallery/TrialSide';
}
class Clock extends TurnClock {
  static override id = 'gallery/TrialClock';
  protected override readonly kit = kit;
}
class Info extends TableInfo {
  static override id = 'gallery/TrialInfo';
}
class Tools extends TableTools {
  static override id = 'gallery/TrialTools';
  protected override readonly kit = kit;
}

export class TrialMahjong extends Component {
  static override id = kit.scene;
  players!: Seat[];
  clock!: Clock;
  info!: Info;
}

const side = (view: number) =>
  seatNode({ seat: Side, head: Head, tiles: Tiles }, view, {
    places: { ...kit.data.sizes, laidOut: 0 },
    largestHand: kit.largestHand,
    discardScale: kit.discardScales[0],
  });

export const trialMahjong: NodeData = {
  name: 'Canvas',
  align: wholeScreen,
  components: [
    use(TrialMahjong, {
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
  ],
};
