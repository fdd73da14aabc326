import { FishType, TraceType } from '../../../src/Game311/common/GameDefine311';
import {
  CMD_S_FishInfo,
  CMD_S_GiftFishInfo,
  SUB_S_FISH_INFO,
  SUB_S_GIFT_FISH_INFO,
} from '../../../src/Game311/common/GameMessage311';
import { fill } from '../../wire/packet';
import type { GameTable } from '../TableGame';
import { BOSS_LIVES, boss, gift, groups, multiples } from './odds';

export interface Swimmer {
  id: number;
  kind: number;
  /** What one paying hit pays. */
  multiple: number;
  /** Paying hits that it takes. */
  lives: number;
  bornAt: number;
}

/** So many at once leave room in the clients' pools. */
const MOST = 60;
const PAUSE = 0.9;
const GIFT_SHARE = 0.012;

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

  /** Several of one kind follow each other on one way. */
  private sendShoal() {
    let chance = this.table.random();
    const group = groups.find(({ share }) => (chance -= share) < 0) ?? groups[0]!;
    const kind = this.between(group.from, group.to);
    const way = this.way(kind);
    const count = this.between(1, group.shoal);
    for (let i = 0; i < count; i++) this.table.after(i * 0.7, () => this.send(kind, way, group.seconds));
  }

  sendBoss(kind: number, multiple: number, onEscape: () => void) {
    const swimmer = this.send(kind, this.way(kind), boss.seconds, {
      multiple: multiple / BOSS_LIVES,
      lives: BOSS_LIVES,
    });
    this.table.after(boss.seconds, () => {
      if (swimmer.lives > 0) onEscape();
    });
  }

  private sendGift() {
    const nGiftNum = this.between(gift.least, gift.most);
    const kind = FishType.FT_GIFT_JINLI;
    const { id } = this.add(kind, gift.seconds, { multiple: nGiftNum });
    const { nDirection, nPointIndex } = this.way(kind);
    const way = { nDirection, nPointIndex, nRunTime: gift.seconds };
    const record = fill(CMD_S_GiftFishInfo, { nFishID: id, fishType: kind, nGiftNum, ...way });
    this.table.tell(SUB_S_GIFT_FISH_INFO, record);
  }

  private send(
    fishType: number,
    way: ReturnType<Pond['way']>,
    nRunTime: number,
    given: Partial<Swimmer> = {},
  ) {
    const swimmer = this.add(fishType, nRunTime, given);
    const nbBoodPer = swimmer.lives > 1 ? 100 : 0;
    const record = { nFishID: swimmer.id, fishType, ...way, nRunTime, nbBoodPer };
    this.table.tell(SUB_S_FISH_INFO, fill(CMD_S_FishInfo, record));
    return swimmer;
  }

  private add(kind: number, seconds: number, given: Partial<Swimmer>) {
    const id = ++this.lastId;
    const bornAt = this.table.now();
    const swimmer: Swimmer = { id, kind, multiple: multiples[kind - 1]!, lives: 1, bornAt, ...given };
    this.fish.set(id, swimmer);
    this.table.after(seconds, () => this.fish.delete(id));
    return swimmer;
  }

  /** Rows run from 0 at the top to 64, columns from 65 at the left to 89. */
  private way(kind: number) {
    const isUpright = kind === FishType.FT_PANGXIE || kind === FishType.FT_BOSS_JINCHAN;
    const goesDown = kind === FishType.FT_SHUIMU;
    const point = goesDown ? () => this.between(70, 84) : () => this.between(10, 52);
    return {
      nDirection: this.between(1, 2),
      traceType: isUpright || goesDown ? TraceType.TRACE_LINEAR : TraceType.TRACE_BEZIER,
      nPointIndex: [point(), point(), point(), point()],
    };
  }

  between(least: number, most: number) {
    return least + Math.floor(this.table.random() * (most - least + 1));
  }
}
