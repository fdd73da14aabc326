import {
  type Action,
  call,
  DigitLabel,
  delay,
  easeOut,
  fadeOut,
  moveTo,
  type Node,
  type Point,
  sequence,
} from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import { SUB_S_AWARD, SUB_S_BAWANG_AWARD, struct_award } from '../common/GameMessage108';
import type { GameScene108 } from '../GameScene108';

const rise = 100;

/** Shows awards for strong plays, and the result of a hand, as figures that rise at the seats. */
export class Awards implements Concern {
  /** The first position of each figure, so that interrupted animations don't displace it. */
  private readonly homes = new Map<Node, Point>();

  constructor(private readonly table: GameScene108) {}

  readonly plays = {
    [SUB_S_AWARD]: reader(struct_award, (award) => {
      const { _int_chair_id: chair, _int_award_count: count, _int_gold: gold } = award;
      const winners = this.table.chairs.filter((one) => gold[one] > 0);
      if (!award._bool_only_show_count) this.showGold(gold);
      for (const one of award._bool_only_show_count ? [chair] : winners) {
        this.table.m_pInfoNode.showAwards(this.table.viewOf(one), count);
      }
    }),
    [SUB_S_BAWANG_AWARD]: () => this.riseUp(this.table.m_pImgeBaWang),
  };

  load() {
    const { m_pBMFontWin, m_pBMFontLose, m_pImgeBaWang } = this.table;
    for (const node of [...m_pBMFontWin, ...m_pBMFontLose, m_pImgeBaWang]) {
      this.homes.set(node, { x: node.x, y: node.y });
    }
    this.clear();
  }

  clear() {
    for (const node of this.homes.keys()) {
      node.stopAllActions();
      node.opacity = 0;
    }
    this.table.m_pInfoNode.Clear();
  }

  /** Shows gains and losses, which are listed by chair. */
  showGold(gold: readonly number[]) {
    for (const chair of this.table.chairs) {
      const view = this.table.viewOf(chair);
      if (view < 0) continue;
      const amount = gold[chair];
      const isWon = amount > 0;
      const [shown, other] = isWon
        ? [this.table.m_pBMFontWin[view], this.table.m_pBMFontLose[view]]
        : [this.table.m_pBMFontLose[view], this.table.m_pBMFontWin[view]];
      other.stopAllActions();
      other.opacity = 0;
      shown.getComponent(DigitLabel)!.text = isWon ? `+${amount}` : amount;
      this.riseUp(shown);
    }
  }

  private riseUp(node: Node) {
    const { x, y } = this.homes.get(node)!;
    const come: Action = call(() => {
      node.opacity = 255;
    });
    node.stopAllActions();
    node.setPosition(x, y - rise);
    node.runAction(sequence(come, moveTo(0.5, x, y).eased(easeOut), delay(2), fadeOut(2)));
  }
}
