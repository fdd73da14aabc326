import { fill } from '../../../../base/record';
import { type Concern, reader } from '../../../../table/Concern';
import { sortDown } from '../../../cards';
import { enable } from '../../../widgets/buttons/turnButtons';
import type { Play } from '../../BombRules';
import {
  SUB_S_BUTTON_POWER,
  SUB_S_GAME_CLOCK,
  SUB_S_OUT_CARDS,
  SUB_S_PASS,
  struct_game_clock,
} from '../../messages';
import { TOUCHCARDSMESSAGE } from '../BombKind';
import type { BombScene } from '../BombScene';

/**
 * The player's turn: checks the selected cards, offers hints, and sends the play. The server's buttons begin
 * the turn.
 */
export class OwnTurn implements Concern {
  /**
   * Whether the next clock of another player ends the turn, which a server may not tell otherwise: the own one has run
   * for it, or the line was lost meanwhile.
   */
  private isTimed = false;

  constructor(private readonly table: BombScene) {}

  readonly plays = {
    // The clock may have come first. One that ran for other buttons says nothing about the new ones.
    [SUB_S_BUTTON_POWER]: () => {
      this.table.question.ask();
      this.isTimed = !this.isAsked && this.table.ownClock!._int_id >= 0;
    },
    [SUB_S_GAME_CLOCK]: reader(struct_game_clock, ({ _int_chair_id: chair, _int_clock: seconds }) => {
      const view = this.table.viewOf(chair);
      if (view < 0 || seconds <= 0) return;
      if (view === this.table.traits.ownView) this.isTimed = true;
      else if (this.isTimed) this.end();
    }),
  };
  readonly hears = { [TOUCHCARDSMESSAGE]: this.check };
  readonly obeys = {
    out: () => this.play(),
    hint: () => this.raiseHint(),
    pass: () => this.pass(),
  };

  clear() {
    this.table.kind.hints.clear();
    this.end();
  }

  forgetTurn() {
    this.isTimed = true;
  }

  /** Whether the player is asked for a play. */
  get isAsked() {
    return this.table.btnNode.child('hint').active;
  }

  /** Enables the play button if the raised cards can be played now. */
  check() {
    const { btnNode, cardMgr, data, kind } = this.table;
    const cards = cardMgr.getSelectCard();
    const play: Play = { cards, isLast: cards.length === cardMgr.getSelfCardNum() };
    const { trick } = data;
    const fits = trick ? kind.rules.beats(play, trick) : kind.rules.typeOf(play) > 0;
    enable(btnNode.child('out'), cards.length > 0 && fits);
  }

  /** Plays the raised cards. Most games lay them down at once, and ignore the server's later message. */
  play() {
    const { cardMgr, clocks, kind, traits } = this.table;
    const cards = cardMgr.getSelectCard();
    if (cards.length === 0) return;
    // In order, because it lies on the table at once.
    if (!kind.waitsForServer) sortDown(cards);
    const play = fill(kind.records.struct_out_cards, {
      _int_chair_id: this.table.get_self_chair_id(),
      _byte_out_cards: cards,
      _int_out_cards_count: cards.length,
    });
    if (!this.table.question.play(SUB_S_OUT_CARDS, play)) return;
    clocks.stop(traits.ownView);
    if (kind.waitsForServer) {
      cardMgr.clearAllCardUp();
      enable(this.table.btnNode.child('out'), false);
    } else {
      this.layDown(cards);
      this.end();
    }
  }

  /** Raises the next hint. If there is none, the player passes. */
  raiseHint() {
    const { cardMgr, data, kind } = this.table;
    const hand = cardMgr.getSelfHandCardData().slice(0, cardMgr.getSelfCardNum());
    if (hand.length === 0) return;
    const hints = kind.rules.hints(
      hand.map((card) => card & 0xff),
      data.trick,
    );
    // The trick to beat may have come after the buttons, and after the first press.
    if (data._bool_reset_hint_data || String(hints) !== String(kind.hints.combos)) kind.hints.init(hints);
    data._bool_reset_hint_data = false;
    const hint = kind.hints.getNextHint();
    if (!hint) return this.pass();
    cardMgr.clearAllCardUp();
    cardMgr.setCardsUp(hint, true);
  }

  pass() {
    const { cardMgr, clocks, tricks, traits } = this.table;
    if (!this.sendPass()) return;
    this.table.soundPass(traits.ownView);
    this.end();
    clocks.stop(traits.ownView);
    tricks.markPass(traits.ownView, true);
    cardMgr.clearAllCardUp();
  }

  private layDown(cards: readonly number[]) {
    const { cardMgr, data, traits } = this.table;
    cardMgr.showOutCard(traits.ownView, true, cards);
    cardMgr.delSelectCard(cards);
    this.table.celebrate(traits.ownView, cards, data._int_max_cards_count === 0);
  }

  sendPass() {
    const _int_chair_id = this.table.get_self_chair_id();
    const pass = fill(this.table.kind.records.struct_user_pass, { _int_chair_id });
    return this.table.question.answer(SUB_S_PASS, pass);
  }

  /** Hides the buttons after an answer, of the player or of the server in their place. */
  end() {
    this.isTimed = false;
    for (const name of ['pass', 'hint', 'out']) {
      const button = this.table.btnNode.find(name);
      if (button) button.active = false;
    }
    this.table.turnEnds();
  }
}
