/*
 * Gives the common table tools this game's id and kit.
 */
import { TableTools } from '../table/widgets/buttons/TableTools';
import { kit } from './kit';

export class ToolbarLayer extends TableTools {
  static override id = 'ToolbarLayer115';
  protected override readonly kit = kit;
}
