import { GAMEPROPSEND, GAMEPROPSENDALL } from '../../base/class_global_data';
import { CMD_GF_SendGift, SUB_GF_SENDGIFT } from '../../base/GlobalFrame';
import { toast } from '../../Public/speech';
import { type Concern, reader } from '../Concern';
import type { Table } from '../Table';

/** Things that players throw at each other. */
export class Props implements Concern {
  constructor(private readonly table: Table) {}

  readonly hears = { [GAMEPROPSEND]: this.OnSendGiftNotify, [GAMEPROPSENDALL]: this.OnSendGiftTableNotify };
  readonly reads = {
    [SUB_GF_SENDGIFT]: reader(CMD_GF_SendGift, ({ from, to, gift }) => this.PlayGift(from, to, gift)),
  };

  /** Throws a thing at a player, and closes the card on which it was chosen, so that the flight can be seen. */
  OnSendGiftNotify({ m_iNumID, m_nSelIndex }: { m_iNumID: number; m_nSelIndex: number }) {
    this.table.m_pFriendLayer.card.ShowLayer(false);
    if (!this.table.mayTalk('旁观不能赠送礼物')) return;
    if (m_iNumID === 0 && this.isAlone) toast('桌上还没有别的玩家');
    else if (!this.table.send_gift(m_iNumID, m_nSelIndex)) toast('对方不在这张桌上');
  }

  private get isAlone() {
    const { table } = this;
    return !table.chairs.some((chair) => chair !== table.get_self_chair_id() && table.get_user_data(chair));
  }

  /** Throws a thing at all other players. */
  OnSendGiftTableNotify({ m_nSelIndex }: { m_nSelIndex: number }) {
    this.OnSendGiftNotify({ m_iNumID: 0, m_nSelIndex });
  }

  PlayGift(from: number, to: number, prop: number) {
    const [start, end] = [this.placeOf(from), this.placeOf(to)];
    if (start && end) this.table.m_pGameAnimationLayer.PlayAnim(start, end, prop);
  }

  /** Position of a player's picture in the scene. */
  private placeOf(chair: number) {
    const place = this.table.seatOf(chair)?.m_pHeadNode.node.toWorld();
    return place && this.table.node.fromWorld(place.x, place.y);
  }
}
