/*
 * Gives the inherited gift popup an id of its own and changes nothing else.
 */
import { GiftPopup } from '../table/widgets/GiftPopup';

export class GetGiftNode extends GiftPopup {
  static override id = 'GetGiftNode108';
}
