/*
 * Gives the shared table tools this game's id and time.
 */
import { TableTools } from '../table/widgets/buttons/TableTools';

export class ToolbarLayer106 extends TableTools {
  static override id = 'ToolbarLayerSRDDZ';
  protected override readonly seconds = 0.3;
}
