import { g_config } from '../../../base/class_config';
import {
  FINISHMATCHGAMEMESSAGE,
  g_the_global_data,
  MSG_UPDATE_SELF_DIAMOND,
  OPENROOMMESSAGE,
} from '../../../base/class_global_data';
import { Set as OrderedSet } from '../../../base/containers';
import { NotificationCenter } from '../../../base/NotificationCenter';
import { type Button, Component, instantiate, type Label, type Node, type NodeData } from '../../../engine';
import { Popup } from '../../Popup';
import type { RowList } from '../../panels/RowList';
import { hasFriendRoom, sceneOf } from '../../roomList';
import { click } from '../centre';
import { GameItemNode } from './GameItemNode';

/** The landlord game for two, which comes with that for three. */
const TWO_PLAYERS = 110;
/** The editions' own mahjong games, which beginners can choose, too. */
const OWN_GAMES = [205, 298, 299];
/** Experience that a game needs when the configuration names none. */
const USUAL_EXPERIENCE = 10;

/** The choice of a game for a new friend room or a match. */
export class SelectGameLayer extends Component {
  static override id = 'SelectGameLayer';
  m_pBtnOK!: Node;
  m_pSVGameList!: RowList;
  m_pTxtDiamond!: Label;
  m_pTxtTitle!: Label;
  m_pGameItemNode!: NodeData;
  m_iSelectKindID = 0;
  m_bIsMatch = false;
  m_bShowSelf = false;
  m_strGame = '';
  readonly m_sSelectNumids = new OrderedSet<number>();

  ShowLayer(show: boolean, isMatch = false) {
    this.m_bIsMatch = isMatch;
    if (show) {
      this.m_pTxtTitle.text = isMatch ? '创建比赛' : '选择游戏';
      this.part(Popup).open();
      return;
    }
    this.part(Popup).close();
    this.SetControlStatus(0);
    this.m_bShowSelf = false;
  }

  SetShowSelf() {
    this.m_bShowSelf = true;
  }

  /** Notes the friends to take along, and fills the list of games. */
  SetValue(friends: OrderedSet<number>) {
    this.m_sSelectNumids.clear();
    for (const friend of friends.values()) this.m_sSelectNumids.add(friend);
    this.m_pSVGameList.clear();
    const all = this.m_bIsMatch ? g_config.m_vMatchGame : g_config.m_vSelectGame;
    const offered = all.filter(isOffered);
    // Where the servers have rooms of the game for two alone, it stands by itself.
    const kinds = offered.length > 0 ? offered : all.filter(hasFriendRoom);
    this.m_pSVGameList.add(kinds.reverse().map((kind) => this.rowFor(kind)));
    this.SetControlStatus(0);
  }

  /** Notes the chosen game, and shows the button once there is one. */
  SetControlStatus(count: number, kind = 0) {
    this.m_pBtnOK.active = count > 0;
    if (count <= 0) return;
    this.m_iSelectKindID = kind;
    if (this.m_bIsMatch) this.m_strGame = g_config.m_MapMatchGame.find(kind) ?? '';
  }

  get rows() {
    return this.m_pSVGameList.rows.map((row) => row.getComponent(GameItemNode)!);
  }

  onClickBtn(_sender: Button | null, data: string) {
    click();
    if (data === 'OnBtnOK') this.OnBtnOK();
    else this.ShowLayer(false);
  }

  /** Posts the choice. The observer reads it at once, so the panel may close after that. */
  OnBtnOK() {
    NotificationCenter.postNotification(this.m_bIsMatch ? FINISHMATCHGAMEMESSAGE : OPENROOMMESSAGE, this);
    this.ShowLayer(false);
  }

  OnDiamondChange() {
    this.m_pTxtDiamond.text = g_the_global_data.get_self_diamond();
  }

  override onEnable() {
    NotificationCenter.addObserver(MSG_UPDATE_SELF_DIAMOND, this, this.OnDiamondChange);
    this.OnDiamondChange();
  }

  override onDisable() {
    NotificationCenter.removeObserver(MSG_UPDATE_SELF_DIAMOND, this);
  }

  private rowFor(kind: number) {
    const names = this.m_bIsMatch ? g_config.m_MapMatchGame : g_config.m_MapSelectGame;
    const row = instantiate(this.m_pGameItemNode);
    row.name = String(kind);
    row.getComponent(GameItemNode)!.SetValue(kind, names.find(kind) ?? '', '');
    return row;
  }
}

/** Whether the game is offered. It needs experience and a room; only an edition's own mahjong needs neither. */
function isOffered(kind: number) {
  if (kind === TWO_PLAYERS) return false;
  const needed = g_the_global_data.m_MapHideList.find(kind) ?? USUAL_EXPERIENCE;
  const isExperienced = g_the_global_data._the_user_data._int_experience >= needed;
  return isExperienced ? hasFriendRoom(kind) : OWN_GAMES.includes(kind) && sceneOf(kind) !== undefined;
}
