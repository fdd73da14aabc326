import { SUB_GF_SCENE } from '../../base/GlobalFrame';
import { fromGbk } from '../../base/tools/encodings';
import { instantiate } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import { SUB_S_GAME_AWARD_INFO, struct_award_info } from '../common/GameMessage314';
import type { GameScene314 } from '../GameScene314';
import { RecordAwardNode } from '../widgets';

/** Seconds until a new prize is added to the list, because it is shown large first. */
const DELAY = 2;

/** Bytes before the description, which may end before its field. */
const TEXT_START = 61;

/** The player's prizes, the newest first. */
export class History implements Concern {
  private lines: [time: string, description: string][] = [];
  /** Whether the line was lost meanwhile. The server may then tell all prizes again. */
  private isOld = false;

  constructor(private readonly scene: GameScene314) {}

  readonly reads = {
    [SUB_GF_SCENE]: () => {
      this.isOld = true;
    },
  };
  readonly plays = {
    [SUB_S_GAME_AWARD_INFO]: reader(
      struct_award_info,
      ({ bool_enter, szAwardInfoTime, szAwardInfo }) => {
        if (bool_enter && this.isOld) {
          this.lines = [];
          this.isOld = false;
        }
        this.lines.unshift([fromGbk(szAwardInfoTime), fromGbk(szAwardInfo)]);
        if (bool_enter) this.show();
        else this.scene.scheduleOnce(this.show, DELAY);
      },
      TEXT_START,
    ),
  };

  private readonly show = () => {
    const { content, node } = this.scene.m_pRecodView;
    node.parent!.child('nothing').active = this.lines.length === 0;
    content.destroyChildren();
    for (const line of this.lines) {
      const made = instantiate(this.scene.m_pRecordFab);
      content.addChild(made);
      made.getComponent(RecordAwardNode)!.SetTextRecod(...line);
    }
  };
}
