import type { IWSCallBack } from '../../base/gate/gate';
import { g_the_web_socket } from '../../base/gateChannel/class_web_socket';
import type { Row } from '../../base/storage/TableStore';
import type { Toggle } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { Popup } from '../../Public/Popup';
import { PagedLayer } from '../../Public/panels/PagedLayer';
import { PageTabs } from '../../Public/panels/PageTabs';
import { toast } from '../../Public/speech';
import type { AwardLayer } from './AwardLayer';
import type { RankPage } from './RankPage';
import type { TotalWinLayer, WeekWinLayer } from './WinLayers';

const pageIds: Readonly<Record<string, number>> = { OnEventTotalWin: 1, OnEventWeekWin: 2, OnEventAward: 3 };

/** The rankings: the most gold, the most gold won this week, and the awards for that. */
export class RankLayer extends PagedLayer implements IWSCallBack {
  static override id = 'RankLayer';
  first!: Toggle;
  m_pTotalWinLayer!: TotalWinLayer;
  m_pWeekWinLayer!: WeekWinLayer;
  m_pAwardLayer!: AwardLayer;

  show() {
    this.part(Popup).open();
    for (const page of this.all) page.ask();
  }

  onClick(tab: Toggle | null, data: string) {
    LobbyAudioUtils.playMusic(data === 'return' ? 'button' : 'click');
    if (data === 'return') this.part(Popup).close();
    else if (tab && this.part(PageTabs, 'panel/tabs').choose(tab)) this.SwitchPage(pageIds[data] ?? 0);
  }

  OnWSMessage(command: string, reply: Row) {
    if (command === 'getaward') {
      this.m_pWeekWinLayer.hearOfAward(Number(reply.rescode) === 0);
      toast(String(reply.resmsg ?? ''), 3);
    } else this.all.find((page) => page.command === command)?.take(reply);
  }

  override onLoad() {
    this.all.forEach((page, i) => {
      this.AddPage(i + 1, page.node);
    });
    this.first.isChecked = true;
  }

  override onEnable() {
    g_the_web_socket.SetWSRankCallBack(this);
  }

  override onDisable() {
    g_the_web_socket.SetWSRankCallBack(null);
    for (const page of this.all) page.giveUp();
  }

  private get all(): readonly RankPage<object>[] {
    return [this.m_pTotalWinLayer, this.m_pWeekWinLayer, this.m_pAwardLayer] as unknown as RankPage<object>[];
  }
}
