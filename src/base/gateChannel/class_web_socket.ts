import { guard, isAlive, stage } from '../../engine';
import {
  AT_CLOSE,
  AT_CONNECT,
  AT_ERROR,
  AT_MSG,
  AT_MSG_BLOCK,
  AT_MSG_END,
  AT_MSG_START,
  CMD_GATE_WS,
  CMD_GATE_WSResp,
  MDM_GG_GATE,
  SUB_GG_GATE_WEB_RESP,
  SUB_GG_GATE_WS,
  SUB_GG_GATE_WS_RESP,
} from '../CMD_Gate';
import {
  g_the_global_data,
  MSG_GATE_LOGON,
  MSG_LOGON_ELSEWHERE,
  ownId,
  SCENE_LOGON,
} from '../class_global_data';
import { pairsAsNumbers } from '../codec/text';
import { Deque, Map as OrderedMap } from '../containers';
import { gate, type IWSCallBack } from '../gate/gate';
import { readAnswer } from '../gate/readAnswer';
import { sizeof, UnicodeToUtf8 } from '../lobby_define';
import { NotificationCenter } from '../NotificationCenter';
import { readBody } from '../socket/bodies';
import { introduce } from '../socket/introduce';
import type { Row } from '../storage/TableStore';
import { fromUtf8 } from '../tools/encodings';
import { speech } from '../tools/speech';
import { EXCHANGE, FRIENDS, MARKET, QUESTIONS, RANKS, RECORDS } from './commandSets';
import { GateWeb, MOST_TEXT } from './GateWeb';
import { PATIENCE } from './PendingRequests';
import { reactions } from './reactions';
import { UnheardNews } from './UnheardNews';

const bytesOf = (json: string) => UnicodeToUtf8(pairsAsNumbers(json));

/** Seconds between attempts to open the JSON side again. */
const PAUSE = 5;

/**
 * The client's lasting connection to the gate. It carries web requests and, once the user has logged on to
 * its JSON side, JSON messages in both directions.
 */
export class class_web_socket extends GateWeb {
  /** Whether the user is logged on to the JSON side, so that features can send their commands. */
  m_bIsAuthSuccess = false;
  /** Whether the gate has closed or refused the JSON side, so that it has to be opened again. */
  m_bAutoRecon = false;
  /** Whether the log-on to the JSON side is under way. */
  isOpening = false;
  /** Whether the user has logged on at another device, which keeps the account until the user takes it back. */
  isElsewhere = false;
  /** Whether the user has left the account to choose another one. */
  hasLeft = false;
  /** Seconds since the JSON side was last opened or closed. */
  _m_sfWebSocket = 0;
  /** Messages received; each frame handles one. */
  readonly m_qData = new Deque<string>();
  readonly m_mapCallback = new OrderedMap<IWSCallBack>();
  private readonly unheard = new UnheardNews();
  /**
   * The parts of a long message so far, one character for each byte, because a part may end within a letter.
   */
  m_strMsg = '';
  m_bReceiveMsgStart = false;
  /** Stands for the present log-on to the JSON side. An answer only comes by the one that carried the question. */
  line: object = {};
  /**
   * The last question of each command that has no answer yet. Each log-on asks again, so that a page fills also when
   * it was opened while the gate was away.
   */
  private readonly questions = new Map<string, string>();

  override init() {
    this.m_qData.clear();
    this.logOff();
    return super.init();
  }

  /** Notes that the JSON side is closed, and whether to open it again. */
  private logOff(isToReturn = false) {
    if (this.m_bIsAuthSuccess) this.line = {};
    this.m_bIsAuthSuccess = false;
    this.isOpening = false;
    this.m_bAutoRecon = isToReturn;
    this._m_sfWebSocket = 0;
  }

  /** Notes the gate's answer to the log-on, unless the JSON side was closed meanwhile. */
  logOn() {
    if (!this.isOpening) return;
    this.isOpening = false;
    this.m_bIsAuthSuccess = true;
    for (const [command, question] of this.questions) {
      if (this.hearerOf(command)) this.send(question);
      else this.questions.delete(command);
    }
    NotificationCenter.postNotification(MSG_GATE_LOGON);
  }

