import {
  FRIENDMESSAGE,
  MSG_REVIEW_USER_INFORMATION,
  type NotifyData,
  NotifyType,
} from '../../base/class_global_data';
import type { IWSCallBack } from '../../base/gate/gate';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import { FRIENDS } from '../../base/gateChannel/commandSets';
import type { struct_friend_ws_msg } from '../../base/globalData/lobbyRecords';
import { NotificationCenter } from '../../base/NotificationCenter';
import { set } from '../../base/record';
import type { Row } from '../../base/storage/TableStore';
import { Component, type ComponentClass, instantiate, type NodeData, stage } from '../../engine';
import { TINY_MODE } from '../Constant';
import { sendOrKeep } from '../commands';
import { inBalances } from '../deals/Deal';
import { GateDeal } from '../deals/GateDeal';
import { tell, toast } from '../speech';
import { FriendInfoLayer } from './card/FriendInfoLayer';
import { PresentLayer } from './card/PresentLayer';
import { type Centre, type FriendConcern, friendCommand, type InvitePanel, wish } from './centre';
import { FriendMainLayer } from './FriendMainLayer';
import { distrustList } from './friendBook';
import { letters, markRead } from './friendNews';
import { Face2FaceAddFriendLayer } from './meet/Face2FaceAddFriendLayer';
import { Face2FaceGuideLayer } from './meet/Face2FaceGuideLayer';
import { SearchFriendLayer } from './meet/SearchFriendLayer';
import { Cards } from './parts/Cards';
import { FriendList } from './parts/FriendList';
import { Meetings } from './parts/Meetings';
import { Requests } from './parts/Requests';
import { Rooms } from './parts/Rooms';
import { Talks } from './parts/Talks';
import { OpenRoomLayer } from './room/OpenRoomLayer';
import { SelectGameLayer } from './room/SelectGameLayer';
import { UserActionLayer } from './rows/UserActionLayer';
import { INFOPAGE_CARDFRIEND, INFOPAGE_CONVR, type UserItemNode } from './rows/UserItemNode';
import { UserChatLayer } from './talk/UserChatLayer';

const yellow = 0xffe08a;

/**
 * The friend centre of a scene. It owns the panels and the parts (`parts/`), and connects both to the
 * server. The friends themselves stay in the global data when the scene closes.
 */
export class FriendLayer extends Component implements IWSCallBack, Centre {
  static override id = 'FriendLayer';
  // The panels' trees.
  m_pFriendMainLayer!: NodeData;
  m_pUserChatLayer!: NodeData;
  m_pSearchFriend!: NodeData;
  m_pF2FGuideLayer!: NodeData;
  m_pF2FAddFriendLayer!: NodeData;
  m_pFriendInfoLayer!: NodeData;
  m_pPresentLayer!: NodeData;
  m_pUserActionLayer!: NodeData;
  m_pOpenRoomLayer!: NodeData;
  m_pGameSelectLayer!: NodeData;
  /** The list of friends to invite; only tables have it. */
  m_pInviteLayer: NodeData | null = null;

  main!: FriendMainLayer;
  search!: SearchFriendLayer;
  guide!: Face2FaceGuideLayer;
  group!: Face2FaceAddFriendLayer;
  card!: FriendInfoLayer;
  chat!: UserChatLayer;
  presents!: PresentLayer;
  /** Presents are paid for in diamonds. */
  giving!: GateDeal;
  menu!: UserActionLayer;
  picker!: OpenRoomLayer;
  games!: SelectGameLayer;
  invite: InvitePanel | null = null;

  private readonly list = new FriendList(this);
  private readonly concerns: readonly FriendConcern[] = [
    this.list,
    new Meetings(this),
    new Requests(this),
    new Talks(this),
    new Cards(this),
    new Rooms(this),
  ];

  ShowLayer(_show: boolean) {
    this.main.ShowLayer(true);
  }

  override onLoad() {
    this.main = this.make(this.m_pFriendMainLayer, FriendMainLayer);
    this.chat = this.make(this.m_pUserChatLayer, UserChatLayer);
    this.search = this.make(this.m_pSearchFriend, SearchFriendLayer);
    this.guide = this.make(this.m_pF2FGuideLayer, Face2FaceGuideLayer);
    this.group = this.make(this.m_pF2FAddFriendLayer, Face2FaceAddFriendLayer);
    this.card = this.make(this.m_pFriendInfoLayer, FriendInfoLayer);
    this.presents = this.make(this.m_pPresentLayer, PresentLayer);
    this.giving = new GateDeal(this.presents.m_pLoadingLayer, inBalances('_int_diamond'));
    this.menu = this.make(this.m_pUserActionLayer, UserActionLayer);
    this.picker = this.make(this.m_pOpenRoomLayer, OpenRoomLayer);
    this.games = this.make(this.m_pGameSelectLayer, SelectGameLayer);
    if (this.m_pInviteLayer) this.addInvitePanel(this.m_pInviteLayer);
    this.main.centre = this;
    this.card.centre = this;
    for (const { m_pLoadingLayer: loading } of [this.main, this.card, this.presents]) {
      loading.setParentCom(this);
      loading.setMode(TINY_MODE);
    }
    this.main.node.on('page', this.placeTalk, this);
    this.chat.node.on('open', this.placeTalk, this);
    g_the_web_socket.SetWSFriendCallBack(this);
  }

