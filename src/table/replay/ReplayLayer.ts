import { g_the_game_room } from '../../base/room/class_game_room';
import { FASTEST, SLOWEST } from '../../base/room/RoomReplay';
import { type Button, Component, type Label, type ProgressBar, stage } from '../../engine';

/** Lies over a table where a round of the past plays again: how far it is, and how fast it goes. */
export class ReplayLayer extends Component {
  static override id = 'ReplayLayer';
  m_pTextTip!: Label;
  progress!: ProgressBar;
  m_pBtnPause!: Button;
  m_pBtnPlay!: Button;
  m_pBtnRew!: Button;
  m_pBtnFast!: Button;

  StartCount(): void {
    this.update_tip();
  }

  /** For each frame: the packets go on by themselves. */
  update_tip(): void {
    const {
      _int_cur_byte,
      _int_total_byte: all,
      _int_record_speed,
      _bool_start_play_record_tag,
    } = g_the_game_room;
    const played = Math.min(all, _int_cur_byte - 1);
    this.m_pTextTip.text = `${played}/${all}`;
    this.progress.progress = played / all;
    this.m_pBtnPause.node.active = _bool_start_play_record_tag;
    this.m_pBtnPlay.node.active = !_bool_start_play_record_tag;
    this.m_pBtnRew.interactable = _int_record_speed < SLOWEST;
    this.m_pBtnFast.interactable = _int_record_speed > FASTEST;
  }

  OnClickEvent(_button: Button, command: string): void {
    if (command === '退出') this.leave();
    else if (command === '后退') g_the_game_room.set_back();
    else if (command === '快进') g_the_game_room.set_fast();
    else g_the_game_room.set_pause_and_play();
    this.update_tip();
  }

  private leave(): void {
    g_the_game_room.stop_play_socket();
    stage.loadScene('LobbyScene');
  }
}
