import type { Node } from '../../../src/engine';
import { GameScene108 } from '../../../src/Game108/GameScene108';
import { scene } from '../../../src/Game108/GameScene108.prefab';
import { BombPerson } from '../bombs/BombPerson';
import type { Door } from '../support/TablePerson';

export class Person108 extends BombPerson<GameScene108> {
  constructor(
    protected readonly random: () => number,
    door: Door,
  ) {
    super(GameScene108, scene, door);
  }

  /** A player without cards sees the partner's hand, which does not count. */
  override get hand() {
    return this.scene.cardMgr.m_pOtherHandsFlag.active ? [] : super.hand;
  }

  protected get cardNodes(): readonly Node[] {
    return this.scene.cardMgr.selfHandCardArr;
  }

  protected override answer(buttons: readonly Node[]) {
    const name = this.random() < 0.05 ? 'wrap' : 'nowrap';
    this.tap(buttons.find((button) => button.name === name)!);
    if (name !== 'wrap') return;
    // The question takes a moment to open and to close.
    this.stage.run(0.5);
    this.tap(this.scene.m_pDialogLayer.captions[0].node.parent!);
    this.stage.run(0.5);
  }
}
