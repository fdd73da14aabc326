import { TableTools } from '../table/widgets/TableTools';
import { kit } from './kit';

export class ToolbarLayer extends TableTools {
  static override id = 'ToolbarLayer115';
  protected override readonly kit = kit;
}
