import { SUB_S_BUTTON_POWER, SUB_S_HAND_CARDS, SUB_S_MAX_CARDS } from '../../cards/bombs/messages';
import { Label } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import type { GameSceneGuanPai121 } from '../GameSceneGuanPai121';
import { BUTTON_POWER_HINT, BUTTON_POWER_OUTCARD, BUTTON_POWER_PASS } from '../logic/GameDefineGUANPAI';
import { struct_button_power } from '../logic/GameMessageGUANPAI';

const turn = BUTTON_POWER_HINT | BUTTON_POWER_OUTCARD;

/** Shows a notice if nothing in the hand beats the trick. */
export class TurnNotice implements Concern {
  constructor(private readonly table: GameSceneGuanPai121) {
    table.powerButtons.turn.pass = BUTTON_POWER_PASS;
  }

  readonly plays = {
    [SUB_S_BUTTON_POWER]: reader(struct_button_power, (power) => {
      const { btnNode, data } = this.table;
      const isTurn = (power._int_visible_power & turn) === turn;
      // If passing is always allowed, buttons without that for passing don't belong to a turn.
      const mayPass = (power._int_visible_power & BUTTON_POWER_PASS) !== 0;
      const isOffered = isTurn && (mayPass || data._the_game_config._int_biya === 0);
      if (!isOffered) for (const button of btnNode.children) button.active = false;
      this.show(isOffered && this.isBeaten);
    }),
    // These may follow the buttons.
    [SUB_S_MAX_CARDS]: () => this.update(),
    [SUB_S_HAND_CARDS]: () => this.update(),
  };

  clear() {
    this.show(false);
  }

  private update() {
    this.show(this.table.ownTurn.isAsked && this.isBeaten);
  }

  private get isBeaten() {
    const { cardMgr, data, kind } = this.table;
    return data.trick !== undefined && kind.rules.hints(cardMgr.heldCards, data.trick).length === 0;
  }

  /**
   * Shows or hides the notice. Without a button to pass, the hint button does it, and is named accordingly.
   */
  private show(on: boolean) {
    const { btnNode } = this.table;
    const isOnlyWay = on && !btnNode.child('pass').active;
    this.table.child('NoOutCard').active = on;
    btnNode.child('hint/text').getComponent(Label)!.text = isOnlyWay ? '不出' : '提示';
  }
}
