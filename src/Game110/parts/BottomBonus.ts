/*
 * Works out the bonus of the bottom cards when the game starts and shows its name and multiple on
 * a plate. The rules choose the type, `bonusFlags` turns it into a node name, and `TOP_MULTIPLES`
 * gives the number. `nodes.ts` builds its captions from the same `bonusFlags`, so both sides agree
 * on the names.
 */
import { Label } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import type ERDDZScene from '../ERDDZScene';
import { BCT_TYPE, TOP_MULTIPLES } from '../logic/GameDefine110';
import type { GameLogic } from '../logic/GameLogic110';
import { CMD_S_GameStart, SUB_S_GAME_START } from '../logic/GameMessage110';

/** Names of the nodes for each bonus. */
export const bonusFlags: Partial<Record<BCT_TYPE, string>> = {
  [BCT_TYPE.BCT_ONE_JOKER]: 'danwang',
  [BCT_TYPE.BCT_DOUBLE]: 'duizi',
  [BCT_TYPE.BCT_ONE_LINE]: 'shunzi',
  [BCT_TYPE.BCT_THREE]: 'santiao',
  [BCT_TYPE.BCT_TWO_JOKER]: 'shuangwang',
  [BCT_TYPE.BCT_ALL_SMALL]: 'quanxiao',
  [BCT_TYPE.BCT_SAME_COLOR]: 'tonghua',
};

/** Shows the bonus of the bottom cards, which raises the multiple. */
export class BottomBonus implements Concern {
  constructor(
    private readonly table: ERDDZScene,
    private readonly rules: GameLogic,
  ) {}

  readonly plays = {
    [SUB_S_GAME_START]: reader(CMD_S_GameStart, ({ bBackCard }) => this.show(bBackCard)),
  };

  load() {
    this.clear();
  }

  clear() {
    this.showTypeFlag(BCT_TYPE.CT_NULL);
  }

  show(bottom: readonly number[]) {
    this.showTypeFlag(this.rules.getTopCardType(bottom));
  }

  showTypeFlag(type: BCT_TYPE) {
    const back = this.table.child('TopBack');
    const flag = bonusFlags[type];
    // `CT_NULL` has no name in `bonusFlags`, which is how `clear` hides the plate. For two jokers
    // the plate shows `shuangwang` and 4.
    back.active = flag !== undefined;
    for (const name of Object.values(bonusFlags)) back.child(name).active = name === flag;
    back.child('beiNum').getComponent(Label)!.text = TOP_MULTIPLES[type];
  }
}
