import { GS_FREE } from '../../base/GlobalFrame';
import { call, moveBy, sequence } from '../../engine';
import type { Concern } from '../../table/Concern';
import { FishAudioUtils } from '../FishAudioUtils';
import type { GameScene311 } from '../GameScene311';

const WAY = 101;
const SECONDS = 0.3;

/** The tools behind the left edge: leaving, another table, the handbook and settings. */
export class Drawer implements Concern {
  private isOpen = false;

  constructor(private readonly table: GameScene311) {}

  readonly obeys = {
    right: () => this.slide(true),
    left: () => this.slide(false),
    exit: () => this.table.LeaveGame(),
    鱼介绍: () => this.table.fishHelp.showNode(),
    设置: () => this.table.m_pSetLayer?.ShowLayer(true),
  };

  private slide(isOpen: boolean) {
    if (isOpen === this.isOpen) return;
    const { toolbarNode, toolbarBtn, toolbarBackBtn } = this.table;
    this.isOpen = isOpen;
    if (isOpen) this.showTools();
    const move = moveBy(SECONDS, isOpen ? WAY : -WAY, 0);
    toolbarNode.runAction(
      sequence(
        move,
        call(() => this.showTools()),
      ),
    );
    toolbarBtn.active = !isOpen;
    toolbarBackBtn.active = isOpen;
  }

  /** On a phone with a notch the closed drawer still reaches into the screen, beside the notch. */
  private showTools() {
    const { toolbarNode, toolbarBtn, toolbarBackBtn } = this.table;
    for (const tool of toolbarNode.children)
      if (tool !== toolbarBtn && tool !== toolbarBackBtn) tool.active = this.isOpen;
  }

  /** Closes the tools at once. */
  shut() {
    const { toolbarNode, toolbarBtn, toolbarBackBtn } = this.table;
    toolbarNode.stopAllActions();
    toolbarNode.realign();
    this.isOpen = toolbarBackBtn.active = false;
    toolbarBtn.active = true;
    this.showTools();
  }

  /** Changes the table. The server pays back the shots that are still in flight. */
  changeTable() {
    const { table } = this;
    if (table.isLineLost) return;
    table.set_game_status(GS_FREE);
    table.re_sit_down(false);
    for (const hint of table.anim_position) hint.active = false;
    table.empty();
    FishAudioUtils.stopAll();
    this.slide(false);
    FishAudioUtils.playBgMusic();
  }
}
