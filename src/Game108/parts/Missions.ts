/*
 * Keeps the voucher amounts, offers the panel that lists them and shows what a player has won. The
 * info message stores the amounts before it decides on the button, so they are known in a replay
 * too. Button and panel node are switched together, and start hidden.
 */
import { set } from '../../base/record';
import { type Concern, reader } from '../../table/Concern';
import {
  SUB_S_GET_MISSON,
  SUB_S_MISSON_INFO,
  struct_get_mission,
  struct_mission_info,
} from '../common/GameMessage108';
import type { GameScene108 } from '../GameScene108';

/** Rewards for three special plays, in gift vouchers. */
export class Missions implements Concern {
  constructor(private readonly table: GameScene108) {}

  readonly plays = {
    [SUB_S_MISSON_INFO]: reader(struct_mission_info, (info) => {
      const { _int_three_wushik_gift, _int_four_joker_gift, _int_eight_bomb_gift } = info;
      // Copies only the three amounts; the button flag is used once and not stored.
      set(this.table.data, { _int_three_wushik_gift, _int_four_joker_gift, _int_eight_bomb_gift });
      // Not in a replay, where the missions cannot be done any more.
      this.show(info._bool_show_btn !== 0 && !this.table.isReplay);
    }),
    [SUB_S_GET_MISSON]: reader(struct_get_mission, ({ _int_chair_id: chair, _int_mission_num: amount }) =>
      this.table.m_pGetGiftNode[this.table.viewOf(chair)]?.ShowGetGift(amount),
    ),
  };
  readonly obeys = { 礼券: () => this.table.m_pMissionNode.ShowLayer(true) };

  load() {
    this.show(false);
  }

  clear() {
    this.show(false);
  }

  private show(on: boolean) {
    // One value for both, so the panel cannot stay behind without its button.
    this.table.m_pBtnMission.active = this.table.m_pMissionNode.node.active = on;
  }
}
