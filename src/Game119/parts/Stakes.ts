/*
 * Keeps the score plate up to date: the base, the multiple, and the points caught so far, with
 * short animations for a trick's points and for passing 80. Server messages set the base and the
 * points, while multiply() and hide() are there for other parts to call. load() must run before
 * any animation, since it records the places from which both moving nodes start.
 */
import {
  call,
  DigitLabel,
  delay,
  fadeIn,
  fadeOut,
  moveBy,
  moveTo,
  scaleTo,
  sequence,
  spawn,
} from '../../engine';
import { toast } from '../../Public/speech';
import { type Concern, reader } from '../../table/Concern';
import * as ids from '../common/GameMessage119';
import type { GameScene119 } from '../GameScene119';

const BASE = 'imageDiBg/BitmapFontLabel_difen';
const MULTIPLE = 'imageDiBg/BitmapFontLabel_now_muplt';
const CAUGHT = 'Image_score_bg/BitmapFontLabel_zhua_fen';
const POPUP_RISE = 100;

/** The base and the multiple of the hand, and the points that the banker's opponents have won. */
export class Stakes implements Concern {
  /**
   * The animations move their nodes, so the starting places are read once in load() and restored
   * before each run.
   */
  private trickHome = { x: 0, y: 0 };
  private popupHome = { x: 0, y: 0 };

  constructor(private readonly table: GameScene119) {}

  readonly plays = {
    [ids.SUB_S_BASEPOINT]: reader(ids.CMD_S_BasePoint, ({ wBasePoint }) => this.setBase(wBasePoint)),
    [ids.SUB_S_REFRESH_TABLE_SCORE]: reader(ids.struct_refresh_table_score, (score) => {
      // The total below is written for each message, but the animations run only when a trick has
      // just brought points.
      if (score._boo_refresh_turn_score) {
        this.flyToCaught(score._int_turn_score);
        if (score._boo_po_80) this.tell80();
      }
      this.table.write(CAUGHT, score._int_table_score);
      this.plate.active = true;
    }),
  };

  load() {
    this.trickHome = { x: this.trickPoints.x, y: this.trickPoints.y };
    this.popupHome = { x: this.popup.x, y: this.popup.y };
    this.clear();
  }

  /** The base stays: it is that of the next hand, too. */
  clear() {
    // multiply() also turns the plate on, so hide() has to come after it or a cleared table would
    // show x1.
    this.multiply(1);
    this.table.write(CAUGHT, 0);
    this.hide();
    for (const node of [this.trickPoints, this.popup]) {
      node.stopAllActions();
      node.active = false;
    }
  }

  /** Hides the multiple until trump is called. */
  hide() {
    this.plate.active = this.table.child(MULTIPLE).active = false;
  }

  multiply(times: number) {
    this.table.write(MULTIPLE, `x${times}`);
    this.plate.active = this.table.child(MULTIPLE).active = true;
  }

  private setBase(base: number) {
    const { data } = this.table;
    // During a hand the floating mark is kept, even if a fixed base arrives; between hands it
    // starts afresh.
    if (!this.table.hand.isOn) data.m_bFudongBase = false;
    if (base !== 0) data.m_wBasePoint = base;
    else {
      // A base of 0 means a floating one: the label goes blank and m_wBasePoint keeps its former
      // value.
      data.m_bFudongBase = true;
      toast('当前房间为浮动底');
    }
    this.table.write(BASE, base === 0 ? '' : `底分 ${base}`);
  }

  private flyToCaught(points: number) {
    const { trickPoints: node, trickHome: home } = this;
    const { x, y } = this.table.child(CAUGHT).toWorld();
    const target = this.table.node.fromWorld(x, y);
    // A flight still under way would go on moving the node, so it is stopped before place, scale
    // and opacity are reset.
    node.stopAllActions();
    node.getComponent(DigitLabel)!.text = `+${points}`;
    node.setPosition(home.x, home.y);
    node.active = true;
    node.scale = 0.2;
    node.opacity = 100;
    const grow = spawn(scaleTo(0.4, 1.2), fadeIn(0.4));
    const fly = spawn(moveTo(0.6, target.x, target.y), scaleTo(0.6, 0.6));
    // The whole run takes 1.2 seconds: 0.4 to grow, 0.6 to fly, and 0.2 at rest before the node is
    // hidden.
    node.runAction(sequence(grow, fly, delay(0.2), leave()));
  }

  private tell80() {
    const { popup: node, popupHome: home } = this;
    node.stopAllActions();
    // Starts 100 below its home and rises by the same 100, so a home at y = 300 gives a path from
    // 200 to 300.
    node.setPosition(home.x, home.y - POPUP_RISE);
    node.active = true;
    node.opacity = 255;
    node.runAction(sequence(moveBy(0.5, 0, POPUP_RISE), delay(2), fadeOut(2), leave()));
  }

  private get plate() {
    return this.table.child('Image_score_bg');
  }

  private get trickPoints() {
    return this.table.child('BMFontTurnScore');
  }

  private get popup() {
    return this.table.child('Image_po');
  }
}

/**
 * Builds a new closing step for each run. It may stand below the class because it is called only
 * when an animation starts, after the module has loaded.
 */
const leave = () =>
  call((node) => {
    node.active = false;
  });
