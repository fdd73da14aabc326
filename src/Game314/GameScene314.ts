import { ownId } from '../base/class_global_data';
import type { Button, DigitLabel, Label, Node, NodeData, ScrollView, Sprite, Toggle } from '../engine';
import type { Seat } from '../table/Seat';
import { TableScene } from '../table/TableScene';
import { AudioUtils314 } from './AudioUtils314';
import type { BallAniNode } from './BallAniNode';
import { g_GameData } from './GameClientData314';
import { History } from './parts/History';
import { Luck } from './parts/Luck';
import { Prizes } from './parts/Prizes';
import { Purse } from './parts/Purse';
import { Signboard } from './parts/Signboard';
import { Twist } from './parts/Twist';
import { traits } from './traits';
import type { BallDownNode, GetAwardNode } from './widgets';

/** A machine full of balls: one twist an hour is free, and each brings a prize. */
export class GameScene314 extends TableScene {
  static override id = 'GameScene314';
  override readonly traits = traits;
  override readonly data = g_GameData;
  override readonly sounds = AudioUtils314;
  override readonly seats: readonly Seat[] = [];

  m_pTextNmae!: Label;
  m_pTextGold!: Label;
  m_pTextDiamond!: Label;
  m_pTextGift!: Label;
  /** The countdown. Its parent is a plate that is shown only while the player has to wait. */
  m_pTextTimeDown!: DigitLabel;
  /** The prizes, by slot of the table. */
  m_pImageAward: Sprite[] = [];
  m_pTextPrice: Label[] = [];
  m_pRecodView!: ScrollView;
  m_pRecordFab!: NodeData;
  m_pBallAniNode!: BallAniNode;
  m_pBallDownNode!: BallDownNode;
  m_pGetAwardNode!: GetAwardNode;
  m_pActiveWebViewLayer!: Node;
  m_pBtnNYN!: Button;
  m_pCheckBoxLuck!: Toggle;
  m_pTextGroup1!: Label;

  readonly purse = this.own(new Purse(this));
  readonly luck = this.own(new Luck(this));
  readonly twist = this.own(new Twist(this));
  readonly prizes = this.own(new Prizes(this));
  readonly history = this.own(new History(this));
  readonly signboard = this.own(new Signboard(this));
  readonly door = this.own({ obeys: { 退出: () => this.LeaveGame() } });

  override onLoad() {
    g_GameData.belongTo(ownId());
    super.onLoad();
  }

  isOwn(chair: number) {
    return chair === this.get_self_chair_id();
  }

  override UpdateUser() {
    this.purse.show();
  }

  /** Shows news on the machine's own board. */
  override runNews(text: string) {
    this.signboard.add(text);
  }

  /** Always false: the player can leave at any time. */
  override get mustStay() {
    return false;
  }
}
