/*
 * Turns the trust flag of the own chair into the look of the own hand: grey, lowered and deaf to
 * touches.
 */
import type { Concern } from '../../table/Concern';
import type { GameSceneGuanPai121 } from '../GameSceneGuanPai121';

/** Darkens the own hand while the server plays for the user. */
export class Handover implements Concern {
  constructor(private readonly table: GameSceneGuanPai121) {}

  clear() {
    this.table.cardMgr.setGray(false);
  }

  refresh() {
    const { cardMgr, data, isWatching } = this.table;
    const isOn = data.m_bTuoGuan[data.GetMyChair()] && !isWatching;
    // Raised cards go down before the hand is locked, since touches could not lower them
    // afterwards.
    if (isOn) cardMgr.lowerAll(true);
    cardMgr.setGray(isOn);
    // Watching blocks touches too, but without the grey.
    cardMgr.setSelfHandCardCanTouch(!isOn && !isWatching);
  }
}
