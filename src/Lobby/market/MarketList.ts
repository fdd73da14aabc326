import type { Row } from '../../base/storage/TableStore';
import type { EditBox } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { GateRows } from '../../Public/panels/GateRows';
import { toast } from '../../Public/speech';
import type { SellLayer } from './SellLayer';
import { wholeNumber } from './wholeNumber';

/** A list of offers or trades. It loads page by page, or shows the one whose number was searched for. */
export abstract class MarketList extends GateRows<Row> {
  market!: SellLayer;
  m_pUITextInput!: EditBox;
  protected abstract readonly command: string;
  protected abstract readonly findType: number;

  override onLoad() {
    this.m_pUITextInput.node.on('enter', () => this.onClick(null, 'OnBtnRefresh'), this);
  }

  /** Searches for the typed number. Without one the full list comes back. */
  onClick(_button: unknown, data: string) {
    if (data !== 'OnBtnRefresh') return;
    LobbyAudioUtils.playMusic('button');
    const { text } = this.m_pUITextInput;
    const id = wholeNumber(text);
    if (text === '') this.begin();
    else if (id > 0) this.market.SendFindWSMessage(id, this.findType);
    else toast('请输入正确的订单号', 3);
  }

  protected ask(page: number) {
    this.market.SendListWSMessage(this.command, page);
  }
}
