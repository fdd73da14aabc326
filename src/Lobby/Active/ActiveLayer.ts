/*
 * Fetches the list of activities, keeps it in a cache, and shows it as rows with a picture for the
 * chosen one. `HttpGetVersion` starts it: the version in the reply decides between the cached
 * activities and a new list, and both ways end in `CheckPopUpLayer`, which may open the panel. The
 * field `news` tracks the request, so that a panel without rows can say whether it waits, failed
 * or has nothing. Choosing a row prepares the web page's address, and a click on the picture
 * follows the activity's own.
 */
import { activityPicture } from '../../art/panels/activityPicture';
import {
  g_the_global_data,
  HTTP_GET_ACTIVE_LIST,
  HTTP_GET_ACTIVE_VERSION,
  MSG_CLICK_ACTIVE_NODE,
  URL_FLAG_FIRST_INDEX,
} from '../../base/class_global_data';
import { Map as OrderedMap } from '../../base/containers';
import type { WebReply } from '../../base/gate/gate';
import { failuresOf, type WebFailure } from '../../base/gate/webReply';
import { struct_active_info } from '../../base/lobby_define';
import { NotificationCenter } from '../../base/NotificationCenter';
import { fill } from '../../base/record';
import { loadTexture2 } from '../../base/screen';
import type { Row } from '../../base/storage/TableStore';
import { base64_encode } from '../../base/tools/base64';
import { show_messagebox } from '../../base/tools/dialogs';
import { UrlEncodeString } from '../../base/tools/signature';
import { Component, instantiate, type Node, type NodeData, type Sprite } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';
import type { PageState } from '../../Public/panels/PageState';
import type { RowList } from '../../Public/panels/RowList';
import { WebService } from '../../Public/WebService';
import { isWeChatGame } from '../../platform/profile';
import { isApproved } from '../features/hidden';
import { ActiveListNode } from './ActiveListNode';
import type { ActiveWebViewLayer } from './ActiveWebViewLayer';
import { ActivityCache, GetLocalFilePath } from './ActivityCache';
import { panelSize } from './measures';

/**
 * Values of the `flag` in the version reply. With any other value the panel does not open by
 * itself.
 */
export const POP_UP_ONCE = 1;
export const POP_UP_ALWAYS = 2;

const failures = (what: string) =>
  failuresOf(what, {
    transport: `获取${what}失败{0}`,
    unreadable: `解析${what}失败0`,
    fields: `解析${what}时发生错误`,
  });

interface Listed {
  m_rinfo: struct_active_info;
  m_pActiveNode: ActiveListNode;
}

/** The operator's activities: titles at the left, and for the chosen one a picture that leads on. */
export class ActiveLayer extends Component {
  static override id = 'ActiveLayer';
  panel!: Node;
  m_pImgActive!: Sprite;
  m_pLVActive!: RowList;
  m_pTxtTip!: PageState;
  m_pActiveListNode!: NodeData;
  page!: ActiveWebViewLayer;
  readonly m_mapActiveList = new OrderedMap<Listed>();
  m_iActiveType = 0;
  /**
   * Stored for later sessions only once a list with activities has come for it.
   */
  m_iActiveVersion = 0;
  /**
   * The index of the chosen activity, by which a click on the picture finds it in the cache.
   */
  m_iCurrentSelectedIndex = 0;
  /** Not 0 in the first lobby after a log-on. */
  m_iSatrtTick = 0;
  /** Whether the server's answer has come, is awaited, or got lost. A panel without activities says so. */
  private news: 'told' | 'awaited' | 'lost' = 'told';
  /**
   * Must stay above the bound functions at the end of the class, whose initializers read it. The
   * lookup goes through the list at each call, so it also sees a list that was cleared and filled
   * again.
   */
  private readonly cache = new ActivityCache(
    (index) => this.m_mapActiveList.find(index)?.m_rinfo ?? null,
    () => this.CheckPopUpLayer(),
  );
  /** The request is automatic, so failures are not shown; only Android's own dialog tells them. */
  private readonly service = new WebService(this, { tell: (text) => show_messagebox(text, '提示') });

  HttpGetVersion(startTick: number) {
    this.m_iSatrtTick = startTick;
    this.news = 'awaited';
    this.service.ask(HTTP_GET_ACTIVE_VERSION, {}, this.on_http_get_version);
  }

