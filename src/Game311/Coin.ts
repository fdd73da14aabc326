import { set } from '../base/record';
import { Component, type DigitLabel, type Node, type Point } from '../engine';
import { FishType, UIZOrder } from './common/GameDefine311';
import { FishAudioUtils } from './FishAudioUtils';
import { GameData } from './GameData311';
import { g_pGameScene311 } from './running';

const FLIGHT = 0.6;
const BETWEEN = 0.03;
const WORDS = { rise: 40, seconds: 1.2 };

/** The reward of a catch: coins that fly to the cannon, and the amount over the fish. */
export class Coin extends Component {
  static override id = 'Coin311';
  coins: Node[] = [];
  amount!: DigitLabel;
  private seat = 0;
  private time = 0;
  private count = 0;
  private readonly from = { x: 0, y: 0 };
  private readonly to = { x: 0, y: 0 };
  private height = 0;

  /** Hides everything. The amount lies above the coins of other catches. */
  init() {
    this.node.active = this.amount.node.active = false;
    this.node.parent!.addChild(this.amount.node, UIZOrder.COIN_Z_ORDER + 1);
  }

  setBelongId(seat: number) {
    this.seat = seat;
  }

  getBelongId() {
    return this.seat;
  }

  /** Sends the coins off. Larger fish have more of them. */
  coinAni(from: Point, to: Point, kind: number) {
    set(this.from, { x: from.x, y: from.y });
    set(this.to, { x: to.x, y: to.y });
    this.count = kind <= FishType.FT_SHIZI_YU ? 3 : kind <= FishType.FT_SHUIMU ? 6 : this.coins.length;
    this.time = 0;
    if (this.seat === GameData.selfSeatId) FishAudioUtils.playMusic('coins');
    this.node.active = true;
    this.advance(0);
  }

  coinAdd(at: Point, amount: number) {
    this.amount.node.active = true;
    this.amount.text = `+${amount}`;
    this.amount.node.x = at.x;
    this.height = at.y + 50;
  }

  advance(dt: number) {
    this.time += dt;
    const { from, to, time } = this;
    this.coins.forEach((coin, i) => {
      const part = (time - i * BETWEEN) / FLIGHT;
      coin.visible = i < this.count && part < 1;
      if (!coin.visible) return;
      const t = Math.max(0, part) ** 2;
      // The coins spread first, and then gather at the cannon.
      const spread = 46 * Math.sin(Math.PI * Math.min(1, Math.max(0, part) * 1.2));
      coin.x = from.x + (to.x - from.x) * t + spread * Math.cos(i * 2.4);
      coin.y = from.y + (to.y - from.y) * t + spread * Math.sin(i * 2.4);
    });
    const shown = Math.min(1, time / WORDS.seconds);
    this.amount.node.y = this.height + WORDS.rise * shown;
    this.amount.node.opacity = 255 * Math.min(1, 2 - 2 * shown);
    if (shown === 1) this.clearCoin();
  }

  clearCoin() {
    this.node.active = this.amount.node.active = false;
    g_pGameScene311.reclyeCoin(this);
  }
}
