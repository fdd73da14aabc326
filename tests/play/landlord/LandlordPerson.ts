/*
 * Plays a landlord game through its real scene: what the person knows is read from the scene, and
 * what the person does is done mostly by taps. The getters serve both the comparison with the
 * server and the choice of a play. A move goes from the visible buttons either to a random one or,
 * when cards can be played, through a hint or an own choice of cards to the button that plays
 * them.
 */
import { choosePlay } from '../../../server/games/landlord/brain';
import type { LandlordScene } from '../../../src/cards/landlord/table/LandlordScene';
import { type ComponentClass, type Node, type NodeData, stage as tree } from '../../../src/engine';
import { canBePressed, type Door, isSeen, pictureOf, TablePerson } from '../support/TablePerson';
import type { TableView } from './sameTable';

export interface Screen {
  scene: NodeData;
  type: ComponentClass<LandlordScene>;
}

/** A player with the real scene of a landlord game, who plays by touches. */
export class LandlordPerson extends TablePerson<LandlordScene> implements TableView {
  constructor(
    { type, scene }: Screen,
    /**
     * Random numbers, by which the player follows hints or finds own plays, and sometimes lets the server
     * play.
     */
    private readonly random: () => number,
    door: Door,
  ) {
    super(type, scene, door);
  }

  get chair() {
    return this.scene.data.GetMyChair();
  }

  /**
   * Reading the hand may move time on: the stage steps up to 60 frames, one second, until as many
   * cards are seen as the data holds. If they still differ, the hand counts as empty.
   */
  get hand() {
    const { cardMgr } = this.scene;
    const count = cardMgr.gethanddata().length;
    const isWhole = () => cardMgr.selfHandCardArr.filter(isSeen).length === count;
    for (let frame = 0; frame < 60 && !isWhole(); frame++) this.stage.step(1 / 60);
    return isWhole() ? cardMgr.gethanddata() : [];
  }

  /**
   * A seat without a count of cards left falls back on the length of the own hand.
   */
  get counts() {
    return this.scene.chairs.map((chair) => {
      const cardsLeft = this.scene.seatOf(chair)?.cardsLeft;
      return cardsLeft ? Number(cardsLeft.m_pCardNum.text) : this.hand.length;
    });
  }

  /**
   * Gives -1 while no seat shows the flag.
   */
  get landlord() {
    return this.scene.chairs.findIndex((chair) => {
      const head = this.scene.seatOf(chair)?.m_pHeadNode;
      return head !== undefined && isSeen(head.m_pLandFlag);
    });
  }

  get bottom() {
    const { dipaiCardArr } = this.scene.cardMgr;
    // The name of the picture holds the card in hexadecimal: "card 1a" gives 26.
    return dipaiCardArr.map((card) => Number.parseInt(pictureOf(card).replace('card ', ''), 16));
  }

  /**
   * The data counts only while cards are seen on the table; otherwise the trick is empty.
   */
  get trick() {
    return this.scene.cardMgr.outCardNode.some(isSeen) ? this.scene.data.m_bOutCard : [];
  }

  get mayAct() {
    return this.buttons.length > 0;
  }

  getReady() {
    const { m_pSettlementLayer: result } = this.scene;
    // The result appears some time after the last play, and takes a moment to close.
    this.stage.run(1.5);
    this.tap(isSeen(result.node) ? result.readyBtn : this.scene.child('ReadyBtn'));
    this.stage.run(0.5);
  }

  /**
   * Tells whether the player did something. While the button to come back is seen, the server
   * plays for this player, who takes over again in about one of ten calls and otherwise does
   * nothing.
   */
  move() {
    const { buttons, scene } = this;
    const back = scene.child('CancelTuo');
    if (isSeen(back)) {
      const isBack = this.random() < 0.1;
      if (isBack) this.tap(back);
      return isBack;
    }
    if (buttons.length === 0) return false;
    // Without the button named out, any visible button will do. With it, about one turn in a
    // hundred is handed to the server.
    const [out] = buttons.filter(({ name }) => name === 'out');
    if (!out) this.tap(buttons[Math.floor(this.random() * buttons.length)]);
    else if (this.random() < 0.01) scene.ActionTuoGuan();
    else this.play(out);
    return true;
  }

  private get buttons() {
    return this.scene.btnNode.children.filter(isSeen);
  }

  private play(out: Node) {
    const { scene } = this;
    const hint = scene.btnNode.child('hint');
    const takesHint = canBePressed(hint) && this.random() < 0.5;
    if (takesHint) this.tap(hint);
    else this.choose(this.bestPlay());
    // Looked at after the cards are selected, since the selection decides whether the button can
    // be pressed. If an own choice cannot be played, the player passes; an empty choice ends here
    // too.
    if (canBePressed(out)) this.tap(out);
    else if (!takesHint) this.tap(scene.btnNode.child('pass'));
  }

  private bestPlay() {
    const { data, kind, gameData } = this.scene;
    const isAlone = this.landlord === this.chair;
    // On a new trick there is nothing to beat, so old cards must not be handed on.
    const trick = data.m_bIsNewTrunOutCard ? null : gameData.preCombo;
    return (
      choosePlay(kind.rules, {
        hand: this.hand,
        trick,
        isPartnersTrick: false,
        opponentCards: Math.min(...this.counts.filter((_, chair) => isAlone || chair === this.landlord)),
      }) ?? []
    );
  }

  /**
   * Selects the cards. The table may complete a selection by itself, but only once, so a second round is
   * enough.
   */
  private choose(cards: readonly number[]) {
    const { cardMgr } = this.scene;
    for (let round = 0; round < 2; round++) {
      for (const card of cardMgr.gethanddata()) {
        // A tap turns a selection on or off, so only cards in the wrong state are tapped. The
        // selection is read anew for each card, as the last tap may have changed others.
        if (cardMgr.getSelectCard().includes(card) !== cards.includes(card)) this.tapCard(card);
      }
    }
  }

  /** Taps the left edge of the card: the next card covers the rest. */
  private tapCard(card: number) {
    const { cardMgr } = this.scene;
    // The card's place in the data is used for the nodes, so both lists must have the same order.
    const { x, y, height } = cardMgr.selfHandCardArr[cardMgr.gethanddata().indexOf(card)].worldBox;
    tree.input.down(1, x + 10, y + height / 2);
    tree.input.up(1, x + 10, y + height / 2);
  }
}
