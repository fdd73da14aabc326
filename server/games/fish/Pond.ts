import { fill } from '../../../src/base/record';
import { FishType, TraceType } from '../../../src/Game311/common/GameDefine311';
import {
  CMD_S_FishInfo,
  CMD_S_GiftFishInfo,
  SUB_S_FISH_INFO,
  SUB_S_GIFT_FISH_INFO,
} from '../../../src/Game311/common/GameMessage311';
import type { GameMessage, GameTable } from '../TableGame';
import { BOSS_LIVES, boss, gift, groups, multiples } from './odds';

type Way = Pick<CMD_S_FishInfo, 'nDirection' | 'traceType' | 'nPointIndex'>;

export interface Swimmer {
  id: number;
  kind: number;
  /** What one paying hit pays. */
  multiple: number;
  /** Paying hits that it takes. */
  lives: number;
  way: Way;
  bornAt: number;
  /** For which it swims. */
  seconds: number;
  /** A boss that nobody has caught is worth more the next time. */
  getAway?(): void;
}

/** So many at once leave room in the clients' pools. */
const MOST = 60;
const PAUSE = 0.9;
const GIFT_SHARE = 0.012;
/** Rows between the fish of a shoal and the first one. */
const beside = [0, 5, -5, 2, -3];
/** Clients are never quite as far as the server. */
const GRACE = 2;
/** In less time nobody who comes would see more than a shadow cross the pond. */
const LEAST_SECONDS = 5;

/** Who swims where. Fish come as long as the table is open, and go at the end of their way. */
export class Pond {
  readonly fish = new Map<number, Swimmer>();
  private lastId = 0;

  constructor(private readonly table: GameTable) {}

  open() {
    this.table.after(PAUSE, () => this.open());
    if (this.fish.size >= MOST) return;
    if (this.table.random() < GIFT_SHARE) this.sendGift();
    else this.sendShoal();
  }

  /** Several of one kind swim side by side. */
  private sendShoal() {
    let chance = this.table.random();
    const group = groups.find(({ share }) => (chance -= share) < 0) ?? groups[0]!;
    const kind = this.between(group.from, group.to);
    const way = this.way(kind);
    const count = this.between(1, group.shoal);
    for (const [i, rows] of beside.slice(0, count).entries()) {
      const own = { ...way, nPointIndex: way.nPointIndex.map((row) => row + rows) };
      this.table.after(i * 0.4, () => this.send(kind, own, group.seconds));
    }
  }

  sendBoss(kind: number, multiple: number, getAway: () => void) {
    const given = { multiple: multiple / BOSS_LIVES, lives: BOSS_LIVES, getAway };
    this.send(kind, this.way(kind), boss.seconds, given);
  }

  private sendGift() {
    const kind = FishType.FT_GIFT_JINLI;
    this.send(kind, this.way(kind), gift.seconds, { multiple: this.between(gift.least, gift.most) });
  }

  private send(kind: number, way: Way, seconds: number, given: Partial<Swimmer> = {}) {
    const id = ++this.lastId;
    const bornAt = this.table.now();
    const multiple = multiples[kind - 1]!;
    const swimmer: Swimmer = { id, kind, multiple, lives: 1, way, bornAt, seconds, ...given };
    this.fish.set(id, swimmer);
    this.table.tell(...this.news(swimmer, seconds));
    this.table.after(seconds + (swimmer.getAway ? GRACE : 0), () => this.leave(swimmer));
  }

  private leave(swimmer: Swimmer) {
    if (this.fish.delete(swimmer.id)) swimmer.getAway?.();
  }

  /** A client has seen a boss of that kind reach the end of its way. */
  bossArrives(kind: number) {
    const isDue = ({ bornAt, seconds }: Swimmer) => this.table.now() - bornAt >= seconds - GRACE;
    for (const swimmer of this.fish.values())
      if (swimmer.kind === kind && swimmer.getAway && isDue(swimmer)) this.leave(swimmer);
  }

  /**
   * For somebody who comes now. A fish can only set out from an edge: it hurries, and ends its way when it does for
   * all others.
   */
  get messages(): GameMessage[] {
    return [...this.fish.values()].flatMap((swimmer) => {
      const left = Math.floor(swimmer.bornAt + swimmer.seconds - this.table.now());
      return left < LEAST_SECONDS ? [] : [this.news(swimmer, left)];
    });
  }

  private news(
    { id: nFishID, kind: fishType, multiple, lives, way, getAway }: Swimmer,
    nRunTime: number,
  ): GameMessage {
    const common = { nFishID, fishType, nRunTime, ...way };
    if (fishType === FishType.FT_GIFT_JINLI)
      return [SUB_S_GIFT_FISH_INFO, fill(CMD_S_GiftFishInfo, { ...common, nGiftNum: multiple })];
    const nbBoodPer = getAway ? (100 * lives) / BOSS_LIVES : 0;
    return [SUB_S_FISH_INFO, fill(CMD_S_FishInfo, { ...common, nbBoodPer })];
  }

  /**
   * Rows run from 0 at the top to 64, columns from 65 at the left to 89. Each fish keeps to a part of the pond:
   * else all would meet in its middle.
   */
  private way(kind: number): Way {
    const goesDown = kind === FishType.FT_SHUIMU;
    const isStraight = goesDown || kind === FishType.FT_PANGXIE || kind === FishType.FT_BOSS_JINCHAN;
    const [middle, stray] = goesDown ? [this.between(74, 80), 4] : [this.between(14, 48), 10];
    const point = () => middle + this.between(-stray, stray);
    // Curves hang through by some rows.
    const turn = () => Math.max(0, point() - (isStraight ? 0 : 7));
    return {
      nDirection: this.between(1, 2),
      traceType: isStraight ? TraceType.TRACE_LINEAR : TraceType.TRACE_BEZIER,
      nPointIndex: [point(), turn(), turn(), point()],
    };
  }

  between(least: number, most: number) {
    return least + Math.floor(this.table.random() * (most - least + 1));
  }
}
