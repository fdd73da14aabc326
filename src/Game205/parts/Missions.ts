import { set } from '../../base/record';
import { type Concern, reader } from '../../table/Concern';
import {
  ASS_GET_GIFT,
  ASS_MISSION_INFO2,
  ASS_MISSION_INFO3,
  CMD_S_GetGift,
  CMD_S_MissionInfo2,
} from '../common/GameMessage';
import type { GameScene205 } from '../GameScene205';

/** The rewards of the hand's missions, and the gifts that players get for them. */
export class Missions implements Concern {
  constructor(private readonly table: GameScene205) {}

  readonly plays = {
    [ASS_MISSION_INFO2]: reader(CMD_S_MissionInfo2, (gifts) => {
      this.list(gifts);
      if (!this.table.isReplay) this.open();
    }),
    // The list stays for later, when the user opens it.
    [ASS_MISSION_INFO3]: reader(CMD_S_MissionInfo2, (gifts) => this.list(gifts)),
    [ASS_GET_GIFT]: reader(CMD_S_GetGift, ({ chair, gift }) => {
      this.table.m_pMissionNode.makeRoom();
      this.table.m_pGetGiftNode[this.table.viewOf(chair)]?.ShowGetGift(gift);
    }),
  };
  readonly obeys = { 礼券: this.open };

  load() {
    this.table.m_pGetGiftNode.forEach(({ node }, view) => {
      const { x, y } = this.table.m_vAnimPos[view];
      // The layout has a place for the user's own.
      if (!node.align) node.setPosition(x, y);
      node.active = false;
    });
    this.show(false);
  }

  clear() {
    this.show(false);
  }

  private open() {
    this.table.m_pMissionNode.ShowLayer(true);
  }

  private list({ nTSJGift, nZAGGift, nTQXGift }: CMD_S_MissionInfo2) {
    const { m_tMissionInfo2: missions } = this.table.data;
    set(missions, { nTSJGift, nZAGGift, nTQXGift });
    // Not in a replay, where the missions cannot be done any more.
    this.show(!this.table.isReplay);
    this.table.m_pMissionNode.SetMissionInfo2(missions);
  }

  private show(isShown: boolean) {
    this.table.child('ButtonMission').active = this.table.m_pMissionNode.node.active = isShown;
  }
}
