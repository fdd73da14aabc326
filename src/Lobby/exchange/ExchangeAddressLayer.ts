/*
 * Lets the player edit the delivery address and send it. A loaded address comes in through
 * SetValue, which writes it both to the boxes and to the stored copy; a difference between the two
 * brings up the confirm button. Confirming checks the boxes, puts the new address into the
 * exchange panel and has the centre send it from there.
 */
import { g_config } from '../../base/class_config';
import { fill } from '../../base/record';
import { Component, type EditBox, type Node } from '../../engine';
import { toast } from '../../Public/speech';
import { ExchangeInfo, faultOf } from './ExchangeInfo';
import type { MissionLayer } from './MissionLayer';

type Field = keyof ExchangeInfo;

/** The address to which the player's goods are sent. */
export class ExchangeAddressLayer extends Component {
  static override id = 'ExchangeAddressLayer';
  m_pTextFieldSF!: EditBox;
  m_pTextFieldCS!: EditBox;
  m_pTextFieldDZ!: EditBox;
  m_pTextFieldXM!: EditBox;
  m_pTextFieldQQ!: EditBox;
  m_pTextFieldSJ!: EditBox;
  m_pBtnOK!: Node;
  centre!: MissionLayer;
  /** The address as it was last loaded or sent. */
  private stored = new ExchangeInfo();

  /** Fills in the edition's province and city, unless the player's address has come already. */
  override onLoad() {
    if (!this.stored.sf) this.fill('sf', g_config.m_strSF);
    if (!this.stored.cs) this.fill('cs', g_config.m_strCS);
  }

  /** Shows the stored address. Without province and city the edition's own stay. */
  SetValue(record: ExchangeInfo) {
    if (!record.sf || !record.cs) this.m_pBtnOK.active = false;
    // Goes through the boxes' own keys. An empty province or city is skipped, while the other
    // fields are emptied if the record has nothing for them.
    for (const field of Object.keys(this.boxes) as Field[]) {
      const isPreset = field === 'sf' || field === 'cs';
      if (record[field] || !isPreset) this.fill(field, record[field]);
    }
    // A skipped province or city keeps what the player typed, which may differ from the stored
    // text; the button then comes back.
    this.DetectTxtFieldChange();
  }

  DetectTxtFieldChange() {
    const { boxes, stored } = this;
    const isChanged = (Object.keys(boxes) as Field[]).some((field) => boxes[field].text !== stored[field]);
    if (isChanged) this.m_pBtnOK.active = true;
  }

  OnEditeChangeText() {
    this.m_pBtnOK.active = true;
  }

  OnBtnConfirm() {
    const { m_pGiftExchangeLayer: panel } = this.centre;
    const written = this.written;
    const fault = faultOf(written);
    if (fault) return toast(fault, 3);
    // The centre sends whatever the panel holds, so the new address must be there before the
    // command. If it can't go out, the former one is put back.
    const before = panel.m_rExchangeInfo;
    panel.m_rExchangeInfo = written;
    if (this.centre.SendMissionWSMessage('modaddr')) this.stored = written;
    else panel.m_rExchangeInfo = before;
  }

  private get written(): ExchangeInfo {
    // Reads the boxes anew at each access. The fill below is the imported function, not this
    // class's method of that name.
    const texts = Object.entries(this.boxes).map(([field, { text }]) => [field, text]);
    return fill(ExchangeInfo, Object.fromEntries(texts));
  }

  /**
   * The Record type demands a box for each field of ExchangeInfo, so a field added there won't
   * compile until it has one here.
   */
  private get boxes(): Readonly<Record<Field, EditBox>> {
    return {
      sf: this.m_pTextFieldSF,
      cs: this.m_pTextFieldCS,
      dz: this.m_pTextFieldDZ,
      xm: this.m_pTextFieldXM,
      qq: this.m_pTextFieldQQ,
      sj: this.m_pTextFieldSJ,
    };
  }

  private fill(field: Field, text: string) {
    // Both are written together, so a text set by the program doesn't count as a change.
    this.stored[field] = text;
    this.boxes[field].text = text;
  }
}
