import { CardType_DOUBLE, CardType_LIAN_DUI, CardType_SHUAI_PAI, RetOutComb } from './GameDef119';
import type { GameLogic119 } from './GameLogic119';
import { ofClass, pairsOf, partsOf, tractorsOf, without } from './plays119';

/**
 * Whether a hand may follow a lead with these cards. It must follow the suit, and the combination as
 * far as it can.
 */
export function mayFollow(
  logic: GameLogic119,
  lead: RetOutComb,
  hand: readonly number[],
  chosen: readonly number[],
) {
  const count = lead.singlecardscount;
  if (chosen.length !== count) return false;
  const [first] = lead.singlecards;
  const held = ofClass(logic, hand, first);
  const followed = ofClass(logic, chosen, first);
  if (held.length < count) return followed.length === held.length;
  return followed.length === count && keepsShape(logic, lead, held, followed);
}

/** The same for cards of the led suit only. */
function keepsShape(logic: GameLogic119, lead: RetOutComb, held: number[], chosen: number[]) {
  const count = lead.singlecardscount;
  const out = new RetOutComb();
  if (lead.cardtype === CardType_DOUBLE) {
    return logic.is_double(chosen, count, out) || pairsOf(logic, held).length === 0;
  }
  if (lead.cardtype === CardType_LIAN_DUI) {
    if (logic.is_liandui(chosen, count, out)) return true;
    const [could, does] = [held, chosen].map((cards) => pairsOf(logic, cards).length);
    return 2 * does >= count || (2 * could < count && could <= does);
  }
  return lead.cardtype !== CardType_SHUAI_PAI || answersThrow(logic, lead, held, chosen);
}

/** Checks the answer to a throw part by part: as many tractors as the hand has, then as many pairs. */
function answersThrow(logic: GameLogic119, lead: RetOutComb, held: number[], chosen: number[]) {
  const { tractors, pairs } = partsOf(logic, lead);
  for (let part = tractors.pop(); part; part = tractors.pop()) {
    const [could] = tractorsOf(logic, held, part.length);
    const [does] = tractorsOf(logic, chosen, part.length);
    if (could && does) {
      held = without(logic, held, could);
      chosen = without(logic, chosen, does);
      continue;
    }
    tractors.push(part);
    break;
  }
  if (tractors.length > 0) {
    const wanted = Math.floor(tractors.flat().length / 2);
    const [could, does] = [held, chosen].map((cards) => pairsOf(logic, cards));
    if (does.length < wanted && could.length > does.length) return false;
    held = without(logic, held, could.slice(0, Math.min(wanted, does.length)).flat());
    chosen = without(logic, chosen, does.slice(0, wanted).flat());
  }
  const [could, does] = [held, chosen].map((cards) => pairsOf(logic, cards).length);
  return does >= pairs.length || could <= does;
}
