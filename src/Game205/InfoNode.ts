/*
 * Gives the shared table info panel its own id here.
 */
import { TableInfo } from '../mahjong/widgets/felt/TableInfo';

export class InfoNode extends TableInfo {
  static override id = 'InfoNode';
}
