import { call, moveBy, sequence } from '../../engine';
import type { Concern } from '../../table/Concern';
import type { GameScene314 } from '../GameScene314';

/** Texts that can wait. Further ones are dropped. */
const MOST_WAITING = 21;
/** Seconds in which a text crosses the board. */
const CROSSING = 7;

/** The board under the eaves, over which the news run. */
export class Signboard implements Concern {
  private readonly waiting: string[] = [];
  private isRunning = false;
  private start = 0;

  constructor(private readonly scene: GameScene314) {}

  load() {
    this.start = this.scene.m_pTextGroup1.node.x;
  }

  enter() {
    this.scene.schedule(this.next, 1);
  }

  add(text: string) {
    if (this.waiting.length < MOST_WAITING) this.waiting.push(text);
  }

  private readonly next = () => {
    if (this.isRunning) return;
    const text = this.waiting.shift();
    if (text === undefined) return;
    this.isRunning = true;
    const { m_pTextGroup1: label } = this.scene;
    const { node } = label;
    label.text = text;
    node.active = true;
    node.x = this.start;
    const board = node.parent!.width;
    const leave = call(() => {
      node.active = false;
      this.isRunning = false;
    });
    const seconds = CROSSING * (1 + node.width / board);
    node.runAction(sequence(moveBy(seconds, -board - node.width, 0), leave));
  };
}
