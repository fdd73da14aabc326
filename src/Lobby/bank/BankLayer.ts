import { g_the_game_aux } from '../../base/bank/class_game_aux';
import { class_game_aux_callback } from '../../base/bank/class_game_aux_callback';
import { g_the_global_data } from '../../base/class_global_data';
import { logonServer } from '../../base/socket/serverAddresses';
import { NO_CONNECTION } from '../../base/socket/texts';
import type { EditBox, Label, Node, Slider } from '../../engine';
import { PATIENCE } from '../../Public/Constant';
import { Deal } from '../../Public/deals/Deal';
import { tellTrade } from '../../Public/deals/openTrade';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';
import { tell } from '../../Public/speech';
import { lobbyAbove } from '../lobbyAbove';

const STEP = 10_000;

const way = (gold: number) => (gold > 0 ? '存入' : '取出');
const moved = (gold: number) => `${way(gold)}了${Math.abs(gold)}金币`;
const notMoved = (gold: number) => `没有${way(gold)}${Math.abs(gold)}金币，请重试`;

/** The safe box: gold at hand, gold in the safe, and a transfer that the player confirms. */
export class BankLayer extends class_game_aux_callback {
  static override id = 'BankLayer';
  m_pBankSlider!: Slider;
  m_pTxtBody!: EditBox;
  m_pTxtBank!: Label;
  ImageBankBack!: Node;
  /** The amounts that the server told last. */
  _long_body_gold = 0;
  _long_bank_gold = 0;
  _long_total_gold = 0;
  /** The amount in the field when the player began to type. */
  _long_last_gold = 0;
  /** The planned transfer: above 0 into the safe, below 0 out of it. */
  _long_tran_gold = 0;
  /** The transfer that was sent last. */
  private sent = 0;
  private readonly transfer = new Deal(
    this,
    {
      known: () => this._long_bank_gold,
      foretell: () => this._long_bank_gold + this._long_tran_gold,
      ask: () => this.ask(),
    },
    (hasMoved) => this.tellOutcome(hasMoved),
  );
  /** Whether the server has told the amounts since the panel opened. */
  private isTold = false;
  private stopPatience = () => {};

  private readonly acts: Readonly<Record<string, () => void>> = {
    Close: () => {
      this.setVisible(false);
      this.plan(0);
    },
    Space: () => this.setVisible(false),
    Get: () => this.TranGold(-STEP),
    Save: () => this.TranGold(STEP),
    OK: () => this.send(),
    Reset: () => this.plan(0),
  };

  setVisible(show: boolean) {
    this.wait(show);
    if (!show) {
      this.hangUp();
      return this.part(Popup).close();
    }
    this.part(Popup).open();
    this.isTold = false;
    // The question takes the connection of a transfer that still runs.
    if (this.transfer.isOpen) this.transfer.lose();
    else this.ask();
  }

  /** Also ends a transfer under way: its answer would come to the next lobby, or to another account. */
  override onDestroy() {
    g_the_game_aux.close();
  }

  /** Closes the connection to the bank, unless a transfer still needs it. */
  private hangUp() {
    if (this.transfer.isOpen) return;
    this.stopPatience();
    g_the_game_aux.close();
  }

  private ask() {
    const [address, port] = logonServer();
    g_the_game_aux.init_game_aux(address, port + 1, this);
    this.limitWait();
    g_the_game_aux.ask_body_gold();
  }

  /** Counts a bank that stays silent as a lost connection. */
  private limitWait() {
    this.stopPatience();
    this.stopPatience = this.after(PATIENCE, () => this.on_notice_error(NO_CONNECTION));
  }

  private wait(isWaiting: boolean) {
    // The overlay's own limit ends a second after that of `limitWait`, which tells the reason.
    lobbyAbove(this)?.m_pLoadingLayer?.ShowLoading(isWaiting, PATIENCE + 1, this);
  }

  // Called by the player's buttons

  OnClickEvent(_button: unknown, data: string) {
    LobbyAudioUtils.playMusic('button');
    this.acts[data]?.();
  }

