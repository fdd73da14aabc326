import { TableInfo } from '../mahjong/widgets/TableInfo';

export class InfoNode extends TableInfo {
  static override id = 'InfoNode';
}
