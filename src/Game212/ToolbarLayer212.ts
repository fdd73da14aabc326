/*
 * Gives the shared table tools this game's kit and id.
 */
import { TableTools } from '../table/widgets/buttons/TableTools';
import { kit } from './kit';

export class ToolbarLayer212 extends TableTools {
  static override id = 'ToolbarLayer212';
  protected override readonly kit = kit;
}