  TranGold(step: number) {
    this.plan(this._long_tran_gold + step);
  }

  /** Plans a round amount for the safe, or all gold at the slider's end. */
  OnEventSlider({ progress }: Slider) {
    const total = this._long_total_gold;
    const aim = progress === 1 ? total : Math.floor((total * progress) / 100) * 100;
    this.plan(aim - this._long_bank_gold);
  }

  OnBodyGoldEvent(_entry: EditBox, data: string) {
    const gold = this.m_pTxtBody.amount;
    if (data === 'GoldBegan') this._long_last_gold = gold;
    if (data !== 'GoldEnd' || gold === this._long_last_gold) return;
    const mistake = this.mistakeIn(gold);
    this.plan(mistake ? 0 : this._long_body_gold - gold);
    if (mistake) tell(mistake);
  }

  private mistakeIn(gold: number): string | undefined {
    if (Number.isNaN(gold)) return '请输入合法的数量';
    if (gold > this._long_total_gold) return '提取数量超出上限';
    return gold < 0 ? '提取数量不能为负' : undefined;
  }

  /** Plans a transfer of at most the gold that can be moved. */
  private plan(gold: number) {
    this._long_tran_gold = Math.max(-this._long_bank_gold, Math.min(this._long_body_gold, gold)) || 0;
    this.UpdateGold();
  }

  private send() {
    const gold = this._long_tran_gold;
    if ((gold === 0 && !this.transfer.isOpen) || !this.transfer.begin()) return;
    this.sent = gold;
    this.limitWait();
    if (gold > 0) g_the_game_aux.save_gold(gold);
    else g_the_game_aux.get_gold(-gold);
  }

  UpdateGold() {
    const { _long_tran_gold: moving, _long_total_gold: total } = this;
    const bank = this._long_bank_gold + moving;
    this.m_pTxtBody.text = String(this._long_body_gold - moving);
    this.m_pTxtBank.text = `存款:${bank}`;
    this.ImageBankBack.width = Math.max(this.ImageBankBack.width, this.m_pTxtBank.node.width + 32);
    this.m_pBankSlider.progress = total > 0 && bank <= total ? bank / total : 0;
  }

  // Called with the bank's answers

  on_notice_gold(gold: number) {
    this._long_body_gold = this._long_total_gold = gold;
    g_the_game_aux.ask_bank_gold();
    this.UpdateGold();
    g_the_global_data.set_self_gold(gold);
  }

  on_notice_bank_gold(gold: number) {
    this.wait(false);
    this.stopPatience();
    this.isTold = true;
    this.know(this._long_body_gold, gold);
    this.transfer.told();
    this.plan(this._long_tran_gold);
  }

  /** Tells whether the transfer was made. If surely not, it stays planned and can be sent again. */
  private tellOutcome(hasMoved: boolean | undefined) {
    if (hasMoved === undefined) tellTrade(hasMoved);
    else tell(hasMoved ? moved(this.sent) : notMoved(this.sent));
    if (hasMoved !== false) this._long_tran_gold = 0;
  }

  on_notice_tran_gold(carried: number, bank: number) {
    // Before the first transfer from here, an answer is taken for what is planned.
    const gold = this.sent || this._long_tran_gold;
    if (this.transfer.settle(true) && gold !== 0) tell(moved(gold));
    this.stopPatience();
    this.know(carried, bank);
    this.plan(0);
    g_the_global_data.set_self_gold(carried);
  }

  /** Tells what went wrong. Without amounts the panel closes: it would show an empty safe. */
  on_notice_error(text: string) {
    this.wait(false);
    this.stopPatience();
    const { transfer } = this;
    if (text !== NO_CONNECTION) transfer.settle(false);
    else if (transfer.isOpen && !transfer.isLost) return transfer.lose();
    if (!this.isTold) this.setVisible(false);
    tell(text);
  }

  private know(carried: number, bank: number) {
    this._long_body_gold = carried;
    this._long_bank_gold = g_the_global_data.m_nSelfBankGold = bank;
    this._long_total_gold = carried + bank;
  }
}
