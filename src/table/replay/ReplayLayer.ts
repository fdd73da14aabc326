/*
 * Mirrors the room's playback on the controls and passes clicks back to the room. It keeps no
 * playback state of its own: each update reads all values again, and a click updates at once after
 * its command.
 */
import { g_the_game_room } from '../../base/room/class_game_room';
import { FASTEST, SLOWEST } from '../../base/room/Playback';
import { type Button, Component, type Label, type ProgressBar, stage } from '../../engine';

/** Controls of a replay: shows its progress and sets its speed. */
export class ReplayLayer extends Component {
  static override id = 'ReplayLayer';
  m_pTextTip!: Label;
  progress!: ProgressBar;
  m_pBtnPause!: Button;
  m_pBtnPlay!: Button;
  m_pBtnRew!: Button;
  m_pBtnFast!: Button;

  StartCount() {
    this.update_tip();
  }

  /** Shows the progress. Called in each frame. */
  update_tip() {
    const { played, total, speed, isRunning } = g_the_game_room.playback;
    // The count of played steps may pass the total: 130 of 120 is shown as 120/120 with a full
    // bar.
    const shown = Math.min(total, played);
    this.m_pTextTip.text = `${shown}/${total}`;
    this.progress.progress = shown / total;
    this.m_pBtnPause.node.active = isRunning;
    this.m_pBtnPlay.node.active = !isRunning;
    // A smaller value means faster, so rewinding is offered below the SLOWEST value and fast
    // forward above the FASTEST.
    this.m_pBtnRew.interactable = speed < SLOWEST;
    this.m_pBtnFast.interactable = speed > FASTEST;
  }

  OnClickEvent(_button: Button, command: string) {
    if (command === '退出') this.leave();
    else if (command === '后退') g_the_game_room.set_back();
    else if (command === '快进') g_the_game_room.set_fast();
    else g_the_game_room.set_pause_and_play();
    this.update_tip();
  }

  private leave() {
    g_the_game_room.stop_play_socket();
    stage.loadScene('LobbyScene');
  }
}
