/*
 * Asks the user whether to wrap, passes the answer on, and shows at each seat which role the
 * server has revealed. The question opens from the button mask, and answer() sends the reply and
 * voices it at once; answered() handles the server's report for any chair and skips the user's own
 * voice. reveal() stores the banker and the partner in the table's data and sets the marks on the
 * heads. The partner's mark may fly from the banker's head, so the banker has to be known before
 * the partner for that flight to run.
 */
import { fill } from '../../base/record';
import { call, moveTo, sequence } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import {
  BUTTON_POWER_NO_WRAPCARD,
  BUTTON_POWER_WRAPCARD,
  USER_IDE_BANKER,
  USER_IDE_PARTNER,
  USER_IDE_UNKNOW,
  USER_IDE_WRAPER,
  VIEW_INDEX_SELF,
} from '../common/GameDef119';
import * as ids from '../common/GameMessage119';
import type { GameScene119 } from '../GameScene119';

const { KIND_WRAP_CARDS_NO, KIND_WRAP_CARDS_YES, KIND_WRAP_CARDS_CLEAR } = ids.Warp;
const { KIND_WRAP_MING, KIND_WRAP_AN } = ids.identity;
const WRAP = BUTTON_POWER_WRAPCARD | BUTTON_POWER_NO_WRAPCARD;
const FLIGHT_SECONDS = 2;
/**
 * The text is also the key by which takeBack() finds the open question, so both uses must share
 * this constant.
 */
const ARE_YOU_SURE = '是否确定瓦牌？';

/** The roles of the players: banker, partner, or one against three. */
export class Roles implements Concern {
  constructor(private readonly table: GameScene119) {}

  /**
   * OwnTurn listens to the same button message; each part cuts the mask down to its own bits and
   * ignores the other's.
   */
  readonly plays = {
    [ids.SUB_S_BUTTON_POWER]: reader(ids.struct_button_power, ({ _int_visible_power }) =>
      this.offer(_int_visible_power & WRAP),
    ),
    [ids.SUB_C_WRAP_CARDS]: reader(ids.struct_c_wrap_cards, ({ _int_chair_id, _int_wrap_kind }) =>
      this.answered(_int_chair_id, _int_wrap_kind),
    ),
    [ids.SUB_S_USER_IDENTITY]: reader(ids.struct_user_identity, (part) => this.reveal(part)),
    [ids.SUB_S_SHOW_ZHU_CNT]: reader(ids.struct_zhu_cnt, ({ _int_chair_id, _int_zhu_cnt }) =>
      this.headOf(_int_chair_id)?.showTrumps(_int_zhu_cnt),
    ),
  };
  /**
   * Declining is sent at once, while wrapping goes through a second question first.
   */
  readonly obeys = {
    不瓦: () => this.answer(KIND_WRAP_CARDS_NO),
    瓦牌: () => this.makeSure(),
  };

  clear() {
    const mark = this.table.child('Image_meng_ani');
    // Stopping the flight also drops its last step, so no partner's mark turns up on a table that
    // has been cleared.
    mark.stopAllActions();
    mark.active = false;
    this.forgetTurn();
  }

  forgetTurn() {
    this.table.say();
    this.table.m_pDialogLayer.takeBack(ARE_YOU_SURE);
  }

  private offer(buttons: number) {
    const { table } = this;
    // Either both buttons are offered or none; a single bit leaves the panel untouched.
    if (buttons !== 0 && buttons !== WRAP) return;
    const isOffered = buttons === WRAP && table.mayPlay;
    // Set for 0 as well, which hides both buttons. A user who may not play gets them hidden even
    // when the mask is full.
    for (const name of ['Button_NoBao', 'Button_Bao']) table.m_pAskPanel.child(name).active = isOffered;
    if (isOffered) table.openAnswers(table.m_pAskPanel);
  }

  private makeSure() {
    this.table.choose(ARE_YOU_SURE, ['确定', () => this.answer(KIND_WRAP_CARDS_YES)], ['取消', () => {}]);
  }

