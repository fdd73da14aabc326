/*
 * Times the hints of three landlord rule sets on hands full of neighbouring triples, with a lead
 * or a plane to beat. The games 102 and 110 share one interface and go through `hint`, while 121
 * has calls of its own in `hint121`. Each closure is run many times by `medianMs`.
 */
import type { Combo } from '../src/cards/landlord/combo';
import type { LandlordHints } from '../src/cards/landlord/LandlordHints';
import { faces } from '../src/cards/testing/landlordNotation';
import { GameLogic as Rules110 } from '../src/Game110/logic/GameLogic110';
import { RetOutComb } from '../src/Game121/logic/GameDefineGUANPAI';
import { m_Logic as rules121 } from '../src/Game121/logic/GameLogicGUANPAI';
import { GameLogic as Rules102 } from '../src/GameSRDDZ/common/GameLogicSRDDZ';
import { medianMs } from './measure';

/** Time for a frame at 120 Hz. A hint has to take less. */
const FRAME_MS = 8;

/** As many neighbouring triples as a hand can hold, which gives the most planes with wings. */
const HAND_20 = faces('4 4 4 5 5 5 6 6 6 7 7 7 8 8 8 9 9 9 10 10');
/**
 * Two triples with one wing each, eight cards; PLANE_121 gives the same triples two wings each,
 * ten cards.
 */
const PLANE = faces('3 3 3 4 4 4 J Q');
/**
 * Holds the triples from 4 to 8 and two nines.
 */
const HAND_17 = HAND_20.slice(0, 17);
const PLANE_121 = faces('3 3 3 4 4 4 J Q K A');

/**
 * Returns a function, so nothing is searched until `medianMs` calls it. Each call copies the hand;
 * a `trick` of null asks for a lead.
 */
const hint = (rules: LandlordHints, trick: Combo | null) => () => rules.hintAllOut([...HAND_20], trick);

function hint121() {
  const [trick, plays]: [RetOutComb, RetOutComb[]] = [new RetOutComb(), []];
  // Has to come first, as it describes the plane in `trick`, which the search then has to beat.
  rules121.get_card_type([...PLANE_121], PLANE_121.length, trick);
  rules121.get_all_hint_comb_list(HAND_17, HAND_17.length, trick, plays);
}

export default {
  name: 'Hints of the landlord games',
  run() {
    // Made once outside the timed functions, as is the combo for 102, so that only the search
    // counts there.
    const [rules102, rules110] = [new Rules102(), new Rules110()];
    return [
      { label: 'kind 102, 20 cards lead', run: hint(rules102, null) },
      { label: 'kind 102, 20 cards on a plane', run: hint(rules102, rules102.cardsToCombo(PLANE)) },
      { label: 'kind 110, 20 cards lead', run: hint(rules110, null) },
      { label: 'kind 121, 17 cards on a plane', run: hint121 },
    ].map(({ label, run }) => ({ label, ms: medianMs(run), limit: FRAME_MS }));
  },
};
