import { type Moment, StrongPlays } from '../../../widgets/plays/StrongPlays';
import { CARD_TYPE } from '../../combo';
import { SELFVIEWSEAT } from '../../messages';
import type { LandlordScene } from '../LandlordScene';

const {
  CT_ONE_LINE,
  CT_DOUBLE_LINE,
  CT_THREE_LINE,
  CT_THREE_LINE_TAKE_ONE,
  CT_THREE_LINE_TAKE_TWO,
  CT_BOMB_CARD,
  CT_MISSILE_CARD,
} = CARD_TYPE;

const plane: Moment = ['AniNodeAir', 'aircraft', '飞机'];
/** Strong plays, with the animation over their cards and their name. */
const moments: Partial<Record<CARD_TYPE, Moment>> = {
  [CT_ONE_LINE]: ['AniNodeOne', 'oneline', '顺子'],
  [CT_DOUBLE_LINE]: ['AniNodeLian', 'liandui', '连对'],
  [CT_THREE_LINE]: plane,
  [CT_THREE_LINE_TAKE_ONE]: plane,
  [CT_THREE_LINE_TAKE_TWO]: plane,
  [CT_BOMB_CARD]: ['AniNodeBoom', 'bomb', '炸弹'],
  [CT_MISSILE_CARD]: ['AniNodeBoom', 'bomb', '王炸'],
};

/** The animations of a landlord game, by type of play. */
export class Moments extends StrongPlays {
  constructor(private readonly table: LandlordScene) {
    super(table);
  }

  override clear() {
    this.table.unschedule(this.tellSpring);
    super.clear();
  }

  /** Shows the "spring" between the last play and the result. */
  readonly tellSpring = () => {
    this.aniClose();
    this.play(SELFVIEWSEAT, ['AniNodeOne', 'oneline', '春天']);
  };

  protected momentOf(cards: readonly number[]) {
    return moments[this.table.kind.rules.cardsToCombo(cards)?.type ?? CARD_TYPE.CT_INVALID];
  }
}