  on_http_get_version(_sender: null, reply: WebReply) {
    // Set before the reply is read, because a new version makes `HttpGetActiveList` set it back to
    // awaited.
    this.news = 'told';
    const failure = this.service.read(reply, failures('活动版本'), ({ flag, version }) => {
      this.m_iActiveType = Number(flag) || 0;
      this.m_iActiveVersion = Number(version) || 0;
      const kept = g_the_global_data.get_active_version();
      // With version 5 stored, a reply of 5 uses the cache, 6 fetches the list, and 0 does
      // neither. With nothing stored the list is fetched whatever the reply says.
      if (kept !== 0 && this.m_iActiveVersion === 0) return;
      if (kept === 0 || kept !== this.m_iActiveVersion) return this.HttpGetActiveList();
      this.RecoverActives();
      this.CheckMissingActives();
    });
    this.hear(failure);
  }

  HttpGetActiveList() {
    this.news = 'awaited';
    this.service.ask(HTTP_GET_ACTIVE_LIST, {}, this.on_http_get_active_list);
  }

  on_http_get_active_list(_sender: null, reply: WebReply) {
    this.news = 'told';
    const failure = this.service.read(reply, failures('活动地址'), (rows: Row[]) => {
      const activities = rows.map(activityOf);
      this.m_mapActiveList.clear();
      this.cache.keepOnly(activities.map(({ index }) => index));
      for (const activity of activities) {
        // Listed before the cache takes it, since the cache looks activities up in
        // `m_mapActiveList`.
        this.list(activity);
        this.cache.take(activity);
      }
      // An empty list leaves the stored version as it was, so the same version is asked for again
      // at the next check.
      if (activities.length === 0) return;
      g_the_global_data.set_active_version(this.m_iActiveVersion);
      g_the_global_data.set_active_info();
      this.CheckPopUpLayer();
    });
    this.hear(failure);
  }

  /** Asks again after a failure. */
  askAgain() {
    // Starts over with the version even if it was the list that failed. The request sets `news` to
    // awaited, so `present` then shows the waiting state if there are no rows.
    this.HttpGetVersion(this.m_iSatrtTick);
    this.present();
  }

  RecoverActives() {
    // Sorted by index, because `present` chooses the first row.
    const kept = [...this.cache.activities.values()].sort((one, other) => one.index - other.index);
    for (const activity of kept) this.list(activity);
  }

  CheckMissingActives() {
    this.cache.fetchMissing();
    this.CheckPopUpLayer();
  }

  /** Opens the panel by itself after a log-on, once all pictures are loaded: once a day or each time. */
  CheckPopUpLayer() {
    if (isWeChatGame() || !this.cache.isFinishDownload()) return;
    g_the_global_data.set_active_info();
    // Finished pictures are recorded above in any case; a tick of 0 only keeps the panel from
    // opening by itself.
    if (this.m_iSatrtTick === 0 || !isApproved()) return;
    const today = g_the_global_data.get_day();
    // The stored time is a day. If day 12 is stored and today is 13, the panel is due and 13 is
    // stored; a second check on that day finds them equal and stops.
    const isDue = this.m_iActiveType === POP_UP_ONCE && today !== g_the_global_data.get_pop_up_time();
    if (!isDue && this.m_iActiveType !== POP_UP_ALWAYS) return;
    if (isDue) g_the_global_data.set_pop_up_time(today);
    this.ShowLayer(true);
  }

  /** Adds a row and returns it; null when that place is taken already. */
  InsertActiveItem(activity: struct_active_info) {
    if (this.m_pLVActive.find(activity.index)) return null;
    const row = instantiate(this.m_pActiveListNode);
    row.name = String(activity.index);
    this.m_pLVActive.add([row]);
    const item = row.getComponent(ActiveListNode)!;
    item.SetValue(activity);
    return item;
  }

  ShowLayer(show: boolean) {
    const popup = this.part(Popup);
    if (!show) return popup.close();
    popup.open();
    this.fit();
    // Failures in the background go unmentioned, so opening the panel is the moment to try again.
    if (this.news === 'lost') this.askAgain();
    else this.present();
  }

  /** Chooses the first activity, or says why there is none. */
  private present() {
    const [first] = this.m_pLVActive.rows;
    this.m_pImgActive.node.active = first !== undefined;
    if (!first) return this.explain();
    this.m_pTxtTip.clear();
    const { m_pChkActive } = first.getComponent(ActiveListNode)!;
    // A toggle that is already checked would report no change, so its choice is passed on
    // directly. Checking another one reports it by way of the row and `MSG_CLICK_ACTIVE_NODE`.
    if (m_pChkActive.isChecked) this.OnActiveNodeNotify(first.getComponent(ActiveListNode)!);
    else m_pChkActive.isChecked = true;
  }

  /**
   * Expects a list without rows; an answer that was told then means that there are no activities.
   */
  private explain() {
    if (this.news === 'awaited') this.m_pTxtTip.wait();
    else if (this.news === 'lost') this.m_pTxtTip.fail();
    else this.m_pTxtTip.beEmpty();
  }

