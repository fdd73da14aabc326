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
  /** Multiple of the stake that one paying hit brings. */
  multiple: number;
  /** Number of paying hits until it is caught. */
  lives: number;
  way: Way;
  bornAt: number;
  /** Seconds that it swims. */
  seconds: number;
  /** Called when the fish leaves uncaught: a boss is worth more the next time. */
  getAway?(): void;
}

/** Most fish at once; clients keep pools of limited size. */
const MOST = 60;
const PAUSE = 0.9;
const GIFT_SHARE = 0.012;
/** Offsets of the fish of a shoal from the first one, in rows. */
const beside = [0, 5, -5, 2, -3];
/** Seconds that a fish stays in the pond longer than it swims: clients are a little behind the server. */
const GRACE = 2;
/** A fish with less time left is not shown to a player who enters: it would only flash across the pond. */
const LEAST_SECONDS = 5;

/** The fish of the table. New ones come as long as it is open; each leaves at the end of its way. */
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

  /** Sends some fish of one kind, side by side. */
  private sendShoal() {
    let chance = this.table.random();
    const group = groups.find(({ share }) => (chance -= share) < 0) ?? groups[0];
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
    const multiple = multiples[kind - 1];
    const swimmer: Swimmer = { id, kind, multiple, lives: 1, way, bornAt, seconds, ...given };
    this.fish.set(id, swimmer);
    this.table.tell(...this.news(swimmer, seconds));
    this.table.after(seconds + (swimmer.getAway ? GRACE : 0), () => this.leave(swimmer));
  }

  private leave(swimmer: Swimmer) {
    if (this.fish.delete(swimmer.id)) swimmer.getAway?.();
  }

  /** A client reports that a boss of this kind has reached the end of its way. */
  bossArrives(kind: number) {
    const isDue = ({ bornAt, seconds }: Swimmer) => this.table.now() - bornAt >= seconds - GRACE;
    for (const swimmer of this.fish.values())
      if (swimmer.kind === kind && swimmer.getAway && isDue(swimmer)) this.leave(swimmer);
  }

  /**
   * The fish for a player or onlooker who enters. Clients let every fish start at an edge: so it gets only
   * the time that is left, and ends its way when it does for all others.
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
   * Start, turns and end of a way. Rows run from 0 at the top to 64, columns from 65 at the left to 89. The
   * points of one way lie near each other: else all ways would cross in the middle of the pond.
   */
  private way(kind: number): Way {
    const goesDown = kind === FishType.FT_SHUIMU;
    const isStraight = goesDown || kind === FishType.FT_PANGXIE || kind === FishType.FT_BOSS_JINCHAN;
    const [middle, stray] = goesDown ? [this.between(74, 80), 4] : [this.between(14, 48), 10];
    const point = () => middle + this.between(-stray, stray);
    // The turns of a curve lie some rows further up, because the curve hangs below them.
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
