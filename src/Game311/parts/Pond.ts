import { instantiate, type Point } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import { FishType, MAX_FISH, TraceType } from '../common/GameDefine311';
import * as ids from '../common/GameMessage311';
import { Fish } from '../Fish';
import { Bodies } from '../fish/Bodies';
import { GameData } from '../GameData311';
import type { GameScene311 } from '../GameScene311';

/** Distances of rows and of columns, as parts of the pond. */
const distanceYPer = 0.0156;
const distanceXPer = 0.0416;
const FIRST_COLUMN = 65;
const FROM_END = 1;
/** Seconds in which a server tells all fish after a lost line. */
const TELLING = 1;

/** The way of a fish, as the server names it. */
export type Route = Pick<ids.CMD_S_FishInfo, 'fishType' | 'traceType' | 'nDirection' | 'nPointIndex'> & {
  /** Whether a straight way runs from side to side; by default it does for those that walk. */
  isLevel?: boolean;
};

/** The fish in the pond: new ones, their ways, and the pool of those that are not in use. */
export class Pond implements Concern {
  readonly bodies = new Bodies();
  private readonly fishPool: Fish[] = [];
  /** The fish from before a lost line that others may have caught meanwhile, by id. */
  private doubtful = new Set<number>();

  constructor(private readonly table: GameScene311) {}

  readonly plays = {
    [ids.SUB_S_FISH_INFO]: reader(ids.CMD_S_FishInfo, (fish) => this.build(fish)),
    [ids.SUB_S_GIFT_FISH_INFO]: reader(ids.CMD_S_GiftFishInfo, (gift) => {
      const { nFishID, fishType, nDirection, nPointIndex, nRunTime, nGiftNum } = gift;
      if (fishType !== FishType.FT_GIFT_JINLI) return;
      const route = { fishType, traceType: TraceType.TRACE_LINEAR, nDirection, nPointIndex, isLevel: true };
      this.build({ ...route, nFishID, nRunTime, nbBoodPer: 0 }, nGiftNum);
    }),
    [ids.SUB_S_BOSS_BLOOD_INFO]: reader(ids.CMD_S_BossBloodInfo, ({ fish_id, blood_per }) =>
      this.find(fish_id)?.setBar(blood_per),
    ),
  };

  load() {
    const { gameLayerNode, fishPrefab } = this.table;
    for (let i = 0; i < MAX_FISH; i++) {
      const node = instantiate(fishPrefab);
      gameLayerNode.addChild(node);
      this.fishPool.push(node.getComponent(Fish)!);
    }
  }

  find(id: number) {
    for (const fish of this.table.keepFishes) if (fish.getFishId() === id) return fish;
    return undefined;
  }

  /** Moves all fish. It runs backwards, because a fish that arrives is removed from the list. */
  swim(dt: number) {
    const { keepFishes } = this.table;
    for (let i = keepFishes.length - 1; i >= 0; i--) keepFishes[i].swim(dt);
  }

  empty() {
    const { keepFishes } = this.table;
    while (keepFishes.length) keepFishes[0].stopFishDirection();
  }

  /** Fits the ways of all fish to the new edges. */
  fit() {
    for (const fish of this.table.keepFishes) this.send(fish, fish.route);
  }

  takeBack(fish: Fish) {
    const { keepFishes, allRunningNodes } = this.table;
    const place = keepFishes.indexOf(fish);
    if (place < 0) return;
    if (fish === this.table.aiming.target) this.table.aiming.pause();
    keepFishes.splice(place, 1);
    this.fishPool.push(fish);
    const running = allRunningNodes.indexOf(fish.runAnim.node);
    if (running >= 0) allRunningNodes.splice(running, 1);
  }

  /** Adds a fish. It is left out when the pond is full, or when it is there already. */
  private build(info: Route & Pick<ids.CMD_S_FishInfo, 'nFishID' | 'nRunTime' | 'nbBoodPer'>, gifts = 0) {
    const { fishType: kind, nFishID } = info;
    const isKnown = kind > FishType.FT_NULL && kind < FishType.FT_COUNT;
    // A server that tells one of them again tells all that are still there.
    if (this.doubtful.delete(nFishID)) this.table.scheduleOnce(this.takeCaught, TELLING);
    if (!this.table.isPlaying || !isKnown || this.find(nFishID)) return;
    if (!this.fishPool.length) this.takeDue();
    const fish = this.fishPool.pop();
    if (!fish) return;
    fish.node.setPosition(0, 0);
    fish.setFishId(nFishID);
    fish.setFishType(kind);
    fish.setGiftNum(gifts);
    this.send(fish, info);
    fish.addFishByType(info.traceType === TraceType.TRACE_BEZIER, info.nRunTime);
    fish.setBar(info.nbBoodPer);
    this.table.keepFishes.push(fish);
    this.table.allRunningNodes.push(fish.runAnim.node);
  }

  /** Called after a lost line. */
  doubt() {
    this.doubtful = new Set(this.table.keepFishes.map((fish) => fish.getFishId()));
  }

  private readonly takeCaught = () => {
    for (const id of this.doubtful) this.find(id)?.stopFishDirection();
  };

  /** Removes fish that have reached their end while the page was hidden and no frame ran. */
  private takeDue() {
    for (const fish of this.table.keepFishes.filter(({ isDue }) => isDue)) fish.leave();
  }

  private send(fish: Fish, route: Route) {
    const [start, ...rest] = this.way(route);
    fish.route = route;
    fish.setStartPosition(start, route.nDirection !== FROM_END);
    fish.setConfigPoint(...rest);
  }

  /** The points of a way: from half a fish beyond one edge to half a fish beyond the other. */
  way({
    fishType: kind,
    traceType,
    nDirection,
    nPointIndex: [p0, p1, p2, p3],
    isLevel = kind === FishType.FT_PANGXIE || kind === FishType.FT_BOSS_JINCHAN,
  }: Route): [Point, Point] | [Point, Point, Point, Point] {
    const { width, height } = this.table.visibleSize;
    const half = GameData.allFishSize[kind - 1].width / 2;
    const row = (index: number) => (0.5 - distanceYPer * index) * height;
    const bend = (index: number) => (0.5 - (0.1215 + 0.0158 * index)) * height;
    const column = (index: number) => ((index - FIRST_COLUMN) * distanceXPer - 0.5) * width;
    const isBack = nDirection === FROM_END;
    const side = width / 2 + half;
    if (traceType === TraceType.TRACE_BEZIER) {
      const ends = [
        { x: -side, y: row(p0) },
        { x: side, y: row(p3) },
      ] as const;
      const [first, second] = isBack ? [p2, p1] : [p1, p2];
      const bends = [
        { x: 0.16 * width, y: bend(first) },
        { x: -0.15 * width, y: bend(second) },
      ] as const;
      return isBack ? [ends[1], ...bends, ends[0]] : [ends[0], ...bends, ends[1]];
    }
    const top = height / 2 + half;
    const [near, far] = isLevel
      ? [
          { x: -side, y: row(p0) },
          { x: side, y: row(p1) },
        ]
      : [
          { x: column(p0), y: -top },
          { x: column(p1), y: top },
        ];
    return isBack ? [far, near] : [near, far];
  }
}