  /** Updates an open panel that has waited for the answer. */
  private hear(failure?: WebFailure) {
    if (failure) this.news = 'lost';
    // A visible state text means that no activity is shown yet. If the version reply has just led
    // to a request for the list, `news` is awaited again and the waiting text stays.
    const isWaiting = this.part(Popup).isOpen && this.m_pTxtTip.node.active;
    if (isWaiting && this.news !== 'awaited') this.present();
  }

  OnActiveNodeNotify({ m_rActiveInfo: { index, img } }: ActiveListNode) {
    this.m_iCurrentSelectedIndex = index;
    this.DecodeURL(index);
    // Emptied first, so that the picture of the activity before does not stand there while the new
    // one loads.
    this.m_pImgActive.picture = null;
    loadTexture2(this.m_pImgActive, false, GetLocalFilePath(img), { dress: activityPicture });
  }

  /** Adds the user's data to the page's address if it has places for them. */
  DecodeURL(index: number) {
    const activity = this.cache.activities.find(index);
    if (!activity) return;
    const { _int_user_id, _int_gift, _str_nick_name_utf8 } = g_the_global_data._the_user_data;
    // Each mark becomes a whole pair of name and value: `{ACTID}` turns into `actid=7` for the
    // activity 7. The nickname is encoded for the address after base64, which can contain `+`, `/`
    // and `=`.
    const marks = {
      '{KINDID}': `kindid=${g_the_global_data.get_kind_id()}`,
      '{ACTID}': `actid=${activity.id}`,
      '{USERID}': `numid=${_int_user_id}`,
      '{GIFT}': `gift=${_int_gift}`,
      '{NICKNAME}': `nickname=${UrlEncodeString(base64_encode(_str_nick_name_utf8))}`,
    };
    let address = activity.url;
    // The replacement is a function because a `$` in a plain string would be read as a pattern.
    for (const [mark, pair] of Object.entries(marks)) address = address.replaceAll(mark, () => pair);
    this.page.SetURL(address);
  }

  /** Follows the chosen picture to a place in the lobby or to a web page. */
  onClickBtn(_button: unknown, command: string) {
    LobbyAudioUtils.playMusic('click');
    if (command === 'OnClickClose') return this.ShowLayer(false);
    const activity = this.cache.activities.find(this.m_iCurrentSelectedIndex);
    if (!activity) return;
    // Gets the address as the server sent it, with its marks; the filled one went to the web page
    // in `DecodeURL`. The panel closes just for the one flag below and otherwise stays open behind
    // what was opened.
    const flag = g_the_global_data.process_url(activity.url, false);
    if (flag === URL_FLAG_FIRST_INDEX) this.ShowLayer(false);
  }

  override onLoad() {
    this.node.on('size', this.fit, this);
  }

  /**
   * Rows report their choice by this message, which is heard only while the layer is enabled.
   */
  override onEnable() {
    NotificationCenter.addObserver(MSG_CLICK_ACTIVE_NODE, this, this.OnActiveNodeNotify);
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_CLICK_ACTIVE_NODE, this);
  }

  /** Adds an activity to the list. Of two for one place the first stays. */
  private list(activity: struct_active_info) {
    const { index } = activity;
    const row =
      this.InsertActiveItem(activity) ?? this.m_pLVActive.find(index)!.getComponent(ActiveListNode)!;
    // Keeps the first entry for an index, so the map agrees with the row that was there first.
    if (!this.m_mapActiveList.has(index)) {
      this.m_mapActiveList.add(index, { m_rinfo: activity, m_pActiveNode: row });
    }
  }

  /**
   * Runs on each opening and whenever the layer's size changes, as `panelSize` is worked out anew
   * at each call.
   */
  private fit() {
    this.panel.setSize(...panelSize());
  }

  // Scripts may call these names; the client itself needs none of them.
  DownloadImgByURL = this.cache.DownloadImgByURL.bind(this.cache);
  on_download_finish = this.cache.on_download_finish.bind(this.cache);
  isFinishDownload = this.cache.isFinishDownload.bind(this.cache);
  GetLocalFilePath = GetLocalFilePath;
}

/**
 * Makes a record from a row of the reply without failing on gaps: a missing text becomes empty,
 * and a number that is missing or unreadable becomes 0. So "3" gives 3 and "abc" gives 0.
 */
function activityOf(row: Row): struct_active_info {
  const text = (name: string) => String(row[name] ?? '');
  const number = (name: string) => Number(row[name]) || 0;
  return fill(struct_active_info, {
    id: number('id'),
    index: number('index'),
    title: text('title'),
    img: text('img'),
    url: text('url'),
    imgver: number('imgver'),
    flag: number('flag'),
  });
}
