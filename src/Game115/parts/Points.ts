/*
 * Shows points and awards as the messages report them. A score after a reconnection or for hand
 * cards appears at once, while other scores fly from the middle to the player first. The function
 * in land holds the end of the running flight, so that the flight's last step and the next score
 * message can both finish it.
 */
import { set } from '../../base/record';
import {
  call,
  delay,
  easeInOut,
  fadeIn,
  Label,
  moveTo,
  type Node,
  scaleTo,
  sequence,
  spawn,
} from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import * as ids from '../common/GameMessage115';
import type { GameScene115 } from '../GameScene115';

/** The points on the table, which the winner of a trick gets, and the awards for bombs. */
export class Points implements Concern {
  /** Ends the current flight of points, and shows the player's new total. */
  private land = () => {};

  constructor(private readonly table: GameScene115) {}

  readonly plays = {
    [ids.SUB_S_SCORE]: reader(ids.struct_score, (score) => {
      const view = this.table.viewOf(score._byte_seat);
      if (view < 0) return;
      // Finishes a flight that is still under way, so its total is shown before the text is used
      // for the next one.
      this.land();
      const isKnown = score._bReConnect || score._bool_hand_cards_score;
      if (isKnown) this.table.m_pInfoNode.showPoints(view, score._int_score);
      else this.fly(view, score._int_add_score, score._int_score);
    }),
    [ids.SUB_S_ONE_ROUND_SCORE]: reader(ids.struct_one_round_score, ({ _int_score }) =>
      this.table.m_pInfoNode.showOneRound(_int_score),
    ),
    [ids.SUB_S_AWARD]: reader(ids.struct_award, (award) => {
      for (const chair of this.table.chairs) this.showAwards(chair, award._int_award[chair]);
      const view = this.table.viewOf(award._byte_chair_id);
      if (!award._bReConnect && view >= 0) pulse(this.table.m_pInfoNode.m_pTextJiang[view].node);
    }),
  };

  load() {
    this.clear();
  }

  clear() {
    const { m_pTextScoreAni: flight, m_pInfoNode: info } = this.table;
    // Dropped without being called, or the old total would appear again after the clearing.
    this.land = () => {};
    flight.stopAllActions();
    flight.active = false;
    for (const { node } of info.m_pTextJiang) {
      node.stopAllActions();
      node.scale = 1;
    }
    info.Clear();
  }

  private showAwards(chair: number, count: number) {
    const view = this.table.viewOf(chair);
    // A count of zero changes nothing here; only clear() takes shown awards away.
    if (count > 0 && view >= 0) this.table.m_pInfoNode.showAwards(view, count);
  }

  /** Lets points fly from the middle of the table to a player, and then shows the new total. */
  private fly(view: number, added: number, total: number) {
    const { m_pTextScoreAni: flight, m_pInfoNode: info } = this.table;
    // Both ends are measured in the coordinates of the flying text's parent, because the nodes may
    // lie under different parents.
    const start = this.placeOf(info.m_pOneRoundNode);
    const end = this.placeOf(info.m_pJianFenNode[view]);
    flight.getComponent(Label)!.text = `+${added}`;
    set(flight, { ...start, scale: 0.2, opacity: 100, active: true });
    info.m_pJianFenNode[view].active = true;
    this.land = () => {
      // Resets itself first, so a flight lands only once.
      this.land = () => {};
      flight.stopAllActions();
      flight.active = false;
      info.showPoints(view, total);
    };
    // Takes 1.2 seconds: 0.4 to grow and appear, 0.6 to move and shrink, and 0.2 at rest before
    // landing.
    flight.runAction(
      sequence(
        spawn(scaleTo(0.4, 1.2), fadeIn(0.4)),
        spawn(moveTo(0.6, end.x, end.y).eased(easeInOut), scaleTo(0.6, 0.6)),
        delay(0.2),
        call(() => this.land()),
      ),
    );
  }

  private placeOf(node: Node) {
    const { x, y } = node.toWorld(0, 0);
    return this.table.m_pTextScoreAni.parent!.fromWorld(x, y);
  }
}

function pulse(node: Node) {
  // A pulse cut short would leave the text enlarged, so the scale is reset before the next one
  // starts.
  node.stopAllActions();
  node.scale = 1;
  node.runAction(sequence(scaleTo(0.4, 2), scaleTo(0.3, 1)));
}
