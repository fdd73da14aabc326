import { Toggle } from '../engine';
import { TableVoice } from './TableVoice';

/** Seconds that an onlooker's question for the cards stays ticked. */
const QUESTION_TIME = 5;

/** Onlookers, and what people throw at each other. */
export abstract class TableGuests extends TableVoice {
  protected openOnlookers() {
    this.show('onlookersPoint', false);
    if (!this.m_pLookLayer) return;
    this.m_pLookLayer.node.active = true;
    this.m_pLookLayer.ShowLayer(true);
  }

  /** The player has answered an onlooker in the list. */
  OnLookOnNotify({ m_iNumID, m_bIsAllowLookOn }: { m_iNumID: number; m_bIsAllowLookOn: boolean }) {
    this.send_allow_look(m_iNumID, m_bIsAllowLookOn);
  }

  /** An onlooker ticks the box to see the cards of the player that they watch. */
  protected askForCards(box: Toggle) {
    if (!box.isChecked) return;
    const chair = this.get_self_chair_id();
    const player = this.playerAt(chair);
    this.unschedule(this.OnApplyTimeout);
    if (this.isOnlooker && player) {
      this.send_appply_look(chair, player.dwUserID);
      this.scheduleOnce(this.OnApplyTimeout, QUESTION_TIME);
    } else box.isChecked = false;
  }

  OnApplyTimeout() {
    const box = this.nodeOf('askForCards')?.getComponent(Toggle);
    if (box) box.isChecked = false;
  }

  OnSendGiftNotify({ m_iNumID, m_nSelIndex }: { m_iNumID: number; m_nSelIndex: number }) {
    if (this.mayAct('旁观不能赠送礼物')) this.send_gift(m_iNumID, m_nSelIndex);
  }

  OnSendGiftTableNotify({ m_nSelIndex }: { m_nSelIndex: number }) {
    this.OnSendGiftNotify({ m_iNumID: 0, m_nSelIndex });
  }

  PlayGift(from: number, to: number, prop: number) {
    const [giver, taker] = [from, to].map((chair) => this.seatOf(chair)?.m_pHeadNode.node);
    if (giver && taker) this.m_pGameAnimationLayer?.PlayAnim(giver, taker, prop);
  }
}
