/*
 * The common table tools under an id of this game.
 */
import { TableTools } from '../table/widgets/buttons/TableTools';

export class ToolbarLayer extends TableTools {
  static override id = 'ToolbarLayer119';
}
