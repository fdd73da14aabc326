import { fill } from '../../../../base/record';
import type { Concern } from '../../../../table/Concern';
import { sortDown } from '../../../cards';
import { enable } from '../../../widgets/buttons/turnButtons';
import type { Play } from '../../BombRules';
import { SUB_S_OUT_CARDS, SUB_S_PASS } from '../../messages';
import { TOUCHCARDSMESSAGE } from '../BombKind';
import type { BombScene } from '../BombScene';

/**
 * The player's turn: checks the selected cards, offers hints, and sends the play. The server's buttons begin
 * the turn.
 */
export class OwnTurn implements Concern {
  constructor(private readonly table: BombScene) {}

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
    sortDown(cards);
    const play = fill(kind.records.struct_out_cards, {
      _int_chair_id: this.table.get_self_chair_id(),
      _byte_out_cards: cards,
      _int_out_cards_count: cards.length,
    });
    if (!this.table.sendPlay(SUB_S_OUT_CARDS, play)) return;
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
    if (data._bool_reset_hint_data) {
      const hand = cardMgr.getSelfHandCardData().slice(0, cardMgr.getSelfCardNum());
      if (hand.length === 0) return;
      kind.hints.init(
        kind.rules.hints(
          hand.map((card) => card & 0xff),
          data.trick,
        ),
      );
      data._bool_reset_hint_data = false;
    }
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
    return this.table.sendPlay(SUB_S_PASS, fill(this.table.kind.records.struct_user_pass, { _int_chair_id }));
  }

  /** Hides the buttons after the player's answer. */
  end() {
    for (const name of ['pass', 'hint', 'out']) {
      const button = this.table.btnNode.find(name);
      if (button) button.active = false;
    }
  }
}
