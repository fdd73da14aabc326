/*
 * Plays the end of a hand: a picture grows over the table while the gains, the cards the other
 * players still hold and the matching music appear. The message handler calls announce before
 * uncover, and the picture's last step, seconds later, hides it and takes the grey off the own
 * cards. Loading and clearing both stop the picture's animation and hide it.
 */
import { call, delay, fadeIn, fadeOut, scaleTo, sequence } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import { KIND_ANI, SELFVIEWSEAT, SUB_S_GAME_FINISH, struct_game_finish } from '../common/GameMessage108';
import type { GameScene108 } from '../GameScene108';

const { KIND_ANI_WRAP_CARD, KIND_ANI_DOUBLE_CLOSE, KIND_ANI_SINGLE_CLOSE, KIND_ANI_TIED } = KIND_ANI;
const frames: Record<number, string> = {
  [KIND_ANI_WRAP_CARD]: 'baopai',
  [KIND_ANI_DOUBLE_CLOSE]: 'shuangguan',
  [KIND_ANI_SINGLE_CLOSE]: 'danguan',
};

/** Shows the result of a hand, and the remaining cards of all players. */
export class Results implements Concern {
  constructor(private readonly table: GameScene108) {}

  readonly plays = {
    [SUB_S_GAME_FINISH]: reader(struct_game_finish, (finish) => {
      const { table } = this;
      // A missing entry counts as 0, and 0 counts as won, so it brings the win music.
      const isWon = (finish._int_gold[table.get_self_chair_id()] ?? 0) >= 0;
      this.announce(finish._int_kind, isWon);
      this.uncover();
      table.gains.show(finish._int_gold);
      for (const chair of table.chairs) {
        const view = table.viewOf(chair);
        // Math.max matters for a negative count: slice(0, -1) would keep all cards but the last,
        // while slice(0, 0) keeps none.
        const left = finish._byte_hand_cards[chair].slice(
          0,
          Math.max(0, finish._int_hand_cards_count[chair]),
        );
        if (view >= 0 && view !== SELFVIEWSEAT) table.showLeft(view, left);
      }
      table.sounds.playMusic(isWon ? 'win' : 'lose');
    }),
  };

  load() {
    this.clear();
  }

  clear() {
    const { node } = this.table.m_pImgResultFlag;
    node.stopAllActions();
    node.active = false;
  }

  /** The own row lies below the result: own cards are dark meanwhile, a partner's now lie at their seat. */
  private uncover() {
    const { cardMgr, ownCards } = this.table;
    if (cardMgr.m_pOtherHandsFlag.active) ownCards.hide();
    else cardMgr.setGray(true);
  }

  /** Shows how the hand ended. For an unknown kind the last picture stays. */
  private announce(kind: number, isWon: boolean) {
    const { m_pImgResultFlag: flag, m_pGameSpriteAtlas } = this.table;
    const name = frames[kind];
    if (name) flag.picture = m_pGameSpriteAtlas(`${name}_${isWon ? 'win' : 'lose'}`);
    else if (kind === KIND_ANI_TIED) flag.picture = m_pGameSpriteAtlas('pingshou_win');
    const { node } = flag;
    const leave = call(() => {
      node.active = false;
      this.table.cardMgr.setGray(false);
    });
    // Stops the picture of an earlier hand, whose leave step would otherwise hide the new one
    // midway.
    node.stopAllActions();
    node.opacity = 0;
    node.scale = 1;
    node.active = true;
    // The steps last 0.2 + 0.2 + 0.2 + 3 + 2 = 5.6 seconds before leave runs.
    node.runAction(sequence(fadeIn(0.2), scaleTo(0.2, 2), scaleTo(0.2, 1), delay(3), fadeOut(2), leave));
  }
}
