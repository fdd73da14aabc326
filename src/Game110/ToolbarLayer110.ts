import { TableTools } from '../table/widgets/buttons/TableTools';
import { kit } from './kit';

export class ToolbarLayer106 extends TableTools {
  static override id = 'ToolbarLayer110';
  protected override readonly kit = kit;
  protected override readonly seconds = 0.3;
}
