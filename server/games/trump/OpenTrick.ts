import { fill } from '../../../src/base/record';
import { BiTypeEnum, type RetOutComb } from '../../../src/Game119/common/GameDef119';
import type { GameLogic119 } from '../../../src/Game119/common/GameLogic119';
import * as ids from '../../../src/Game119/common/GameMessage119';
import { cardsOf, followOf, leadOf } from '../../../src/Game119/common/plays119';
import { type Judgement, judge, type Trick } from '../../../src/Game119/common/trick119';
import type { GameMessage } from '../TableGame';
import { playFact } from './facts';

const untouched: Judgement = { type: BiTypeEnum.BiType_None, isSameColor: false };

/** The cards of the present trick, and the chair that leads in it. */
export class OpenTrick {
  /** By chair. */
  readonly plays: number[][] = [];
  lead?: RetOutComb;
  best = 0;
  /** How the best play has beaten the one before. */
  private judgement = untouched;

  constructor(private readonly logic: GameLogic119) {}

  /** The trick that the next player has to answer; undefined for a lead. */
  get toAnswer(): Trick | undefined {
    const { lead, judgement, plays, best } = this;
    return lead && { lead, best: plays[best], ...judgement };
  }

  get count() {
    return this.plays.filter(Boolean).length;
  }

  get points() {
    const cards = this.plays.flat();
    return this.logic.get_score_from_wsk(cards, cards.length);
  }

  /** Adds a play. Returns the message that tells whether it has beaten the others. */
  take(chair: number, cards: readonly number[]): GameMessage {
    const { logic, toAnswer } = this;
    const judgement = toAnswer ? judge(logic, toAnswer, followOf(logic, toAnswer.lead, cards)) : untouched;
    this.lead ??= leadOf(logic, cards);
    this.plays[chair] = [...cards];
    if (!toAnswer || judgement.type !== BiTypeEnum.BiType_None) {
      this.best = chair;
      this.judgement = judgement;
    }
    return judgementFact(judgement, !toAnswer);
  }

  /** The play to beat, and how it has beaten the others. */
  get facts(): GameMessage[] {
    return [this.bestFact, judgementFact(this.judgement, !this.lead)];
  }

  /** The plays themselves, for a player or onlooker who enters. */
  get playFacts(): GameMessage[] {
    return this.plays.flatMap((play, chair) => (play ? [playFact(chair, play, true)] : []));
  }

  get bestFact(): GameMessage {
    const lead = this.lead ? cardsOf(this.lead) : [];
    const best = this.plays[this.best] ?? [];
    const record = fill(ids.struct_max_cards, {
      _int_chair_id: this.best,
      _byte_max_cards: best,
      _int_max_cards_count: best.length,
      _byte_first_cards: lead,
      _int_first_cards_count: lead.length,
    });
    return [ids.SUB_S_MAX_CARDS, record];
  }

  /** The whole trick, which clients show on request while the next one is played. */
  get pastFact(): GameMessage {
    const past = {
      _byte_last_out_cards: this.plays,
      _int_last_out_count: this.plays.map(({ length }) => length),
    };
    return [ids.SUB_S_LAST_OUT_CARDS, fill(ids.struct_last_out_cards, past)];
  }
}

const judgementFact = ({ type, isSameColor }: Judgement, isLead: boolean): GameMessage => [
  ids.SUB_S_GAME_SOUND_BI,
  fill(ids.struct_sound_bi, {
    _int_bi_type: type,
    _bool_same_color: Number(isSameColor),
    _bFirst_play: Number(isLead),
  }),
];
