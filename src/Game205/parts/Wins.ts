/*
 * Turns the end of a hand into sound and animation. Each chair with a hand type other than 0 is
 * announced, so several can win at once; then at most one piece of music is chosen from the user's
 * own result.
 */
import { type Concern, reader } from '../../table/Concern';
import { HuType } from '../common/GameData';
import { CMD_S_GameEnd, EndTYPE, SUB_S_GAMEEND } from '../common/GameMessage';
import type { GameScene205 } from '../GameScene205';

const { FANGPAO, ZIMO } = EndTYPE;
/**
 * An end without a word here gets no animation, though its sound is still played.
 */
const words: Partial<Record<EndTYPE, string>> = { [FANGPAO]: 'hu', [ZIMO]: 'zimo' };
/** Fans from which a win has music of its own. */
const greatWin = 100;

/** Announces the winners, and plays the user's music. */
export class Wins implements Concern {
  constructor(private readonly table: GameScene205) {}

  readonly plays = { [SUB_S_GAMEEND]: reader(CMD_S_GameEnd, (end) => this.celebrate(end)) };

  PlayHuSound(chair: number, end: EndTYPE) {
    const user = this.table.get_user_data(chair);
    if (user) this.table.sounds.PlayHuEffect(user.cbGender, end);
  }

  PlayHuAnim(chair: number, end: EndTYPE) {
    const word = words[end];
    if (word) this.table.announce(chair, word);
  }

  private celebrate({ dwHuType: wins, nFanNum }: CMD_S_GameEnd) {
    for (const chair of this.table.chairs.filter((chair) => wins[chair])) {
      const end = wins[chair] & HuType.HT_HU_ZIMO ? ZIMO : FANGPAO;
      this.PlayHuSound(chair, end);
      this.PlayHuAnim(chair, end);
    }
    const { data, sounds } = this.table;
    const own = data.GetMyChair();
    // The order decides: 120 fans with the ZIMO bit play special_win, 8 fans with it win_normal,
    // and 8 without it win_self.
    if (nFanNum[own] >= greatWin) sounds.playMusic('special_win');
    else if (wins[own] & HuType.HT_HU_ZIMO) sounds.playMusic('win_normal');
    else if (wins[own]) sounds.playMusic('win_self');
  }
}
