import { CMD_GATE_Web, CMD_GATE_WebResp, MDM_GG_GATE, SUB_GG_GATE_WEB, WT_CONFIG, WT_SSL } from '../CMD_Gate';
import { g_config } from '../class_config';
import { g_the_global_data, MSG_GET_CONFIG_FINISH, ownId } from '../class_global_data';
import type { WebHandler, WebReply } from '../gate/gate';
import { readWebReply } from '../gate/webReply';
import { onlyAsks } from '../globalData/webPaths';
import { sizeof } from '../lobby_define';
import { NotificationCenter } from '../NotificationCenter';
import { readBody } from '../socket/bodies';
import { introduce } from '../socket/introduce';
import { show_messagebox } from '../tools/dialogs';
import { fromUtf8 } from '../tools/encodings';
import { speech } from '../tools/speech';
import { configurationFailures, takeConfiguration } from './configuration';
import { GateLine } from './GateLine';
import { NO_ANSWER, PATIENCE, PendingRequests, tellReply } from './PendingRequests';
import { askPublicAddress, takePublicAddress } from './publicAddress';

/** Longest address or text in a message to the gate; a zero follows it. */
export const MOST_TEXT = 1023;

/** Web requests that the gate makes for the client, among them that for the remote configuration. */
export abstract class GateWeb extends GateLine {
  /** Whether the configuration is still to be fetched. The log-on scene sets it before `init`. */
  m_bGetConfig = false;
  protected readonly requests = new PendingRequests();
  private configurationId = -1;

  GetAskID() {
    return this.requests.GetAskID();
  }

  DelWebCallback(id: number) {
    this.requests.pending.remove(id);
  }

  /**
   * Has the gate fetch an address. `method` is always called on `target`, with the reply or with a flag other
   * than 0 if there is none.
   */
  sendWeb(url: string, target: object | null, method: WebHandler, webType = WT_SSL, tag = '') {
    this.checkLine();
    const id = this.requests.add(target, method, tag);
    const record = new CMD_GATE_Web();
    record.nUserID = ownId();
    record.nAskid = id;
    record.nWebType = webType;
    introduce(record.logoninfo);
    record.szUrl = url;
    record.nLen = url.length;
    const size = sizeof(record) - MOST_TEXT + url.length;
    const send = () => this._the_game_socket.send_data2(MDM_GG_GATE, SUB_GG_GATE_WEB, record, size);
    if (url.length > MOST_TEXT) this.requests.giveUp(id);
    else if (!this._the_game_socket.get_connect_status()) this.requests.keepForLine(id, send);
    else if (!send()) this.requests.giveUp(id);
    else if (onlyAsks(url)) this.requests.allowRepeat(id, send);
    return id;
  }

  protected takeWebReply(view: DataView, size: number) {
    const reply = readBody(CMD_GATE_WebResp, view, size, 12);
    if (reply) this.requests.answer(reply.nAskid, reply.nFlag, fromUtf8(reply.szMsg));
  }

  override init() {
    if (this.m_bGetConfig || g_the_global_data._dw_real_ip === 0) this.HttpGetRealIP();
    const isUnderWay = super.init();
    if (this._the_game_socket.get_connect_status()) this.askConfiguration();
    return isUnderWay;
  }

  override update(seconds = 0) {
    super.update(seconds);
    const overdue = this.requests.takeOverdue(seconds);
    // A line that says nothing for as long as a request waits is dead: the next try needs a new one.
    if (overdue.length > 0 && this._the_game_socket.silentFor >= PATIENCE) this.reopen();
    for (const request of overdue) tellReply(request, NO_ANSWER);
  }

  protected on_line_lost() {
    // A lost request for the configuration is made again, because the start of the client waits for it.
    if (this.requests.pending.has(this.configurationId)) {
      this.DelWebCallback(this.configurationId);
      this.m_bGetConfig = true;
    }
    this.requests.loseSent();
  }

  protected askConfiguration() {
    if (!this.m_bGetConfig) return;
    this.HttpGetSQL();
    this.m_bGetConfig = false;
  }

  HttpGetRealIP() {
    askPublicAddress((body) => this.on_http_sql(body));
  }

  on_http_sql(body: string) {
    takePublicAddress(body);
  }

  HttpGetSQL() {
    const url = g_the_global_data.make_url2(g_the_global_data._str_config_url);
    this.configurationId = this.sendWeb(url, this, this.on_http_sql2, WT_CONFIG);
  }

  /**
   * Takes the configuration. A refusal by the server stops the start; after any other failure the edition
   * stays as it is.
   */
  on_http_sql2(_sender: unknown, reply: WebReply) {
    const failure = readWebReply(reply, configurationFailures, takeConfiguration);
    if (failure?.rescode) return speech.tell(failure.text);
    if (failure) show_messagebox(failure.text, '提示');
    NotificationCenter.postNotification(MSG_GET_CONFIG_FINISH);
  }

  /** Lets the log-on go on without the configuration, which may still arrive later. */
  OnGetConfigTimeout(_count: number) {
    this._m_ftime_count = 0;
    this._m_bstart_count = false;
    if (!this.m_bGetConfig) return;
    this.SwitchToDomainConn();
    NotificationCenter.postNotification(MSG_GET_CONFIG_FINISH);
  }

  /** Makes all sessions use the server's own name instead of the address list. */
  SwitchToDomainConn() {
    g_config.m_bIsOpenAntiAttack = false;
    g_the_global_data._bool_OpenAntiAttack = false;
    this.init();
  }

  // Scripts may call these names; the client itself needs none of them.
  get m_mapWebCallback() {
    return this.requests.pending;
  }
}
