import { numeric } from '../../../art';
import { points } from '../../../art/colours';
import { gameTile } from '../../../art/lobby/games';
import { g_config } from '../../../base/class_config';
import { games } from '../../../base/games';
import { Component, instantiate, type NodeData } from '../../../engine';
import type { PageState } from '../../panels/PageState';
import type { RowList } from '../../panels/RowList';
import { ProfileNode } from './ProfileNode';

/** How often a player has played a game, and the share that they won. */
export class struct_game_detail_info {
  playcnt = 0;
  /** 0 to 1. */
  winloss = 0;
}

/** The last page of a player's card: a row for each game that they have played. */
export class ProfileLayer extends Component {
  static override id = 'ProfileLayer';
  ListView_Profile!: RowList;
  state!: PageState;
  m_pProfileNode!: NodeData;

  Clear() {
    this.ListView_Profile.clear();
    this.state.clear();
  }

  SetValue(kind: number, { playcnt, winloss }: struct_game_detail_info) {
    const name = g_config.nameIn(g_config.m_MapProfile, kind);
    if (!name) return;
    const row = instantiate(this.m_pProfileNode);
    const { m_pTxtGameName, m_pTxtPS, m_pTxtSL, m_pImgGameIcon } = row.getComponent(ProfileNode)!;
    row.name = String(kind);
    m_pTxtGameName.text = name;
    m_pTxtPS.text = `盘数 ${playcnt}`;
    m_pTxtSL.set({
      text: `${Math.round(winloss * 100)}%`,
      color: numeric(points.paper[winloss < 0.5 ? 'loss' : 'gain']),
    });
    m_pImgGameIcon.picture = gameTile(kind);
    this.ListView_Profile.add([row]);
  }

  /** Sorts the rows as the edition orders its games; others follow. */
  SortProfileItemByIndex() {
    const order = [...g_config.m_vSelectGame.map(String), ...Object.keys(games)];
    this.ListView_Profile.sort((one, other) => order.indexOf(one.name) - order.indexOf(other.name));
    if (this.ListView_Profile.rows.length === 0) this.state.beEmpty();
  }
}
