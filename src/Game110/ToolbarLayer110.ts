/*
 * Gives the shared table tools this game's id and duration.
 */
import { TableTools } from '../table/widgets/buttons/TableTools';

export class ToolbarLayer106 extends TableTools {
  static override id = 'ToolbarLayer110';
  protected override readonly seconds = 0.3;
}
