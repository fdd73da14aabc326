import type { Node } from '../../../engine';
import { SeatHead } from '../../../table/widgets/seats/SeatHead';

/** A player of a landlord game, with a crown or with a farmer's hat. */
export abstract class LandlordHead extends SeatHead {
  m_pLandFlag!: Node;
  m_pFarmerFlag!: Node;

  wear(hat?: 'crown' | 'straw'): void {
    this.m_pLandFlag.active = hat === 'crown';
    this.m_pFarmerFlag.active = hat === 'straw';
  }

  /** Nobody sees for whom the server plays. */
  override SetTuGuan(): void {}

  /** The mark stands where the face was. */
  override SetOffline(on: boolean): void {
    super.SetOffline(on);
    this.m_pImgHead.active = !on;
  }
}
