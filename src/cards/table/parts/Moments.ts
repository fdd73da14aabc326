/*
 * Plays a short animation with painted words at the place of the player who made a strong play.
 * `load` hides the animation nodes and makes the end of a clip hide them again, `show` picks the
 * moment by the kind of play, and `tellSpring` runs on a timer that `Results` starts. Every
 * animation begins by closing all others, so one moment at most is visible on the table.
 */
import { playBand } from '../../../art/marks/bands';
import { AnimationPlayer, Sprite } from '../../../engine';
import type { Concern } from '../../../table/Concern';
import { CARD_TYPE } from '../../landlord/combo';
import { SELFVIEWSEAT } from '../../landlord/messages';
import { PlayedRow } from '../../widgets/PlayedRow';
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

type Moment = readonly [node: string, clip: string, name: string];
/**
 * Planes with and without wings share one moment. Bomb and missile likewise share node and clip,
 * and differ only in their words.
 */
const plane: Moment = ['AniNodeAir', 'aircraft', '飞机'];
/** Strong plays: what happens over their cards, and how it is called. */
const moments: Partial<Record<CARD_TYPE, Moment>> = {
  [CT_ONE_LINE]: ['AniNodeOne', 'oneline', '顺子'],
  [CT_DOUBLE_LINE]: ['AniNodeLian', 'liandui', '连对'],
  [CT_THREE_LINE]: plane,
  [CT_THREE_LINE_TAKE_ONE]: plane,
  [CT_THREE_LINE_TAKE_TWO]: plane,
  [CT_BOMB_CARD]: ['AniNodeBoom', 'bomb', '炸弹'],
  [CT_MISSILE_CARD]: ['AniNodeBoom', 'bomb', '王炸'],
};

/** Cards land on the table; strong plays, and the last one of a hand, with more weight. */
export class Moments implements Concern {
  constructor(private readonly table: LandlordScene) {}

  load() {
    for (const node of this.nodes) {
      node.active = false;
      node.getComponent(AnimationPlayer)!.on('finished', () => this.aniClose(), this);
    }
  }

  clear() {
    // This works because `tellSpring` is a field with one fixed function, the same that `Results`
    // schedules. Without it, a table cleared within the half second would still announce the
    // spring.
    this.table.unschedule(this.tellSpring);
    this.aniClose();
  }

  show(view: number, cards: readonly number[], isLast: boolean) {
    const { cardMgr, kind } = this.table;
    const type = kind.rules.cardsToCombo(cards)?.type;
    // Cards that form no combination, and kinds without an entry, give undefined: they land
    // lightly and nothing is played.
    const moment = type && moments[type];
    const row = cardMgr.outCardNode[view].getComponent(PlayedRow);
    // A bomb in mid-hand lands with 1.45 and 0.13, a plain single that ends the hand with 1.45 and
    // 0.26.
    row?.land(isLast || moment ? 1.45 : 1.15, isLast ? 0.26 : 0.13);
    this.aniClose();
    if (moment) this.play(view, moment);
  }

  /** After the last play, and before the result. */
  readonly tellSpring = () => {
    this.aniClose();
    this.play(SELFVIEWSEAT, ['AniNodeOne', 'oneline', '春天']);
  };

  private play(view: number, [name, clip, words]: Moment) {
    const node = this.placeOf(view).child(name);
    node.active = true;
    node.child('band').getComponent(Sprite)!.picture = playBand(words);
    node.getComponent(AnimationPlayer)!.play(clip);
  }

  aniClose() {
    for (const node of this.nodes) node.active = false;
  }

  private placeOf(view: number) {
    return this.table.child(`pokerui/AniNode${view}`);
  }

  /**
   * The index of a player serves as the view here, so each one needs its own `AniNode` place.
   */
  private get nodes() {
    return this.table.players.flatMap((_, view) => this.placeOf(view).children);
  }
}
