import { g_config } from '../../base/class_config';
import { g_the_global_data, HTTP_DO_SIGN, HTTP_GET_SIGNDATA } from '../../base/class_global_data';
import type { WebReply } from '../../base/gate/gate';
import { failuresOf } from '../../base/gate/webReply';
import { Component, type Label } from '../../engine';
import { WebDeal } from '../../Public/deals/WebDeal';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { WebService } from '../../Public/WebService';
import type { DayMissionLayer } from './DayMissionLayer';
import { celebrate, isInLobby, numberIn } from './reward';
import { shareDownload } from './shareDownload';

const infoFailures = failuresOf('分享信息', { unreadable: '解析分享信息失败...(0)' });
const shareFailures = {
  transport: '分享失败({0})',
  unreadable: '解析分享失败...(0)',
  fields: '解析分享时发生错误...',
};

/** Gold for sharing the game, once a day. It is given when the player next opens the lobby. */
export class WXShareNode extends Component {
  static override id = 'WXShareNode';
  panel!: DayMissionLayer;
  line!: Label;
  m_nShareGold = 1000;
  private readonly service = new WebService(this);
  private readonly sharing = new WebDeal<{ changegold: unknown }>(this, this.service, {
    path: HTTP_DO_SIGN,
    failures: shareFailures,
    known: () => this.m_bShareToday,
    ask: () => this.service.ask(HTTP_GET_SIGNDATA, { share: '1' }, (_, reply) => this.readInfo(reply)),
    done: ({ gold = 0 }, answer) => {
      const given = answer ? numberIn(answer.changegold) : gold;
      celebrate(this.sharing, given, `分享成功，获得 ${given} 金币`);
      this.noteReward();
    },
  });

  override onLoad() {
    this.line.text = this.line.text.replace('{0}', g_config.m_strCS);
  }

  /** Whether the device has noted a reward for today. The next day may begin while the lobby is open. */
  get m_bShareToday() {
    return g_the_global_data.get_day() === g_the_global_data.get_share_day();
  }

  /** Asks the server whether today's reward was given, unless the device knows that it was. */
  HttpGetShareInfo() {
    if (g_the_global_data.get_share_day() === 0)
      return this.service.ask(HTTP_GET_SIGNDATA, { share: '1' }, this.on_http_shareinfo);
    this.m_nShareGold = 1000;
    this.claimIfShared();
  }

  on_http_shareinfo(_sender: null, reply: WebReply) {
    if (isInLobby() && this.readInfo(reply)) this.claimIfShared();
  }

  /** Reads whether today's reward was given. False without an answer. */
  private readInfo(reply: WebReply) {
    const failure = this.service.read(reply, infoFailures, ({ share_today, gold }) => {
      const isRewarded = Boolean(numberIn(share_today));
      this.m_nShareGold = numberIn(gold);
      if (isRewarded) this.noteReward();
      else g_the_global_data.set_share_day(g_the_global_data.get_day() - 1);
    });
    if (!failure) this.sharing.told();
    return !failure;
  }

  onclickevent(_button: unknown, command: string) {
    LobbyAudioUtils.playMusic('button');
    if (command !== 'invite') return;
    this.panel.setVisible(false);
    if (!this.m_bShareToday) g_the_global_data.set_share_today(1);
    shareDownload(() => {
      g_the_global_data.m_bIsWXShareSuccess = true;
    });
  }

  HttpDoShare() {
    this.sharing.send({ share: '1' }, this.on_http_doshare, { gold: this.m_nShareGold });
  }

  on_http_doshare(_sender: null, reply: WebReply) {
    // Who has today's reward gets nothing more, unless this is the answer to their own claim.
    if (!isInLobby() || (this.m_bShareToday && !this.sharing.isOpen)) return;
    if (!this.sharing.take(reply) || !this.sharing.isLost || reply.flag === 0) return;
    // Without an answer the next lobby asks the server whether the reward was given, and claims it if not.
    g_the_global_data.m_bIsWXShareSuccess = true;
    g_the_global_data.set_share_day(0);
  }

  private claimIfShared() {
    if (g_the_global_data.get_share_today() === 0 || !g_the_global_data.m_bIsWXShareSuccess) return;
    g_the_global_data.m_bIsWXShareSuccess = false;
    this.HttpDoShare();
  }

  private noteReward() {
    g_the_global_data.set_share_today(0);
    g_the_global_data.m_bIsWXShareSuccess = false;
    g_the_global_data.set_share_day(g_the_global_data.get_day());
  }
}
