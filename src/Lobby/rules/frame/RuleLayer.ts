import { g_the_global_data } from '../../../base/class_global_data';
import { Set as OrderedSet } from '../../../base/containers';
import { GOLD_FOR_DIAMOND } from '../../../base/facts/prices';
import { parseObject, type Row } from '../../../base/storage/TableStore';
import type { Label, Node, Toggle } from '../../../engine';
import { Popup } from '../../../Public/Popup';
import { isWeChatGame } from '../../../platform/profile';
import { Choices } from './Choices';
import { bases, fee } from './commonLines';
import { readFee } from './fee';
import { HIGHEST_BASE, RulePad } from './RulePad';
import type { Keys, Line, RuleTable } from './ruleTable';

/** The room that would be opened now: its game and the values of its rule text. */
export interface Order {
  kind: number;
  keys: Keys;
}

/**
 * Lets the player choose the rules of a new friend room. A dialog is a table of options and of the keys under
 * which they are stored; fee and base score are the same in all. It opens with the last rules and with a fee
 * that the player can pay.
 */
export abstract class RuleLayer extends RulePad {
  table!: RuleTable;
  title!: Label;
  m_pCBDF1!: Toggle;
  m_pCBDF2!: Toggle;
  m_pCBDF5!: Toggle;
  /** The choice of the fee. */
  m_pPanelKF!: Node;
  m_pZuan!: Toggle;
  m_pJin!: Toggle;
  m_pTxtHint!: Label;
  /** The hint that is shown when the fee is paid in diamonds. */
  diamondNotes!: Node;
  /** The price, on the button that opens the room. */
  price!: Label;
  gem!: Node;
  coin!: Node;
  /** The game, and the friends to invite. */
  m_nKindid = 0;
  m_setUserids = new OrderedSet<number>();
  protected readonly choices = new Choices(this);
  /** Places of the two fees when both are offered. */
  kfZuanPosX = 0;
  kfJinPosX = 0;

  override onLoad() {
    super.onLoad();
    this.kfZuanPosX = this.m_pZuan.node.x;
    this.kfJinPosX = this.m_pJin.node.x;
  }

  override onEnable() {
    this.title.text = g_the_global_data.m_MapGameName.find(this.m_nKindid) ?? '';
    this.m_pPanelDi.active = false;
    this.UpdateHint();
  }

  ShowLayer(show: boolean) {
    const popup = this.part(Popup);
    if (show) {
      popup.open();
      this.scheduleOnce(this.updateRule);
    } else popup.close();
  }

  onToggleCheckedEvent(sender: Toggle | null, word: string) {
    if (this.isChosen(sender, word)) this.UpdateHint();
  }

  /** Updates hints and price after each change of a choice. The mini game does not mention gold. */
  UpdateHint() {
    const isGold = this.m_pJin.isChecked;
    this.m_pPanelDF.active = isGold;
    this.m_pTxtHint.node.active = isGold && !isWeChatGame();
    this.diamondNotes.active = !isGold;
    this.showPad(isGold && this.m_pCBDFZDY.isChecked && this.m_pPanelDi.active);
    const { kind, keys } = this.order;
    this.price.text = readFee(kind, this.choices.write(keys))?.price ?? 0;
    this.coin.active = isGold;
    this.gem.active = !isGold;
  }

  updateRule() {
    const text = g_the_global_data.get_rule_value(this.m_nKindid, '');
    const rule = parseObject(text || '{}');
    if (!rule) return;
    if (text) this.restoreOptions(this.understood(rule));
    this.chooseFee();
    if (text && this.m_pJin.isChecked) this.restoreBase(Number(rule.df ?? rule.base ?? 1));
  }

  OnClickOK() {
    const { kind, keys } = this.order;
    g_the_global_data.set_rule_value(kind, this.choices.write(keys));
    this.lobby.enter_friend_room(kind, this.m_setUserids);
    this.ShowLayer(false);
  }

  get baseScore(): number {
    if (!this.m_pJin.isChecked) return 1;
    return this.choices.read(bases) || Number(this.m_pTextDi.text);
  }

  protected get order(): Order {
    return { kind: this.m_nKindid, keys: this.table.keys };
  }

  /** Reads a stored rule and adds keys that it lacks. */
  protected understood(rule: Row): Row {
    return { ...this.table.restores, ...rule };
  }

  protected restoreOptions(rule: Row) {
    const { restores, keys } = this.table;
    for (const key of Object.keys(restores)) this.choices.restore(keys[key], Number(rule[key]));
  }

  /** Presets the fee that the player can pay. With neither enough diamonds nor gold it is diamonds. */
  protected chooseFee() {
    if (isWeChatGame()) {
      this.m_pZuan.node.active = this.hasDiamonds;
      this.m_pJin.node.x = this.hasDiamonds ? this.kfJinPosX : this.kfZuanPosX;
    }
    const { m_nShowOpenRoomDiamondNum: price, _the_user_data: user } = g_the_global_data;
    const hasGold = isWeChatGame() || user._long_gold >= GOLD_FOR_DIAMOND * price;
    (!this.hasDiamonds && hasGold ? this.m_pJin : this.m_pZuan).isChecked = true;
  }

  protected get hasDiamonds() {
    const { m_nShowOpenRoomDiamondNum: price, _the_user_data: user } = g_the_global_data;
    return user._int_diamond >= price;
  }

  /** Whether the toggle of a word is chosen. If not, it is chosen now, which calls the handler again. */
  protected isChosen(sender: Toggle | null, word: string) {
    const options = [...this.table.lines, fee, bases].flatMap(({ oneOf }: Line) =>
      Object.entries(oneOf ?? {}),
    );
    const [name] = options.find(([, one]) => (one?.word ?? one?.text) === word) ?? [];
    const toggle = name && this.choices.toggle(name);
    if (!toggle || toggle.isChecked) return true;
    // The toggle that this one replaces calls the handler, too.
    if (toggle !== sender) toggle.isChecked = true;
    return false;
  }

  /** Shows choices, or in their place a text why there are none. */
  protected offer(choices: Node, isOffered: boolean) {
    choices.active = isOffered;
    choices.parent!.child(without(choices.name)).active = !isOffered;
  }

  private restoreBase(base: number) {
    const isAllowed = Number.isInteger(base) && base >= 1 && base <= HIGHEST_BASE;
    if (this.choices.restore(bases, isAllowed ? base : 1)) return;
    this.m_pCBDFZDY.isChecked = true;
    this.m_pTextDi.text = base;
  }
}

/** The name of the text that stands in place of choices. */
export const without = (choices: string) => `without ${choices}`;