  override onEnable() {
    NotificationCenter.addObserver(FRIENDMESSAGE, this, this.OnFriendNotify);
    // Observed here, because the card is closed when a name in a broadcast or ranking is touched.
    NotificationCenter.addObserver(MSG_REVIEW_USER_INFORMATION, this.card, this.card.OnReviewUserInfoNotify);
  }

  override onDisable() {
    NotificationCenter.removeObserver(FRIENDMESSAGE, this);
    NotificationCenter.removeObserver(MSG_REVIEW_USER_INFORMATION, this.card);
  }

  /** Removes only its own callbacks, because the next scene's centre may be registered already. */
  override onDestroy() {
    for (const concern of this.concerns) concern.leave?.();
    for (const command of FRIENDS) g_the_web_socket.DelCallback(command, this);
  }

  SendFriendWSMessage(command: string, content: struct_friend_ws_msg = wish()) {
    // The answer does not name the player.
    if (command === 'addid') this.main.m_iAddFriendNumid = content.userid;
    return g_the_web_socket.sendCommand(command, friendCommand(command, content));
  }

  ask(command: string, content: struct_friend_ws_msg) {
    const send = () => this.SendFriendWSMessage(command, content);
    return sendOrKeep(this, send, (text) => this.toast(text));
  }

  askForFriends() {
    return this.list.ask();
  }

  /** Fetches the messages that came while the user was away. */
  fetchLetters() {
    if (!this.SendFriendWSMessage('reqchat')) return;
    set(letters, { areWaiting: false, line: g_the_web_socket.line });
    this.main.m_pConversationLayer.tellState();
  }

  tellFriendship(user: number, isFriend: boolean) {
    this.card.m_pPlayerInfoLayer.tellFriendship(user, isFriend);
  }

  OnWSMessage(command: string, message: Row) {
    for (const { answers } of this.concerns) answers?.[command]?.(message);
  }

  OnFriendNotify(notice?: NotifyData) {
    const action = notice?.GetNotifyID();
    const data = notice?.GetData() ?? wish();
    if (action === undefined) return;
    for (const { acts } of this.concerns) acts?.[action]?.(data);
    if (action !== NotifyType.USERITEMNODEONCLICKITEM) return;
    const row = data as UserItemNode;
    for (const { opens } of this.concerns) opens?.[row.m_iPageType]?.(row);
  }

  /** Sorts the list for invitations: friends in a game first, then those in the lobby. */
  SortInviteListItemByStatus() {
    this.invite?.sort();
  }

  /** Closes the talk with a player, and removes it from the list. */
  forgetTalk(user: number) {
    if (this.chat.isOpen && this.chat.m_iNumid === user) this.chat.leave();
    this.main.m_pConversationLayer.DeleteHistoryConersation(user);
    markRead(user);
  }

  tell(text: string) {
    tell(text);
  }

  toast(text: string) {
    toast(text, 3, yellow);
  }

  /** Called when no answer came. The server may have done it all the same, so the list is fetched again. */
  waitedInVain(text: string) {
    distrustList();
    this.card.neverCame();
    this.main.neverCame();
    this.toast(text);
  }

  /** Whether the server reports success; otherwise the user reads its reason. */
  isDone({ rescode, resmsg }: Row) {
    const isDone = Number(rescode ?? 0) === 0;
    if (!isDone) this.tell(String(resmsg ?? ''));
    return isDone;
  }

  /** Shows the talk only beside a list of friends. */
  private placeTalk() {
    const { main, chat } = this;
    const hasTalk = [INFOPAGE_CARDFRIEND, INFOPAGE_CONVR].includes(main.m_iCurrPageIndex);
    if (!hasTalk && chat.isOpen) chat.leave();
    if (chat.isOpen) main.askSoon();
    main.beside.active = hasTalk && !chat.isOpen;
    for (const list of [main.m_pCardFriendLayer, main.m_pConversationLayer]) {
      list.choose(chat.isOpen ? chat.m_iNumid : 0);
    }
  }

  private addInvitePanel(data: NodeData) {
    const node = instantiate(data);
    this.node.addChild(node);
    this.invite = node.getComponent('InviteLayer') as unknown as InvitePanel;
    this.invite.centre = this;
  }

  private make<T extends Component>(data: NodeData, type: ComponentClass<T>) {
    const node = instantiate(data);
    this.node.addChild(node);
    return node.getComponent(type)!;
  }

  // Scripts may call these names; the client itself needs none of them.
  /** The friend centre that the present scene has. */
  static CreateSelf() {
    return stage.find('Canvas/FriendLayer')?.getComponent(FriendLayer) ?? null;
  }
}
