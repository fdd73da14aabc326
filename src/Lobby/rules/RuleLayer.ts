import { g_the_global_data } from '../../base/class_global_data';
import { Set as OrderedSet } from '../../base/containers';
import { parseObject, type Row } from '../../base/storage/TableStore';
import type { Label, Node, Toggle } from '../../engine';
import { Popup } from '../../Public/Popup';
import { isWeChatGame } from '../../platform/profile';
import { HIGHEST_BASE, RulePad } from './RulePad';
import type { RuleTable, Source } from './ruleTable';

/** Who has less gold than this for each diamond that a room may take is not asked for gold. */
const GOLD_FOR_DIAMOND = 5000;

const bases = { m_pCBDF1: 1, m_pCBDF2: 2, m_pCBDF5: 5 };
const fees = { m_pZuan: 1, m_pJin: 2 };
const words: { readonly [word: string]: string } = {
  zuan: 'm_pZuan',
  jin: 'm_pJin',
  '1fen': 'm_pCBDF1',
  '2fen': 'm_pCBDF2',
  '5fen': 'm_pCBDF5',
  zdyfen: 'm_pCBDFZDY',
};

type Values = { readonly [toggle: string]: number | undefined };

/**
 * Chooses the rules of a new friend room. A dialog is a table of its options and of the keys that they are kept
 * under; fee and base score are the same in all. It opens with the rules chosen last, and a fee that the player
 * can pay.
 */
export abstract class RuleLayer extends RulePad {
  table!: RuleTable;
  title!: Label;
  m_pCBDF1!: Toggle;
  m_pCBDF2!: Toggle;
  m_pCBDF5!: Toggle;
  m_pZuan!: Toggle;
  m_pJin!: Toggle;
  m_pTxtHint!: Label;
  /** What is to be known when diamonds pay. */
  diamondNotes!: Node;
  /** The game, and whom to invite. */
  m_nKindid = 0;
  m_setUserids = new OrderedSet<number>();
  /** Where the fees stand when both are on offer. */
  kfZuanPosX = 0;
  kfJinPosX = 0;

  override onLoad(): void {
    super.onLoad();
    this.kfZuanPosX = this.m_pZuan.node.x;
    this.kfJinPosX = this.m_pJin.node.x;
  }

  override onEnable(): void {
    this.title.text = g_the_global_data.m_MapGameName.find(this.m_nKindid) ?? '';
    this.m_pPanelDi.active = false;
    this.UpdateHint();
  }

  ShowLayer(show: boolean): void {
    const popup = this.part(Popup);
    if (show) {
      popup.open();
      this.scheduleOnce(this.updateRule);
    } else popup.close();
  }

  onToggleCheckedEvent(sender: Toggle | null, word: string): void {
    if (this.isChosen(sender, word)) this.UpdateHint();
  }

  /** Shows what goes with the chosen fee. The mini game doesn't speak of gold. */
  UpdateHint(): void {
    const isGold = this.m_pJin.isChecked;
    this.m_pPanelDF.active = isGold;
    this.m_pTxtHint.node.active = isGold && !isWeChatGame();
    this.diamondNotes.active = !isGold;
    this.showPad(isGold && this.m_pCBDFZDY.isChecked && this.m_pPanelDi.active);
  }

  /** Toggles that change here tell it, as after a touch. */
  updateRule(): void {
    const text = g_the_global_data.get_rule_value(this.m_nKindid, '');
    const rule = parseObject(text || '{}');
    if (!rule) return;
    if (text) this.restoreOptions(rule);
    this.chooseFee();
    if (text && this.m_pJin.isChecked) this.restoreBase(Number(rule.df ?? rule.base ?? 1));
  }

  OnClickOK(): void {
    const rule = Object.entries(this.table.keys).map(([key, source]) => [key, this.read(source)]);
    g_the_global_data.set_rule_value(this.m_nKindid, JSON.stringify(Object.fromEntries(rule)));
    this.lobby.enter_friend_room(this.m_nKindid, this.m_setUserids);
    this.ShowLayer(false);
  }

  /** 1 for diamonds, 2 for gold. */
  get fee(): number {
    return this.valueOfChosen(fees);
  }

  get baseScore(): number {
    if (!this.m_pJin.isChecked) return 1;
    return this.valueOfChosen(bases) || Number(this.m_pTextDi.text);
  }

  /** Whether a word says that its toggle is chosen now. If it wasn't yet, it will be, and say so itself. */
  protected isChosen(sender: Toggle | null, word: string): boolean {
    const option = this.table.lines.flatMap(({ options }) => options).find((one) => one.word === word);
    const name = option?.toggle ?? words[word];
    const toggle = name && this.toggle(name);
    if (!toggle || toggle.isChecked) return true;
    // One that gives way to another tells its change, too.
    if (toggle !== sender) toggle.isChecked = true;
    return false;
  }

  private restoreOptions(rule: Row): void {
    for (const [key, source] of Object.entries(this.table.keys)) {
      const value = Number(rule[key] ?? this.table.absent[key] ?? 0);
      if (typeof source === 'string') this.toggle(source).isChecked = value !== 0;
      else if (typeof source === 'object') this.choose(source, value);
    }
  }

  /** By what the player has, whatever was chosen last. Who can pay neither sees the price in diamonds. */
  private chooseFee(): void {
    const { _int_diamond: diamonds, _long_gold: gold } = g_the_global_data._the_user_data;
    const { m_nShowOpenRoomDiamondNum: price } = g_the_global_data;
    const hasDiamonds = diamonds >= price;
    if (isWeChatGame()) {
      this.m_pZuan.node.active = hasDiamonds;
      this.m_pJin.node.x = hasDiamonds ? this.kfJinPosX : this.kfZuanPosX;
    }
    const isGold = !hasDiamonds && (isWeChatGame() || gold >= GOLD_FOR_DIAMOND * price);
    (isGold ? this.m_pJin : this.m_pZuan).isChecked = true;
  }

  private restoreBase(base: number): void {
    const isAllowed = Number.isInteger(base) && base >= 1 && base <= HIGHEST_BASE;
    if (this.choose(bases, isAllowed ? base : 1)) return;
    this.m_pCBDFZDY.isChecked = true;
    this.m_pTextDi.text = base;
  }

  private read(source: Source): number {
    if (typeof source === 'number') return source;
    if (typeof source === 'string') return Number(this.toggle(source).isChecked);
    return typeof source === 'function' ? source(this) : this.valueOfChosen(source);
  }

  private valueOfChosen(values: Values): number {
    const chosen = Object.keys(values).find((name) => this.toggle(name).isChecked);
    return (chosen && values[chosen]) || 0;
  }

  /** False when none of them stands for the value. */
  private choose(values: Values, value: number): boolean {
    const name = Object.keys(values).find((one) => values[one] === value);
    if (name) this.toggle(name).isChecked = true;
    return name !== undefined;
  }

  /** Tables know the toggles by the names of the members. */
  private toggle(name: string): Toggle {
    return (this as unknown as { [name: string]: Toggle })[name];
  }
}
