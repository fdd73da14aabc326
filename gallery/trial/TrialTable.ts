/*
 * Supplies fixed traits, silent sounds and sample users, so that a table can be shown without a
 * real game behind it. Subclasses bring the seats and widgets.
 */
import type { tagUserData } from '../../src/base/GlobalDef';
import type { MahjongTable } from '../../src/mahjong/widgets/MahjongTable';
import { TableScene } from '../../src/table/TableScene';
import { type TableTraits, usualNodes } from '../../src/table/TableTraits';
import { usualTalk } from '../../src/table/usualTalk';
import { person } from './people';

/** The least that a game has to say about its table. */
export abstract class TrialTable extends TableScene {
  /**
   * The viewer's place is 2, the middle one of the five places 0 to 4.
   */
  override readonly traits: TableTraits = {
    kind: 108,
    chairs: 5,
    ownView: 2,
    showsBroadcasts: false,
    frameRate: 60,
    nodes: usualNodes,
    say: usualTalk,
  };
  /**
   * Every method is present but empty, so calls for sounds succeed in silence.
   */
  override readonly sounds: MahjongTable['sounds'] = {
    init() {},
    freeAudios() {},
    playBgMusic() {},
    stopBgMusic() {},
    playBtnClick() {},
    playSecond() {},
    playMusic() {},
    playTile() {},
    PlayTalkEffect() {},
  };

  override get_user_data(chair: number): tagUserData | null {
    return person(chair);
  }
}