  protected on_line() {
    const isLeaving = this.hasLeft || g_the_global_data.m_bIsSwitching;
    if (ownId() !== 0 && !isLeaving && !this.isElsewhere) this.ConnectWS();
    this.askConfiguration();
    this.requests.sendKept();
  }

  /** What has come by the line is handled first. */
  protected override on_line_lost() {
    while (this.handleNext());
    this.logOff();
    super.on_line_lost();
  }

  /** Leaves the account to another device, and asks the user whether to take it back. */
  giveWay() {
    this.isElsewhere = true;
    this.logOff();
    speech.ask('您的帐号在其他设备登录，是否重新登录？', () => this.on_btn_relogin());
    NotificationCenter.postNotification(MSG_LOGON_ELSEWHERE, true);
  }

  /** Asks whether to take the account back when the user goes on here, where no news of the gate arrive. */
  private askAgain() {
    const isPlaying = g_the_global_data.get_curr_scene() !== SCENE_LOGON;
    if (this.isElsewhere && !this.m_bIsAuthSuccess && isPlaying) this.giveWay();
  }

  on_btn_relogin() {
    this.isElsewhere = false;
    // Also when the connection still stands: its JSON side belongs to the other device.
    this.reopen();
    NotificationCenter.postNotification(MSG_LOGON_ELSEWHERE, false);
  }

  override update(seconds = 0) {
    super.update(seconds);
    this._m_sfWebSocket += seconds;
    const isDue = this.m_bAutoRecon && this._m_sfWebSocket >= PAUSE;
    if (isDue || (this.isOpening && this._m_sfWebSocket >= PATIENCE)) this.ConnectWS();
    else this.handleNext();
  }

  /** Handles the oldest message: news that have found their hearer first. Returns false if there is none. */
  private handleNext() {
    const late = this.unheard.takeFor((command) => this.hearerOf(command) !== null);
    const text = late ? null : this.m_qData.pop_front();
    if (late) guard(() => this.tell(late));
    else if (text !== null) guard(() => this.handle(text));
    return late !== null || text !== null;
  }

  private handle(text: string) {
    const message = readAnswer(text);
    if (!message) return;
    const command = String(message.cmd);
    this.questions.delete(command);
    const isKnown = Object.hasOwn(reactions, command);
    if (isKnown && reactions[command](message, this, text) === false) return;
    if (this.hearerOf(command)) this.tell(message);
    else this.unheard.keep(message);
  }

  /** Keeps news for the next scene that reached this one, but got no answer. */
  putBack(message: Row) {
    this.unheard.keep(message);
  }

  private tell(message: Row) {
    const command = String(message.cmd);
    const inner = command === 'userdata' || command === 'notice' ? message[command] : null;
    this.hearerOf(command)?.OnWSMessage(command, message, inner);
  }

  /** The handler of a command. A scene may be destroyed without removing its panels' registrations. */
  private hearerOf(command: string) {
    const handler = this.m_mapCallback.find(command);
    return handler && isAlive(handler) ? handler : null;
  }

  on_socket_receive(main: number, sub: number, view: DataView, size: number) {
    if (main !== MDM_GG_GATE) return true;
    if (sub === SUB_GG_GATE_WEB_RESP) this.takeWebReply(view, size);
    if (sub === SUB_GG_GATE_WS_RESP) {
      const answer = readBody(CMD_GATE_WSResp, view, size, 16);
      if (answer) this.takeAnswer(answer);
    }
    return true;
  }

  private takeAnswer({ nActionType, nFlag, szMsg }: CMD_GATE_WSResp) {
    switch (nActionType) {
      case AT_CONNECT:
        if (nFlag === 0) this.SendAuthMsg();
        else this.logOff(!this.isElsewhere);
        return;
      case AT_CLOSE:
      case AT_ERROR:
        this.logOff(!this.isElsewhere);
        return;
      case AT_MSG:
        this.takeMessage(fromUtf8(szMsg));
        if (nFlag !== 0) this._the_game_socket.break_off();
        return;
      case AT_MSG_START:
      case AT_MSG_BLOCK:
      case AT_MSG_END:
        this.takePiece(nActionType, szMsg);
    }
  }

