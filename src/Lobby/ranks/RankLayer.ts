/*
 * Runs the rankings: it asks the pages for their data, hands them the replies of the socket, and
 * fetches the week's award. Replies arrive only while the layer is enabled, as it registers itself
 * then and withdraws when disabled. An award begins with an event from the user's own row, goes
 * out through the GateDeal, and ends with either its reply or a fresh look at the weekly ranking.
 */
import type { IWSCallBack } from '../../base/gate/gate';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import type { Row } from '../../base/storage/TableStore';
import type { Toggle } from '../../engine';
import { whenDone } from '../../Public/commands';
import { GateDeal } from '../../Public/deals/GateDeal';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import type { LoadingLayer } from '../../Public/overlays/LoadingLayer';
import { Popup } from '../../Public/Popup';
import { PagedLayer } from '../../Public/panels/PagedLayer';
import { PageTabs } from '../../Public/panels/PageTabs';
import { toast } from '../../Public/speech';
import type { AwardLayer } from './AwardLayer';
import { AWARD } from './RankNode';
import type { RankPage } from './RankPage';
import type { TotalWinLayer, WeekWinLayer } from './WinLayers';

/**
 * The numbers must match those that onLoad gives the pages, which follow their order in the getter
 * all.
 */
const pageIds: Readonly<Record<string, number>> = { OnEventTotalWin: 1, OnEventWeekWin: 2, OnEventAward: 3 };

/** The rankings: the most gold, the most gold won this week, and the awards for that. */
export class RankLayer extends PagedLayer implements IWSCallBack {
  static override id = 'RankLayer';
  first!: Toggle;
  m_pTotalWinLayer!: TotalWinLayer;
  m_pWeekWinLayer!: WeekWinLayer;
  m_pAwardLayer!: AwardLayer;
  m_pLoadingLayer!: LoadingLayer;
  private fetching!: GateDeal;

  show() {
    this.part(Popup).open();
    // Hidden pages ask as well: the award needs the user's place from one page and its worth from
    // another.
    for (const page of this.all) page.ask();
  }

  /** Handles tabs and the way back. The panel stays open while an award is on its way. */
  onClick(tab: Toggle | null, data: string) {
    LobbyAudioUtils.playMusic(data === 'return' ? 'button' : 'click');
    if (data === 'return' && !this.fetching.isWaiting) this.part(Popup).close();
    else if (tab && this.part(PageTabs, 'panel/tabs').choose(tab)) this.SwitchPage(pageIds[data] ?? 0);
  }

  OnWSMessage(command: string, reply: Row) {
    // The deal has to accept the reply first, so an answer that it does not take changes no row.
    if (command === 'getaward' && this.fetching.take(command, reply)) {
      whenDone(reply, () => {
        this.m_pWeekWinLayer.own?.showAward(AWARD.taken);
        if (reply.resmsg) toast(String(reply.resmsg), 3);
      });
    }
    // Finds no page for getaward, whose reply has been dealt with above.
    this.all.find((page) => page.command === command)?.take(reply);
    // The first page has the user's own row.
    if (command === this.m_pWeekWinLayer.command && Number(reply.page) === 0) this.fetching.told();
  }

  private fetchAward() {
    // The last argument is the award for the user's place this week, or undefined if that place
    // brings none.
    this.fetching.send('getaward', 'rank', {}, this.m_pAwardLayer.of(this.m_pWeekWinLayer.place));
  }

  override onLoad() {
    this.all.forEach((page, i) => {
      this.AddPage(i + 1, page.node);
    });
    this.first.isChecked = true;
    const { m_pWeekWinLayer: week, m_pLoadingLayer: overlay } = this;
    // If the answer gets lost, the ranking shows whether the award was given.
    this.fetching = new GateDeal(overlay, { known: () => week.award, ask: () => week.askAnew() });
    // RankNode bubbles this event up from the button in its row.
    this.node.on('getaward', this.fetchAward, this);
  }

  override onEnable() {
    g_the_web_socket.SetWSRankCallBack(this);
  }

  override onDisable() {
    g_the_web_socket.SetWSRankCallBack(null);
    // Pages stop waiting here, since their replies no longer reach this layer.
    for (const page of this.all) page.giveUp();
  }

  /**
   * The order sets the page numbers: the first is 1. The cast is needed because the pages take
   * replies of different types.
   */
  private get all(): readonly RankPage<object>[] {
    return [this.m_pTotalWinLayer, this.m_pWeekWinLayer, this.m_pAwardLayer] as unknown as RankPage<object>[];
  }
}
