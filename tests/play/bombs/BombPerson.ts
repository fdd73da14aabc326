import { choosePlay } from '../../../server/games/bombs/brain';
import { markAtlas } from '../../../src/art/marks/atlas';
import type { BombScene } from '../../../src/cards/bombs/table/BombScene';
import { Button, type Node, Sprite, stage as tree } from '../../../src/engine';
import { isSeen, TablePerson } from '../support/TablePerson';
import type { TableView } from './sameTable';

const medals = ['rank_first', 'rank_second', 'rank_third', 'rank_four', 'rank_five'];

/**
 * A player with the real scene of a game of bombs, who plays by touches. Each game tells where its cards lie.
 */
export abstract class BombPerson<Scene extends BombScene> extends TablePerson<Scene> implements TableView {
  protected abstract readonly random: () => number;
  /** The nodes of the player's hand, one for each card of `hand`. */
  protected abstract get cardNodes(): readonly Node[];

  get chair() {
    return this.scene.data.GetMyChair();
  }

  get hand() {
    const { cardMgr } = this.scene;
    return cardMgr
      .getSelfHandCardData()
      .slice(0, cardMgr.getSelfCardNum())
      .map((card) => card & 0xff);
  }

  get counts() {
    return this.scene.chairs.map((chair) => {
      const { cardsLeft } = this.scene.seatOf(chair)!;
      if (!cardsLeft) return this.hand.length;
      return isSeen(cardsLeft.node) ? Number(cardsLeft.m_pCardNum.text) : 0;
    });
  }

  get places() {
    return this.scene.chairs.map((chair) => {
      const { m_pImgRank: medal } = this.scene.seatOf(chair)!.m_pHeadNode;
      const picture = medal.getComponent(Sprite)!.picture;
      return isSeen(medal) ? medals.findIndex((name) => markAtlas(name) === picture) + 1 : 0;
    });
  }

  get purses() {
    return this.scene.chairs.map((chair) => this.scene.playerAt(chair)?.lGold ?? 0);
  }

  get trick() {
    return this.scene.data.trick?.cards ?? [];
  }

  /** Whether the cards of the last hand still lie on the table. */
  get seesLastHand() {
    return this.scene.hand.isLeft;
  }

  get mayAct() {
    return this.buttons.length > 0;
  }

  getReady() {
    // The result appears some time after the last play.
    this.stage.run(2);
    const result = this.scene.node.find('EndLayer');
    const isOpen = result !== null && isSeen(result);
    this.tap(isOpen ? result.child('ImageBack/foot/buttons/ButtonReady') : this.scene.child('ButtonReady'));
    this.stage.run(0.5);
  }

  move() {
    const { buttons, scene } = this;
    const back = scene.child('ButtonCancelTuoGuan');
    if (isSeen(back)) {
      const isBack = this.random() < 0.1;
      if (isBack) this.tap(back);
      return isBack;
    }
    if (buttons.length === 0) return false;
    const out = buttons.find(({ name }) => name === 'out');
    if (out) this.play(out);
    else this.answer(buttons);
    return true;
  }

  /** Answers a question before the first lead. */
  protected answer(buttons: readonly Node[]) {
    this.tap(buttons[0]);
  }

  private get buttons() {
    return this.scene.btnNode.children.filter(isSeen);
  }

  private play(out: Node) {
    const { data, kind, btnNode } = this.scene;
    const chance = this.random();
    const { hand } = this;
    const fewest = Math.min(...this.counts.filter(Boolean));
    const choice = choosePlay(kind.rules, { hand, trick: data.trick, isPartnersTrick: false, fewest });
    if (chance < 0.5 || !choice) this.tap(btnNode.child('hint'));
    else this.choose(choice);
    if (isSeen(out) && out.getComponent(Button)!.interactable) this.tap(out);
  }

  /** Taps each card that has to be raised or lowered. */
  protected choose(cards: readonly number[]) {
    const wanted = [...cards];
    const { cardMgr } = this.scene;
    const isRaised = cardMgr.getSelfHandCardData().map((card) => card > 0xff);
    for (const [place, card] of this.hand.entries()) {
      const at = wanted.indexOf(card);
      if (at >= 0) wanted.splice(at, 1);
      if (at >= 0 !== isRaised[place]) this.tapCard(this.cardNodes[place]);
    }
  }

  /** Taps the left edge of the card: the next card covers the rest. */
  protected tapCard(card: Node) {
    const { x, y, height } = card.worldBox;
    tree.input.down(1, x + 10, y + height / 2);
    tree.input.up(1, x + 10, y + height / 2);
  }
}