  private answer(_int_wrap_kind: ids.Warp) {
    const { table } = this;
    const _int_chair_id = table.data.GetMyChair();
    const answer = fill(ids.struct_c_wrap_cards, { _int_chair_id, _int_wrap_kind });
    // When sending fails the panel stays open and nothing is heard, so the user can answer again.
    if (!table.sendPlay(ids.SUB_C_WRAP_CARDS, answer)) return;
    this.speak(_int_chair_id, _int_wrap_kind);
    table.m_pAskPanel.active = false;
  }

  /** Shows a player's answer. The user's own was heard when they gave it. */
  private answered(chair: number, answer: ids.Warp) {
    const { table } = this;
    table.m_pAskPanel.active = false;
    // The second question may still be open when an answer arrives, for instance one given for the
    // user by the server.
    table.m_pDialogLayer.takeBack(ARE_YOU_SURE);
    // Must come before the voice below, which would sound any answer other than YES as a refusal.
    if (answer === KIND_WRAP_CARDS_CLEAR) return table.say();
    if (answer === KIND_WRAP_CARDS_NO) table.say(chair, 'img_bubaoi');
    if (table.viewOf(chair) !== VIEW_INDEX_SELF) this.speak(chair, answer);
  }

  private speak(chair: number, answer: ids.Warp) {
    const user = this.table.get_user_data(chair);
    if (user)
      this.table.sounds.PlayGameEffect(user.cbGender, answer === KIND_WRAP_CARDS_YES ? 'wrap' : 'nowrap');
  }

  private reveal({
    _bool_ani,
    _int_chair_id: chair,
    _int_identity,
    _int_warp_style,
  }: ids.struct_user_identity) {
    const { table } = this;
    const head = this.headOf(chair);
    if (!head) return;
    if (_int_identity === USER_IDE_BANKER && _int_warp_style !== KIND_WRAP_MING) {
      // m_nBanker holds a view index, while the partner below is stored as a chair number.
      // sendPartner() relies on this when it looks up the banker's head.
      table.data.m_nBanker = table.viewOf(chair);
      head.SetIdentityVisable(USER_IDE_BANKER, true);
    } else if (_int_identity === USER_IDE_PARTNER) {
      table.data._int_banker_parnter_chair = chair;
      if (_bool_ani) this.sendPartner(chair);
      else head.SetIdentityVisable(USER_IDE_PARTNER, true);
    } else if (_int_identity === USER_IDE_WRAPER) {
      // Comes before the return below: a user who wraps in the KIND_WRAP_AN style still gets the
      // bottom cards enabled, though no head shows the role.
      if (chair === table.data.GetMyChair()) table.bottom.enable(true);
      if (_int_warp_style === KIND_WRAP_AN) return;
      // Earlier marks are taken off all heads first, so that the one who wraps stands alone.
      for (const other of table.m_pHeadNode) other.SetIdentityVisable(USER_IDE_UNKNOW, false);
      head.SetIdentityVisable(USER_IDE_WRAPER, true);
    }
  }

  /** Moves the partner's mark from the banker to the partner. */
  private sendPartner(chair: number) {
    const { table } = this;
    const user = table.get_user_data(chair);
    if (user) table.sounds.PlayGameEffect(user.cbGender, 'partner');
    const head = table.seatOf(chair).m_pHeadNode;
    const arrive = () => head.SetIdentityVisable(USER_IDE_PARTNER, true);
    const banker = table.m_pHeadNode[table.data.m_nBanker];
    // Without a known banker there is no starting point, so the mark appears at the partner
    // directly.
    if (!banker) return arrive();
    const mark = table.child('Image_meng_ani');
    const [from, to] = [banker, head].map(({ m_pBankFalg }) => {
      // The two flags sit in different heads, so both places go through world coordinates into
      // those of the table's node.
      const { x, y } = m_pBankFalg.toWorld();
      return table.node.fromWorld(x, y);
    });
    mark.stopAllActions();
    mark.setPosition(from.x, from.y);
    mark.active = true;
    const end = call(() => {
      mark.active = false;
      // The head gets its mark only on arrival, so it is not seen twice during the flight.
      arrive();
    });
    mark.runAction(sequence(moveTo(FLIGHT_SECONDS, to.x, to.y), end));
  }

  private headOf(chair: number) {
    return this.table.seatOf(chair)?.m_pHeadNode;
  }
}
