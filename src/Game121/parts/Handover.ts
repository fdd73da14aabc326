import { SUB_S_USER_TRUST } from '../../cards/bombs/messages';
import { type Concern, reader } from '../../table/Concern';
import type { GameSceneGuanPai121 } from '../GameSceneGuanPai121';
import { struct_user_trust } from '../logic/GameMessageGUANPAI';

/** Darkens the own hand while the server plays for the user. */
export class Handover implements Concern {
  constructor(private readonly table: GameSceneGuanPai121) {}

  readonly plays = {
    [SUB_S_USER_TRUST]: reader(struct_user_trust, ({ _int_chair_id: chair }) => {
      if (chair === this.table.data.GetMyChair()) this.show();
    }),
  };

  clear() {
    this.table.cardMgr.setGray(false);
  }

  show() {
    const { cardMgr, data, isWatching } = this.table;
    const isOn = data.m_bTuoGuan[data.GetMyChair()] && !isWatching;
    if (isOn) cardMgr.lowerAll(true);
    cardMgr.setGray(isOn);
    cardMgr.setSelfHandCardCanTouch(!isOn && !isWatching);
  }
}
