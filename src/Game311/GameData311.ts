import { creatureOf } from './art/fish';
import { FireLevel, FishType, MAX_PLAYER } from './common/GameDefine311';

const kinds = Array.from({ length: FishType.FT_COUNT - 1 }, (_, i) => i + 1);
const bySeat = () => Array<number>(MAX_PLAYER).fill(0);

const { FT_XIAOSHA_YU, FT_GOLD_SHUANGJI_SHARK, FT_GIFT_JINLI } = FishType;
/** Whether a fish is long. Those can be hit at their middle and at two points beside it. */
export const isLong = (kind: number) =>
  (kind >= FT_XIAOSHA_YU && kind <= FT_GOLD_SHUANGJI_SHARK) || kind === FT_GIFT_JINLI;
export const isBoss = (kind: number) => kind > FT_GOLD_SHUANGJI_SHARK && kind < FT_GIFT_JINLI;

/**
 * Smallest radius of a net. Between two checks for hits a bullet flies 100 units, so it must be half of that.
 */
const LEAST_REACH = 50;
const reachOf = (kind: number) => (isBoss(kind) ? 0.3 : isLong(kind) ? 0.16 : 0.36);

const allFishSize = kinds.map((kind) => {
  const { length: width, field } = creatureOf(kind);
  return { width, height: (width * field[1]) / field[0] };
});

/** The state that fish, bullets, cannons and the scene share. */
class SharedData {
  readonly allFishSize = allFishSize;
  readonly allFishCollideRadius = kinds.map((kind, i) =>
    Math.max(LEAST_REACH, reachOf(kind) * allFishSize[i].width),
  );
  selfSeatId = -1;
  playerGold = bySeat();
  playerBulletLevel = bySeat().map(() => FireLevel.FL_ONE as number);
  bulletScore: number[] = [];
  basePoint = 1;
  fishMoveTime: number[] = [];
  addSecond = 0;
  showBar = 0;
  bulletSpeed = 0;
  bossMove1TimePer = 0;
  bossStayTimePer = 0;
  bossMove2TimePer = 0;
  autoFireInterval = 0.25;
  aimKeepTime = 0;
  bulletIntervalTime = 0;
  bulletLaunchLastTime = 0;
  selfBulletCnt = 0;
  isAutoFire = false;
  isOpenAim = false;
  isPauseAim = false;
  warmEffectPlaying = false;
  dieEffectPlaying = false;
  stageNeedFish = 0;

  init() {
    Object.assign(this, new SharedData());
  }

  /** Resets the state at another table, where none of the user's bullets flies yet. */
  reset() {
    this.selfBulletCnt = 0;
    this.isAutoFire = this.isOpenAim = this.isPauseAim = false;
  }

  SetMyChair(chair: number) {
    this.selfSeatId = chair;
  }

  /** The gold for one shot of that seat. */
  costOf(seat: number) {
    return this.bulletScore[this.playerBulletLevel[seat] - 1] ?? 0;
  }

  canPay(seat: number) {
    return this.playerGold[seat] >= this.costOf(seat);
  }
}

export const GameData = new SharedData();
