/*
 * Binds the inherited table tools to this game's id and kit.
 */
import { TableTools } from '../table/widgets/buttons/TableTools';
import { kit } from './kit';

export class ToolbarLayer extends TableTools {
  static override id = 'ToolbarLayer108';
  protected override readonly kit = kit;
}
