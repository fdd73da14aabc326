/*
 * Presents a play by voice and by animation. The type of the cards is worked out once and then
 * selects the words, the band and the plane. Bands hide themselves when their animation finishes,
 * and the plane at the end of its flight. The choices rely on the numeric order of the card types,
 * in which bombs start at the first 五十K type.
 */
import { playBand } from '../../art/marks/bands';
import { AnimationPlayer, call, moveTo, Sprite, sequence, stage } from '../../engine';
import type { Concern } from '../../table/Concern';
import { CARD_TYPE } from '../common/GameDefine108';
import { m_Logic } from '../common/GameLogic108';
import type { GameScene108 } from '../GameScene108';

const {
  CT_SINGLE,
  CT_DOUBLE,
  CT_SAN_DAI_ER,
  CT_SHUN_ZI,
  CT_FEIJI,
  CT_LIAN_DUI,
  CT_WUSHI_K_BOMB,
  CT_WUSHI_K_TONGHUA_BOMB,
  CT_FIVE_BOMB,
} = CARD_TYPE;

/**
 * Types with a fixed word; the others get theirs from the weight or from the bomb ranges in
 * `callOf`.
 */
const named: Partial<Record<CARD_TYPE, string>> = {
  [CT_SHUN_ZI]: 'shunzi',
  [CT_FEIJI]: 'feiji',
  [CT_LIAN_DUI]: 'liandui',
  [CT_WUSHI_K_BOMB]: 'wushik',
  [CT_WUSHI_K_TONGHUA_BOMB]: 'zwushik',
};

/** Plays the words of each play, and animations of strong ones. */
export class Celebrations implements Concern {
  constructor(private readonly table: GameScene108) {}

  load() {
    // Registered once at loading, so later plays only have to start the player.
    for (const node of this.table.m_pAniNode) {
      const rest = () => {
        node.active = false;
      };
      node.getComponent(AnimationPlayer)!.on('finished', rest, this);
    }
    this.clear();
  }

  clear() {
    // Without this, a flight that was cut short would go on moving the hidden plane.
    this.table.m_pImgFeiji.stopAllActions();
    for (const node of [...this.table.m_pAniNode, this.table.m_pImgFeiji]) node.active = false;
  }

  show(view: number, cards: readonly number[]) {
    // Treated as a last play, so that a set of three or a plane with missing wings is still
    // recognised. The copies keep the caller's list in order, as the logic may sort what it gets.
    const type = m_Logic.get_card_type([...cards], cards.length, true);
    if (type === CT_FEIJI) this.table.sounds.playMusic('feiji');
    const words = callOf(type, [...cards]);
    if (words) this.table.call(view, words);
    this.animate(type);
  }

  private animate(type: CARD_TYPE) {
    // Relies on the order in which the scene lists the nodes: straight, pairs, bomb.
    const [straight, pairs, bomb] = this.table.m_pAniNode;
    // A new play may come before the last band has finished, so all are hidden first.
    for (const node of this.table.m_pAniNode) node.active = false;
    if (type === CT_SHUN_ZI) play(straight, '顺子');
    else if (type === CT_LIAN_DUI) play(pairs, '连对');
    else if (type >= CT_WUSHI_K_BOMB) play(bomb, type <= CT_WUSHI_K_TONGHUA_BOMB ? '五十K' : '炸弹');
    else if (type === CT_FEIJI) this.flyPlane();
  }

  private flyPlane() {
    const { m_pImgFeiji: plane } = this.table;
    const edge = stage.width / 2;
    const leave = call(() => {
      plane.active = false;
    });
    // A second plane may follow while the first still flies; its old actions must not move or hide
    // the new one.
    plane.stopAllActions();
    plane.setPosition(-edge, 50);
    plane.active = true;
    // Flies from the left edge to one plane width beyond the right edge, and is hidden only there.
    plane.runAction(sequence(moveTo(2, edge + plane.width, 50), leave));
  }
}

/**
 * The node is made active and given its words before the animation starts. One bomb node serves
 * both kinds of bomb words.
 */
function play(node: GameScene108['m_pAniNode'][number], words: string) {
  node.active = true;
  node.child('band').getComponent(Sprite)!.picture = playBand(words);
  node.getComponent(AnimationPlayer)!.play();
}

/** The words for a play: its weight, its type, or the strength of a bomb. */
function callOf(type: CARD_TYPE, cards: number[]) {
  if (type === CT_SINGLE) return String(m_Logic.getCardSize(cards[0]));
  // The weight is written once for each card: a pair of weight 8 gives "88", and three of them
  // below give "888".
  if (type === CT_DOUBLE) return String(m_Logic.get_double_max_card_size(cards)).repeat(2);
  if (type === CT_SAN_DAI_ER)
    return String(m_Logic.get_sandaier_max_card_size(cards, cards.length)).repeat(3);
  // Checked before the table of names, so the strongest bombs share one word.
  if (type > CT_FIVE_BOMB) return 'super_bomb';
  // Bombs without a name of their own get the common word; anything else gives an empty string,
  // for which `show` makes no call.
  return named[type] ?? (type > CT_WUSHI_K_TONGHUA_BOMB ? 'boom' : '');
}
