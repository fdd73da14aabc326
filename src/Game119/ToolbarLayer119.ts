import { TableTools } from '../table/widgets/buttons/TableTools';
import { kit } from './kit';

export class ToolbarLayer extends TableTools {
  static override id = 'ToolbarLayer119';
  protected override readonly kit = kit;
}
