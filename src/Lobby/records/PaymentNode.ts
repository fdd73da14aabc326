import { numeric, points } from '../../art/colours';
import { gameTile } from '../../art/lobby/games';
import { g_config } from '../../base/class_config';
import { g_the_global_data } from '../../base/class_global_data';
import { dayAndTime } from '../../base/tools/time';
import { Component, type Label, type Node, type Sprite } from '../../engine';
import { lobbyAbove } from '../lobbyAbove';

/** Between two players. */
const GAP = 6;

/** The key of a round on the server: its time in seconds, and its table's password. */
export interface PlayedRound {
  time: number;
  password: number;
  kindid: number;
  /** The station of a room with such tables. */
  station: number;
}

export interface struct_payment_data extends PlayedRound {
  /** In the order of seats. */
  vUserNickName: string[];
  vWinLose: number[];
}

/** A player of a past round, with their result. */
export class PastPlayer extends Component {
  static override id = 'PastPlayer';
  nickname!: Label;
  score!: Label;

  show(name: string, score: number) {
    const { gain, loss } = points.paper;
    this.nickname.text = name;
    this.score.set({
      text: score > 0 ? `+${score}` : String(score),
      color: numeric(score > 0 ? gain : loss),
    });
  }

  stand(x: number, width: number) {
    this.node.x = x;
    this.nickname.node.width = this.score.node.width = width;
  }
}

/** The row of a past round. */
export class PaymentNode extends Component {
  static override id = 'PaymentNode';
  m_pTxtIndex!: Label;
  picture!: Sprite;
  m_pTxtGameName!: Label;
  m_pTxtTime!: Label;
  players: PastPlayer[] = [];
  /** Where the players stand, side by side. */
  playersRoom!: { left: number; width: number };
  m_pBtnRecord!: Node;
  private round!: PlayedRound;

  /** Shows a round. `index` counts from 0 through all pages. */
  SetValue(index: number, round: struct_payment_data) {
    const { kindid, time, vUserNickName: names, vWinLose: scores } = round;
    this.round = round;
    this.m_pTxtIndex.text = index + 1;
    this.picture.picture = gameTile(kindid) ?? null;
    this.m_pTxtGameName.text = g_config.nameIn(g_config.m_MapPayment, kindid);
    this.m_pTxtTime.text = dayAndTime(new Date(time * 1000));
    const { left, width } = this.playersRoom;
    // Long scores fit beside each other when there are three.
    const pitch = width / Math.max(3, names.length);
    this.players.forEach((player, i) => {
      player.node.active = i < names.length;
      if (!player.node.active) return;
      player.stand(left + (i + 0.5) * pitch, pitch - GAP);
      player.show(names[i], scores[i]);
    });
    this.m_pBtnRecord.active = g_the_global_data._vector_replay_gameid.has(kindid);
  }

  OnClickRecord() {
    g_the_global_data.playMusic('button');
    lobbyAbove(this)?.replays.download(this.round);
  }
}
