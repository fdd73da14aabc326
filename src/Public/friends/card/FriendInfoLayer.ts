import type { NotifyData } from '../../../base/class_global_data';
import type { Node, Toggle } from '../../../engine';
import type { LoadingLayer } from '../../overlays/LoadingLayer';
import { Popup } from '../../Popup';
import { PagedLayer } from '../../panels/PagedLayer';
import type { PageState } from '../../panels/PageState';
import { PageTabs } from '../../panels/PageTabs';
import { type Centre, click, wish } from '../centre';
import type { PlayerInfoLayer } from './PlayerInfoLayer';
import type { ProfileLayer } from './ProfileLayer';

const PLAYER_INFO_PAGE = 1;
const GAME_PROP_PAGE = 2;
const PROFILE_PAGE = 3;

/** The page of props that can be thrown at the player on the card. */
interface PropPage {
  SetSourcePtr(card: FriendInfoLayer): void;
}

/** A player's card: who it is, what can be thrown at them during a game, and how they fare in each game. */
export class FriendInfoLayer extends PagedLayer {
  static override id = 'FriendInfoLayer';
  centre!: Centre;
  m_pCBInfo!: Toggle;
  /** The tab of the props; scenes without props have none. */
  m_pCBProp: Toggle | null = null;
  m_pCBProfile!: Toggle;
  m_pPlayerInfoLayer!: PlayerInfoLayer;
  m_pProfileLayer!: ProfileLayer;
  m_pGamePropLayer: Node | null = null;
  m_pLoadingLayer!: LoadingLayer;
  /** Tells that the player's data could not be had, or that there are none. */
  state!: PageState;
  /** Under the enlarged picture of the player. */
  m_pImgTouMingBack!: Node;
  m_iNumid = 0;
  /** The player whose games were asked for last: the answer names nobody. */
  private gamesOf = 0;
  /** How many answers about players are still to come. */
  private unanswered = 0;

  ShowLayer(show: boolean, user = 0) {
    if (!show) {
      this.part(Popup).close();
      return;
    }
    this.part(Popup).open();
    if (user !== this.m_iNumid) this.m_pProfileLayer.Clear();
    this.m_iNumid = user;
    this.m_pCBInfo.isChecked = true;
    this.SwitchPage(PLAYER_INFO_PAGE);
    this.askWho();
  }

  /** Asks for the player. Until the answer comes, the data of an earlier player is hidden. */
  askWho() {
    this.m_pPlayerInfoLayer.node.active = this.isKnown;
    this.state.clear();
    if (this.ask('finfo')) this.unanswered++;
    else this.neverCame();
  }

  /** Notes that an answer has come. True if another player was asked for since. */
  takeAnswer() {
    return this.unanswered > 0 && --this.unanswered > 0;
  }

  /** Shows the player's data, which has come. */
  showWho() {
    this.unanswered = 0;
    this.m_pPlayerInfoLayer.node.active = true;
    this.state.clear();
  }

  neverCame() {
    this.unanswered = 0;
    if (!this.isKnown) this.state.fail();
  }

  /** The server knows nothing of the player. */
  hasNobody() {
    if (!this.isKnown) this.state.beEmpty();
  }

  onClickBtn(_sender: unknown, data: string) {
    click();
    if (data === 'OnClickSpace') this.ShowLayer(false);
    this.m_pPlayerInfoLayer.m_pImgHeadBig.active = false;
    this.m_pImgTouMingBack.active = false;
  }

  onEventSelect(tab: Toggle, data: string) {
    click();
    if (!this.part(PageTabs, 'panel/tabs').choose(tab)) return;
    if (data === 'OnEventProfile') {
      this.gamesOf = this.m_iNumid;
      this.ask('reqgamedata');
    }
    const pages: Record<string, number> = {
      OnEventPlayerInfo: PLAYER_INFO_PAGE,
      OnEventGameProp: GAME_PROP_PAGE,
      OnEventProfile: PROFILE_PAGE,
    };
    this.SwitchPage(pages[data] ?? 0);
  }

  /** Opens the card of a player who was touched in a broadcast or a ranking. */
  OnReviewUserInfoNotify(news?: NotifyData<number>) {
    const user = news?.GetData();
    if (user) this.ShowLayer(true, user);
  }

  override onLoad() {
    this.AddPage(PLAYER_INFO_PAGE, this.m_pPlayerInfoLayer.node.parent);
    this.AddPage(PROFILE_PAGE, this.m_pProfileLayer.node);
    this.m_pPlayerInfoLayer.SetSourcePtr(this);
    const props = this.m_pGamePropLayer;
    this.AddPage(GAME_PROP_PAGE, props);
    (props?.getComponent('GamePropLayer') as unknown as PropPage | null)?.SetSourcePtr(this);
  }

  get awaitsGames() {
    return this.gamesOf === this.m_iNumid;
  }

  private get isKnown() {
    return this.m_pPlayerInfoLayer.m_iNumid === this.m_iNumid;
  }

  private ask(command: string) {
    const isAsked = this.centre.ask(command, wish({ userid: this.m_iNumid }));
    this.m_pLoadingLayer.ShowLoading(isAsked);
    return isAsked;
  }
}