  /**
   * Queues a message for the next frames. A page out of sight has no frames, and may be reloaded or lose its
   * connection before it is seen again. So it handles messages at once.
   */
  private takeMessage(text: string) {
    this.m_qData.push_back(text);
    while (stage.lag > 0 && this.handleNext());
  }

  private takePiece(action: number, piece: string) {
    if (action === AT_MSG_START) this.m_strMsg = piece;
    else if (this.m_bReceiveMsgStart) this.m_strMsg += piece;
    if (action === AT_MSG_END && this.m_bReceiveMsgStart) this.takeMessage(fromUtf8(this.m_strMsg));
    this.m_bReceiveMsgStart = action === AT_MSG_START || (action === AT_MSG_BLOCK && this.m_bReceiveMsgStart);
    if (!this.m_bReceiveMsgStart) this.m_strMsg = '';
  }

  /** Opens the JSON side, also when another device has the account. */
  ConnectWS() {
    this.logOff();
    this.isElsewhere = this.hasLeft = false;
    this.isOpening = this.send('', AT_CONNECT);
  }

  SendAuthMsg() {
    const { _int_user_id: userid, _str_password_md5: passwd } = g_the_global_data._the_user_data;
    this.send(JSON.stringify({ cmd: 'login', userid, passwd }));
  }

  refreshUserData() {
    if (this.m_bIsAuthSuccess) this.send(JSON.stringify({ cmd: 'refinfo' }));
  }

  ReportPosition() {
    this.send(JSON.stringify({ cmd: 'reportpos', isingame: g_the_global_data.m_nIsInGame }));
  }

  /** Whether a JSON text fits into a message. If not, the player is told. */
  hasRoomFor(text: string) {
    const isShort = bytesOf(text).length <= MOST_TEXT;
    if (!isShort) speech.tell('内容太长，请删减后再发送');
    return isShort;
  }

  override sendWeb(...request: Parameters<GateWeb['sendWeb']>) {
    this.askAgain();
    return super.sendWeb(...request);
  }

  sendCommand(command: string, text: string) {
    this.checkLine();
    this.askAgain();
    const isQuestion = QUESTIONS.has(command);
    if (isQuestion) this.questions.set(command, text);
    return (this.m_bIsAuthSuccess && this.send(text)) || isQuestion;
  }

  /** Sends a JSON text. Returns false if the connection is down or the text too long. */
  send(text = '', action = AT_MSG) {
    if (!this.hasRoomFor(text)) return false;
    const bytes = bytesOf(text);
    const record = new CMD_GATE_WS();
    record.nActionType = action;
    record.nUserID = ownId();
    introduce(record.logoninfo);
    record.szMsg = bytes;
    record.nLen = bytes.length;
    const size = sizeof(record) - MOST_TEXT + bytes.length;
    return this._the_game_socket.send_data2(MDM_GG_GATE, SUB_GG_GATE_WS, record, size);
  }

  AddCallback(command: string, handler: IWSCallBack) {
    this.m_mapCallback.add(command, handler);
  }

  DelCallback(command: string, handler: IWSCallBack) {
    if (this.m_mapCallback.find(command) === handler) this.m_mapCallback.remove(command);
  }

  SetWSCallBack = this.registration(MARKET);
  SetWSRecordListCallBack = this.registration(RECORDS);
  SetWSRankCallBack = this.registration(RANKS);
  SetWSMissionCallBack = this.registration(EXCHANGE);
  SetWSFriendCallBack = this.registration(FRIENDS);

  /** A setter for the handler of a group of commands; without a handler it removes their registrations. */
  private registration(commands: string[]) {
    return (handler: IWSCallBack | null) => {
      for (const command of commands) {
        if (handler) this.m_mapCallback.add(command, handler);
        else this.m_mapCallback.remove(command);
      }
    };
  }

  // Scripts may call these names; the client itself needs none of them.
  ClearCallback() {
    this.m_mapCallback.clear();
  }
}

export const g_the_web_socket = new class_web_socket();
gate.channel = g_the_web_socket;
