/*
 * Gives the shared table tools this game's id and kit.
 */
import { TableTools } from '../table/widgets/buttons/TableTools';
import { kit } from './kit';

export class ToolbarLayer extends TableTools {
  static override id = 'ToolbarLayer';
  protected override readonly kit = kit;
}
