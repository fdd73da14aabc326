/*
 * Reuses the common table tools with 0.3 as their seconds.
 */
import { TableTools } from '../table/widgets/buttons/TableTools';

export class ToolbarLayer121 extends TableTools {
  static override id = 'ToolbarLayerGUANPAI';
  protected override readonly seconds = 0.3;
}
