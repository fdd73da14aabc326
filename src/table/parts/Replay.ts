import { g_the_game_room } from '../../base/room/class_game_room';
import type { Align } from '../../engine';
import { Z_ORDER } from '../../Public/overlays/zOrders';
import type { Concern } from '../Concern';
import { informing, type Table } from '../Table';
import type { TableNodes } from '../TableTraits';

/** Replays a past round at this table. */
export class Replay implements Concern {
  constructor(private readonly table: Table) {}

  enter() {
    const { isReplay, m_pReplayLayer: bar, traits } = this.table;
    if (!isReplay) return;
    for (const name of Object.keys(traits.nodes) as (keyof TableNodes)[]) {
      if (!informing.has(name)) this.table.show(name, false);
    }
    bar.node.scale = traits.replayScale ?? 1;
    this.takeBackRoom();
    bar.node.active = true;
    bar.StartCount();
  }

  /** Moves the controls to the lower edge, in front of a result that they leave in sight. */
  makeRoom() {
    if (this.table.isReplay) this.putControls({ centerX: 0, bottom: 4 }, Z_ORDER.strip);
  }

  /** Moves the controls to their usual place: at the lower edge they would lie on cards that are left. */
  takeBackRoom() {
    const { isReplay, traits } = this.table;
    if (isReplay && traits.replayPlace) this.putControls(traits.replayPlace, Z_ORDER.table);
  }

  private putControls(place: Align, zIndex: number) {
    const { node } = this.table.m_pReplayLayer;
    node.align = place;
    node.zIndex = zIndex;
    node.realign();
  }

  /** Called in each frame. */
  beat() {
    if (this.table.isReplay) this.table.m_pReplayLayer.update_tip();
  }

  /** Ends the replay when the scene ends. */
  leave() {
    if (!this.table.isReplay) return;
    g_the_game_room.stop_play_socket();
    g_the_game_room.close_room();
  }
}
