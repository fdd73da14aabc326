import { g_the_global_data, ownId } from '../../base/class_global_data';
import { BEGIN_ANEW } from '../../base/frame/Stay';
import type { WebHandler, WebReply } from '../../base/gate/gate';
import { readAnswer } from '../../base/gate/readAnswer';
import { ReportData } from '../../base/lobby_define';
import { checkOrder } from '../../base/payment/checkOrder';
import { settings } from '../../base/settings';
import { arrivalLink } from '../../platform/arrivalLink';
import { hosts, type ShowHandler } from '../../platform/hosts';
import type { LobbyScene } from '../LobbyScene';

/** The purpose of a shared link. */
const INVITATION = '1';
const REFERRAL = '2';

/**
 * What only the messenger's mini game needs: it follows shared links, and asks
 * again for unfinished purchases.
 */
export class MiniGame {
  /**
   * Called when the mini game comes to the front. If this lobby is about to be replaced, the next
   * one follows the link.
   */
  readonly onshowbindfunc: ShowHandler = (shown) => {
    if (this.lobby.beginsAnew) return;
    arrivalLink.take();
    this.doWXOnShow(shown);
  };

  constructor(private readonly lobby: LobbyScene) {}

  start() {
    hosts.miniGame.onShow(this.onshowbindfunc);
    // Taken in any case: a link that came during a game is not followed by the lobby after it.
    const query = arrivalLink.take();
    if (g_the_global_data.m_nStartTick !== 0) this.doWXOnShow({ query });
    for (const order of g_the_global_data.get_all_orderid_value(String(ownId()))) {
      this.reissue(order, this.on_http_reissue, order);
    }
    const old = g_the_global_data.get_orderid_value(String(ownId()));
    if (old) this.reissue(old, this.on_http_reissue_old);
  }

  end() {
    hosts.miniGame.offShow(this.onshowbindfunc);
  }

  /** Follows the link that brought the user here, if there is one. */
  doWXOnShow({ query = {} }: Parameters<ShowHandler>[0]) {
    const { type, host, gameid = '', roomid = '', userid = '' } = query;
    if (type === INVITATION && host === settings.linkHost) {
      const { tableid = '', chairid = '', invitechair = '', pass = '' } = query;
      this.lobby.doEnterRoomByParams(gameid, roomid, userid, tableid, chairid, invitechair, pass);
    } else if (type === REFERRAL && userid) this.lobby.m_pPromoteLayer?.verifyPromote(userid);
  }

  /** Opens the maker's other mini program, and passes on who the user is. */
  async jumpToMiniProgram(jump = '') {
    const { _int_user_id, _str_password_md5 } = g_the_global_data._the_user_data;
    const user = { kindid: 298, numid: String(_int_user_id), sign: _str_password_md5 };
    const gameCustom = JSON.stringify(jump ? { ...user, jump } : user);
    const path = `pages/index/index?gameCustom=${gameCustom}`;
    const program = { appId: settings.giftProgramId, path, env: 'trial' };
    const isOpen = await hosts.miniGame.openProgram(program).catch(() => false);
    if (isOpen && jump === 'recharge') this.lobby.reloadFlag = BEGIN_ANEW;
  }

  on_http_reissue(_sender: null, reply: WebReply) {
    if (isReadable(reply)) g_the_global_data.del_orderid(String(ownId()), reply.tag);
  }

  on_http_reissue_old(_sender: null, reply: WebReply) {
    if (isReadable(reply)) g_the_global_data.set_orderid_value(String(ownId()), '');
  }

  /** Asks the servers to check again whether an order has been paid. */
  private async reissue(orderid: string, answer: WebHandler, tag = '') {
    const code = await hosts.miniGame.logonCode().catch(() => '');
    if (!code || !this.lobby.isValid) return;
    checkOrder({ orderid, code, reissue: 1 }, this, answer, tag);
    ReportData(g_the_global_data.getAppid(), 1, ownId(), 'reissue', orderid);
  }
}

const isReadable = ({ flag, result }: WebReply) => flag === 0 && readAnswer(result) !== null;
