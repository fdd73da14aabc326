/*
 * Applies two bit masks from the server, one for visible and one for enabled buttons, to the
 * buttons of a turn and of getting ready. Single bits then decide on touching the hand, checking
 * the raised cards and starting the ready clock.
 */
import { type Concern, reader } from '../../../../table/Concern';
import {
  BUTTON_POWER_CHANGETABLE,
  BUTTON_POWER_HINT,
  BUTTON_POWER_OUTCARD,
  BUTTON_POWER_START,
} from '../../../bombCodes';
import { enable } from '../../../widgets/buttons/turnButtons';
import { SUB_S_BUTTON_POWER, struct_button_power } from '../../messages';
import type { BombScene } from '../BombScene';

/** Shows and enables buttons as the server says. In a replay there are none. */
export class PowerButtons implements Concern {
  /** Bits of the buttons of a turn, by name. Games add others. */
  readonly turn: Record<string, number> = { hint: BUTTON_POWER_HINT, out: BUTTON_POWER_OUTCARD };

  constructor(private readonly table: BombScene) {}

  readonly plays = {
    [SUB_S_BUTTON_POWER]: reader(struct_button_power, (power) =>
      this.show(power._int_visible_power, power._int_enable_power),
    ),
  };

  private show(visible: number, enabled: number) {
    const { table } = this;
    if (table.isReplay) return;
    // Both masks must have the bit: visible 6 and enabled 3 leave only 2 usable.
    const isUsable = (bit: number) => (visible & enabled & bit) !== 0;
    if (!table.isNoCheatRoom) {
      const isOffered = (bit: number) => (visible & bit) !== 0;
      table.gettingReady.offer(isOffered(BUTTON_POWER_START), isOffered(BUTTON_POWER_CHANGETABLE));
    }
    for (const [name, bit] of Object.entries(this.turn)) {
      const button = table.btnNode.child(name);
      button.active = (visible & bit) !== 0;
      enable(button, isUsable(bit));
    }
    if (visible & BUTTON_POWER_OUTCARD) table.cardMgr.setSelfHandCardCanTouch(!table.isOnlooker);
    if (isUsable(BUTTON_POWER_HINT)) {
      // Makes the next press on the hint button start from the first hint, even if the list is
      // unchanged.
      table.data._bool_reset_hint_data = true;
      // Has to follow the loop, which would otherwise overwrite the state that check() gives the
      // play button.
      table.ownTurn.check();
    }
    if (isUsable(BUTTON_POWER_START) && !table.isNoCheatRoom) table.clocks.waitForReady();
  }
}
