import { set } from '../base/record';
import { Component, type Point, type Sprite, stage } from '../engine';
import { bloodBar } from './art/boss';
import type { Body } from './fish/Bodies';
import { Way } from './fish/Way';
import { GameData, isBoss } from './GameData311';
import type { Route } from './parts/Pond';
import { g_pGameScene311 } from './running';

const DEGREES = 180 / Math.PI;
const DEATH = { swelling: 0.15, fading: 0.5 };
const FLASH = 0.12;
/** Lowest place of a boss's bar, above the line that shows the connection's delay. */
const LOWEST_BAR = 50;
export const BAR = { width: 180, height: 20 };

/** The component of the node that moves along the way. */
export class Runner extends Component {
  static override id = 'Runner311';
}

/** A fish that crosses the pond. Fish are reused: each gets the body of its new kind. */
export class Fish extends Component {
  static override id = 'Fish311';
  runAnim!: Runner;
  bar!: Sprite;
  fishType = 0;
  bCaught = false;
  route!: Route;
  private id = 0;
  private gifts = 0;
  private body: Body | null = null;
  private readonly way = new Way();
  private runTime = 1;
  private time = 0;
  private flash = 0;

  setFishId(id: number) {
    this.id = id;
  }

  getFishId() {
    return this.id;
  }

  setFishType(kind: number) {
    this.fishType = kind;
    this.bCaught = false;
    this.time = this.flash = 0;
    this.body = g_pGameScene311.pond.bodies.take(kind);
    this.body.node.opacity = 255;
    this.runNode.addChild(this.body.node);
  }

  getFishType() {
    return this.fishType;
  }

  setGiftNum(count: number) {
    this.gifts = count;
  }

  getGiftNum() {
    return this.gifts;
  }

  /** Sets the start. The side is not needed, because the way itself tells it. */
  setStartPosition(start: Point, _isFromLeft: boolean) {
    set(this.way.points[0], start);
  }

  /** Sets the end of the way, or two points that bend it and then the end. */
  setConfigPoint(...points: [end: Point] | [first: Point, second: Point, end: Point]) {
    const [first, second, end] = points.length === 3 ? points : [points[0], points[0], points[0]];
    set(this.way.points[1], first);
    set(this.way.points[2], second);
    set(this.way.points[3], end);
  }

  addFishByType(isCurve: boolean, runTime: number) {
    this.way.isCurve = isCurve;
    this.runTime = Math.max(1, runTime);
    // The next frame brings all the time that the page was hidden, also from before this fish came. That
    // part is left out.
    this.time = -stage.lag;
    this.runNode.opacity = 255;
    this.runNode.scale = 1;
    this.stand(0);
    this.node.active = true;
  }

  setBar(percent: number) {
    this.bar.node.active = percent > 0;
    this.bar.picture = bloodBar(Math.min(100, Math.ceil(percent / 5) * 5) / 100);
  }

  getFishPosition(): Point {
    return this.runNode;
  }

  /** Points besides the middle where bullets hit. */
  get probes() {
    return this.body?.probes ?? [];
  }

  /** Makes a hit fish flicker. A colour would have each limb painted anew where there is no graphics card. */
  contactFish() {
    this.flash = FLASH;
    if (this.body) this.body.node.opacity = 140;
  }

  showCaught() {
    this.bCaught = true;
    this.time = 0;
    this.bar.node.active = false;
  }

  stopFishDirection() {
    if (this.body) g_pGameScene311.pond.bodies.giveBack(this.body);
    this.body = null;
    this.node.active = false;
    g_pGameScene311.reclyeFish(this);
  }

  /** Whether the fish has reached the end of its way or of its death, even if no frame has come since. */
  get isDue() {
    const end = this.bCaught ? DEATH.swelling + DEATH.fading : this.runTime;
    return this.time + stage.lag >= end;
  }

  /** Moves the fish for one frame. */
  swim(dt: number) {
    this.body?.beat(dt);
    this.time += dt;
    if (this.flash > 0 && (this.flash -= dt) <= 0 && this.body) this.body.node.opacity = 255;
    if (this.bCaught) this.die();
    else if (this.time < this.runTime) this.stand(this.time / this.runTime);
    else this.leave();
  }

  /** Takes the fish out of the pond at the end. A boss waits beyond the edge until the server can hear of it. */
  leave() {
    if (!this.bCaught && isBoss(this.fishType)) {
      if (g_pGameScene311.wayBack.isUnderWay) return;
      g_pGameScene311.send_boss_trace_finish(this.fishType);
    }
    this.stopFishDirection();
  }

  private die() {
    const { runNode, time } = this;
    const side = Math.sign(runNode.scaleX);
    const fading = Math.max(0, time - DEATH.swelling) / DEATH.fading;
    // The size changes until the end: a size that stays for some frames would be painted anew.
    const size = 1 + 0.15 * Math.min(1, time / DEATH.swelling) + 0.05 * fading;
    runNode.scaleX = side * size;
    runNode.scaleY = size;
    runNode.opacity = 255 * (1 - fading);
    if (time >= DEATH.swelling + DEATH.fading) this.leave();
  }

  private stand(part: number) {
    const { way, runNode, body } = this;
    way.goTo(isBoss(this.fishType) ? bossPart(part) : part);
    runNode.setPosition(way.x, way.y);
    this.placeBar();
    if (!body || body.view === 'upright') {
      runNode.rotation = 0;
      runNode.scaleX = 1;
      return;
    }
    const angle = Math.atan2(way.headingY, way.headingX) * DEGREES;
    const isMirrored = body.view === 'side' && way.headingX < 0;
    runNode.scaleX = isMirrored ? -1 : 1;
    runNode.rotation = isMirrored ? angle - 180 : angle;
  }

  /** Places the bar below the boss, or above one that swims so low that the bar would leave the screen. */
  private placeBar() {
    const { way, body, bar } = this;
    const away = body ? body.node.height / 2 + 16 : 0;
    const isLow = way.y - away < LOWEST_BAR - g_pGameScene311.visibleSize.height / 2;
    bar.node.setPosition(way.x, way.y + (isLow ? away : -away));
    bar.node.visible = GameData.showBar !== 0;
  }

  private get runNode() {
    return this.runAnim.node;
  }
}

/** The part of a boss's way: it comes, stays in the middle of the pond, and goes. */
function bossPart(part: number) {
  const { bossMove1TimePer: coming, bossStayTimePer: staying, bossMove2TimePer: going } = GameData;
  const all = coming + staying + going;
  if (all <= 0 || coming <= 0 || going <= 0) return part;
  const [dwells, leaves] = [coming / all, (coming + staying) / all];
  if (part < dwells) return (0.46 * part) / dwells;
  if (part < leaves) return 0.46 + (0.08 * (part - dwells)) / (leaves - dwells);
  return 0.54 + (0.46 * (part - leaves)) / (1 - leaves);
}
