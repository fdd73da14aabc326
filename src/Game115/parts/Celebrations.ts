/*
 * Classifies each play by its card type and, from the four-joker bomb upwards, runs one of the
 * table's animations, which hides its own node when it has finished.
 */
import { AnimationPlayer } from '../../engine';
import type { Concern } from '../../table/Concern';
import { CARD_TYPE } from '../common/GameDefine115';
import { m_Logic } from '../common/GameLogic115';
import type { GameScene115 } from '../GameScene115';

const { CT_FOUR_JOKER_BOMB, CT_TEN_BOMB, CT_THIRTEEN_BOMB } = CARD_TYPE;

/** Plays the sounds of leads and other plays, and the animations of large bombs. */
export class Celebrations implements Concern {
  constructor(private readonly table: GameScene115) {}

  load() {
    for (const node of this.table.m_pAniNode) {
      const rest = () => {
        node.active = false;
      };
      node.getComponent(AnimationPlayer)!.on('finished', rest, this);
    }
  }

  clear() {
    for (const node of this.table.m_pAniNode) node.active = false;
  }

  show(cards: readonly number[], isLead: boolean) {
    this.table.sounds.playMusic(isLead ? 'chupai' : 'yapai');
    this.clear();
    const type = m_Logic.get_card_type([...cards], cards.length);
    if (type < CT_FOUR_JOKER_BOMB) return;
    // Counts the limits that the type exceeds, which is the index of the animation. A type above
    // only one limit gives 1, one above both gives 2, and one that exceeds neither gives 0.
    const size = [CT_TEN_BOMB, CT_THIRTEEN_BOMB].filter((largest) => type > largest).length;
    const node = this.table.m_pAniNode[size];
    node.active = true;
    node.getComponent(AnimationPlayer)!.play();
  }
}
