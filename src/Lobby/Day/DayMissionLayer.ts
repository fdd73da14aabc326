import { g_the_global_data, HTTP_Get_GAMELIST } from '../../base/class_global_data';
import { Map as OrderedMap } from '../../base/containers';
import type { WebReply } from '../../base/gate/gate';
import { failuresOf } from '../../base/gate/webReply';
import { settings } from '../../base/settings';
import { parseObject, type Row } from '../../base/storage/TableStore';
import { Component, instantiate, type Label, type Node, type NodeData } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';
import { capsuleMachine } from '../../Public/roomList';
import { WebService } from '../../Public/WebService';
import { hosts } from '../../platform/hosts';
import { isWeChatGame } from '../../platform/profile';
import { isApproved } from '../features/hidden';
import { lobbyAbove } from '../lobbyAbove';
import type { DiBaoNode } from './DiBaoNode';
import { GameMissionNode, type struct_mission_node_info } from './GameMissionNode';
import { missionHeight } from './missionRows';
import { isInLobby } from './reward';
import type { SignNode } from './SignNode';
import type { WXShareNode } from './WXShareNode';

const failures = failuresOf('任务列表', {
  unreadable: '解析任务列表失败...(0)',
  fields: '解析任务列表时发生错误...{0}',
});

/** Height of the panel without its missions, and the gap between those. */
const foot = 352;
const gap = 10;
const mostLines = 3;

/** The daily rewards: for signing in, for sharing, for players without gold, and for trying other games. */
export class DayMissionLayer extends Component {
  static override id = 'DayMissionLayer';
  m_pBack!: Node;
  /** Holds the missions, two in a line. */
  content!: Node;
  m_pSignNode!: SignNode;
  m_pWXShareNode!: WXShareNode;
  m_pDiBaoNode!: DiBaoNode;
  m_pGZHNode!: Node;
  m_pGZHGoldLabel!: Label;
  /** Leads to the capsule machine. */
  capsules!: Node;
  m_pGameMissionNode!: NodeData;
  m_nGZHGiftBag = 10_000;
  readonly m_mapTaskID2Name = new OrderedMap<string>();
  private readonly service = new WebService(this);

  ShowLayer(show: boolean) {
    if (show && !this.part(Popup).isOpen) LobbyAudioUtils.playMusic('slide_open');
    this.setVisible(show);
  }

  /** Opens the panel out of the lobby's button, or closes it into that. */
  setVisible(show: boolean) {
    const popup = this.part(Popup);
    if (!show) return popup.close();
    popup.source = lobbyAbove(this)?.bar.entries.find(({ name }) => name === 'ButtonDaylist') ?? null;
    this.UpdateNode();
    popup.open();
  }

  UpdateNode() {
    const isMiniGame = isWeChatGame();
    this.m_pSignNode.UpdateSignInfo();
    this.m_pDiBaoNode.node.active = isMiniGame;
    this.m_pDiBaoNode.UpdateInfo();
    this.m_pDiBaoNode.enableIfPoor();
    this.m_pWXShareNode.node.active = !isMiniGame;
    this.m_pGZHNode.active = isMiniGame && g_the_global_data.get_config_value('subscribe') !== '1';
    this.capsules.active = isApproved() && capsuleMachine() !== undefined;
    this.setFollowGift(this.m_nGZHGiftBag);
    this.fit();
  }

  /**
   * Returns whether the user can still sign in today. If so, opens the panel and lights
   * the button's red point.
   */
  CheckDone() {
    const isOpen = !this.m_pSignNode.m_bSignToday;
    const hint = lobbyAbove(this)?.dayHint;
    if (hint) hint.active = isOpen;
    if (isOpen) this.ShowLayer(true);
    return isOpen;
  }

  HttpGetGameList() {
    this.service.ask(HTTP_Get_GAMELIST, {}, this.on_http_gamelist);
  }

  on_http_gamelist(_sender: null, reply: WebReply) {
    if (!isInLobby()) return;
    this.service.read(reply, failures, (games) => {
      this.m_mapTaskID2Name.clear();
      if (!Array.isArray(games)) return;
      for (const game of games) if (game && isApproved()) this.offer(missionOf(game));
      if (!this.m_mapTaskID2Name.has(g_the_global_data.get_mission_id())) g_the_global_data.set_mission_id(0);
      this.fit();
    });
  }

  /** Adds a game to try. One that is listed already stays as it is. */
  AddGameMissionItem(info: struct_mission_node_info) {
    if (this.content.find(String(info.id))) return;
    const row = this.CreateGameMissionNode();
    row.name = String(info.id);
    this.content.addChild(row);
    const mission = row.getComponent(GameMissionNode)!;
    mission.SetValue(info);
    if (g_the_global_data.get_mission_id() !== info.id) return;
    if (info.noaward === 1) g_the_global_data.set_mission_id(0);
    else mission.HttpUpGameTask();
  }

  CreateGameMissionNode() {
    return instantiate(this.m_pGameMissionNode);
  }

  async OnClickEvent(_button: unknown, command: string) {
    LobbyAudioUtils.playMusic('button');
    if (command === 'close') this.ShowLayer(false);
    else if (command === 'capsules') lobbyAbove(this)?.OnClickEventGashapon();
    else if (command === 'gzh') {
      const card = { title: "回复'公众号'打开公众号二维码", imageUrl: settings.followPicture };
      const isOpen = await hosts.miniGame.openSupport({ from: 'follow', ...card }).catch(() => false);
      if (isOpen && this.isValid) this.ShowLayer(false);
    }
  }

  /** Notes that the player follows the maker's account at the messenger. */
  noteFollower() {
    g_the_global_data.set_config_value('subscribe', '1');
    this.m_pGZHNode.active = false;
    this.fit();
  }

  setFollowGift(gold: number) {
    this.m_nGZHGiftBag = gold;
    this.m_pGZHGoldLabel.text = String(Math.floor(gold));
  }

  private offer(info: struct_mission_node_info) {
    this.AddGameMissionItem(info);
    this.m_mapTaskID2Name.add(info.id, info.title);
  }

  /** Makes the panel as high as its missions need, up to a limit from which they scroll. */
  private fit() {
    const missions = this.content.children.filter(({ active }) => active);
    // Sharing says more than the others; what stands beside it is as high.
    const height = missionHeight(this.m_pWXShareNode.node.active ? 2 : 1);
    for (const mission of missions) mission.height = height;
    this.m_pBack.height = foot + (height + gap) * Math.min(mostLines, Math.ceil(missions.length / 2));
  }
}

function missionOf(game: Row): struct_mission_node_info {
  const text = (name: string) => String(game[name] ?? '');
  const ext = parseObject(text('ext'));
  return {
    id: Number(game.id) || 0,
    icon: text('icon'),
    title: text('name'),
    content: text('desc'),
    path: text('path'),
    wxAppID: text('wx_appid'),
    ext: text('ext'),
    auth: Number(ext?.needauth) || 0,
    noaward: Number(ext?.noaward) || 0,
  };
}
