import type { Node } from '../../../engine';
import { SeatHead } from '../../../table/widgets/seats/SeatHead';

/** The head of a player, with a crown for the landlord or a hat for a farmer. */
export abstract class LandlordHead extends SeatHead {
  m_pLandFlag!: Node;
  m_pFarmerFlag!: Node;

  wear(hat?: 'crown' | 'straw') {
    this.m_pLandFlag.active = hat === 'crown';
    this.m_pFarmerFlag.active = hat === 'straw';
  }

  /** Shows nothing: these games don't mark players for whom the server plays. */
  override SetTuGuan() {}

  /** Shows the mark in place of the picture. */
  override SetOffline(on = true) {
    super.SetOffline(on);
    this.m_pImgHead.active = !on;
  }
}
