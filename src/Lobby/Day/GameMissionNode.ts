import { g_the_global_data, HTTP_UP_GAMETASK } from '../../base/class_global_data';
import type { WebReply } from '../../base/gate/gate';
import { failuresOf } from '../../base/gate/webReply';
import { loadTexture } from '../../base/screen';
import { Component, type Label, type Node, type Sprite } from '../../engine';
import { WebDeal } from '../../Public/deals/WebDeal';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { WebService } from '../../Public/WebService';
import { hosts } from '../../platform/hosts';
import { celebrate, isInLobby, numberIn } from './reward';

/** Another game of the messenger that players may try. */
export class struct_mission_node_info {
  id = 0;
  icon = '';
  title = '';
  content = '';
  /** Page inside the other program. */
  path = '';
  wxAppID = '';
  ext = '';
  auth = 0;
  /** 1 if the game brings no reward. */
  noaward = 0;
}

const failures = failuresOf('任务奖励');

export class GameMissionNode extends Component {
  static override id = 'GameMissionNode';
  m_pImgIcon!: Sprite;
  m_pTxtTitle!: Label;
  m_pTxtContent!: Label;
  m_pBtnPaly!: Node;
  m_pImgFinish!: Node;
  private info = new struct_mission_node_info();
  private readonly task = new WebDeal<{ changegold?: unknown }>(this, new WebService(this), {
    path: HTTP_UP_GAMETASK,
    failures,
    // Nothing shows whether a lost answer brought the reward, so the next lobby reports the task again.
    known: () => false,
    ask: () => this.task.told(),
    done: (_, answer) => this.finish(numberIn(answer?.changegold ?? 0)),
  });

  SetValue(info: struct_mission_node_info) {
    this.info = info;
    this.m_pTxtTitle.text = info.title;
    this.m_pTxtContent.text = info.content;
    loadTexture(this.m_pImgIcon, false, info.icon);
  }

  /** Opens the other game. The next lobby then reports the task and gets the reward. */
  async OnClickPlay() {
    LobbyAudioUtils.playMusic('button');
    const { id, wxAppID: appId, path } = this.info;
    const isOpen = await hosts.miniGame.openProgram({ appId, path, env: 'release' }).catch(() => false);
    if (isOpen) g_the_global_data.set_mission_id(id);
  }

  HttpUpGameTask() {
    this.task.send({ id: this.info.id }, this.on_http_upgametask);
  }

  on_http_upgametask(_sender: null, reply: WebReply) {
    if (!isInLobby()) return;
    const failure = this.task.take(reply);
    if (!failure || failure.rescode !== undefined) g_the_global_data.set_mission_id(0);
  }

  private finish(gold: number) {
    if (gold > 0) celebrate(this.task, gold, `任务完成，获得${gold}金币`);
    this.m_pImgFinish.active = true;
    this.m_pBtnPaly.active = false;
  }
}
