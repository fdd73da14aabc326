import { type Moment, StrongPlays } from '../../cards/widgets/plays/StrongPlays';
import type { GameSceneGuanPai121 } from '../GameSceneGuanPai121';
import { Audio_Type, CardTypeEnum } from '../logic/GameDefineGUANPAI';
import { m_Logic } from '../logic/GameLogicGUANPAI';
import { recognised } from '../logic/rules121';

const {
  CT_121_SHUN_ZI,
  CT_121_LIAN_DUI,
  CT_121_FEIJI,
  CT_121_FOUR_BOMB,
  CT_121_THREE_2_BOMB,
  CT_121__0_BOMB,
} = CardTypeEnum;

const moments: Partial<Record<CardTypeEnum, Moment>> = {
  [CT_121_SHUN_ZI]: ['AniNodeOne', 'oneline', '顺子'],
  [CT_121_LIAN_DUI]: ['AniNodeLian', 'liandui', '连对'],
  [CT_121_FEIJI]: ['AniNodeAir', 'aircraft', '飞机'],
  [CT_121_FOUR_BOMB]: ['AniNodeBoom', 'bomb', '炸弹'],
  [CT_121_THREE_2_BOMB]: ['AniNodeBoom', 'bomb', '三个二'],
};

/** The play that cards on the table form. It may be one that is only valid as the rest of a hand. */
const playOf = (cards: readonly number[]) => recognised({ cards, isLast: true });

/** Plays the words and animations of each play. */
export class Moments extends StrongPlays {
  constructor(private readonly table: GameSceneGuanPai121) {
    super(table);
  }

  protected momentOf(cards: readonly number[]) {
    return moments[playOf(cards).cardtype];
  }

  call(view: number, cards: readonly number[]) {
    const { cardtype, maxcard } = playOf(cards);
    const isBomb = cardtype >= CT_121_FOUR_BOMB;
    if (isBomb) this.table.sounds.playEffect(Audio_Type.Audio_Card, cardtype, 0, 0);
    this.table.say(
      view,
      Audio_Type.Audio_Card,
      isBomb ? CT_121__0_BOMB : cardtype,
      m_Logic.get_card_size(maxcard),
    );
  }
}
