/*
 * Records who plays and who leads a hand, and shows the deciding card flying to its holder. The
 * messages write the playing users and the banker into the shared table data, from which the mark
 * at the heads is drawn. The flying image is a single node that is reused, so loading, clearing
 * and each new flight stop its actions first.
 */
import { frameName } from '../../cards/cards';
import { call, delay, fadeIn, fadeOut, moveTo, Sprite, sequence } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import type { GameSceneGuanPai121 } from '../GameSceneGuanPai121';
import * as ids from '../logic/GameMessageGUANPAI';
import type { HeadNodeUI } from '../widgets';

/** The players of a hand, and the card that decides the first lead. */
export class Opening implements Concern {
  constructor(private readonly table: GameSceneGuanPai121) {}

  readonly plays = {
    [ids.SUB_S_121_PLAYING_USER]: reader(ids.struct_playing_user, ({ bPlaying }) => {
      this.table.data._bool_playing_user = bPlaying.map(Boolean);
    }),
    [ids.SUB_S_121_GAME_BANKER]: reader(ids.struct_game_banker, ({ _int_banker_chair_id: chair }) => {
      this.table.data.m_nBanker = chair;
      this.markBanker();
    }),
    [ids.SUB_S_121_RED_THREE]: reader(ids.struct_red_three, ({ _int_thre_chair, _byte_three_card }) =>
      this.fly(_byte_three_card, this.table.viewOf(_int_thre_chair)),
    ),
  };

  load() {
    this.clear();
  }

  clear() {
    this.table.m_pImageThree.stopAllActions();
    this.table.m_pImageThree.active = false;
  }

  /**
   * Works from the stored chair alone, so it can be called again whenever the heads need
   * redrawing. Each head is told yes or no, which also removes the mark of the previous banker.
   */
  markBanker() {
    const { data, players } = this.table;
    const banker = this.table.viewOf(data.m_nBanker);
    for (const [view, { m_pHeadNode }] of players.entries()) {
      (m_pHeadNode as HeadNodeUI).showBanker(view === banker);
    }
  }

  /** Lets the card fly from the middle of the table to its holder. */
  private fly(card: number, view: number) {
    const { m_pImageThree: flying, players, node } = this.table;
    const seat = players[view];
    // A chair without a seat in view has no target, so the image stays as it is.
    if (!seat) return;
    const { x, y, width, height } = seat.m_pHeadNode.node.worldBox;
    // The centre of the head in world coordinates is converted to those of the table node: a box
    // at x 100 with width 80 gives 140 before conversion.
    const to = node.fromWorld(x + width / 2, y + height / 2);
    const leave = call(() => {
      flying.active = false;
    });
    flying.getComponent(Sprite)!.picture = this.table.cardMgr.cardAtlas(frameName(card));
    // An earlier flight must end first, or its last step would hide the image during this one. The
    // new flight takes 0.2 + 0.4 + 1.6 + 0.2 = 2.4 seconds.
    flying.stopAllActions();
    flying.setPosition(0, 68);
    flying.opacity = 0;
    flying.active = true;
    flying.runAction(sequence(fadeIn(0.2), delay(0.4), moveTo(1.6, to.x, to.y), fadeOut(0.2), leave));
  }
}
