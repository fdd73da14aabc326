/*
 * Gives the shared gift popup an id of its own here.
 */
import { GiftPopup } from '../table/widgets/gifts/GiftPopup';

export class GetGiftNode extends GiftPopup {
  static override id = 'GetGiftNode';
}
