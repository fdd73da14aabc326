import { expect } from 'vitest';
import { chooseBurial } from '../../../server/games/trump/burial';
import { Button, Label, type Node, stage as tree } from '../../../src/engine';
import { GAME_STATUS_WAICALLZHU } from '../../../src/Game119/common/GameDef119';
import { GameScene119 } from '../../../src/Game119/GameScene119';
import { scene } from '../../../src/Game119/GameScene119.prefab';
import { Popup } from '../../../src/Public/Popup';
import { canBePressed, type Door, isSeen, pictureOf, TablePerson } from '../support/TablePerson';
import type { TableView } from './sameTable';

const seals = ['庄', '友', '瓦'];

/** A player with the real scene of the trump game, who plays by touches. */
export class TrumpPerson extends TablePerson<GameScene119> implements TableView {
  constructor(
    /**
     * Random numbers, by which the player follows hints, and sometimes leads a whole suit or lets the server
     * play.
     */
    private readonly random: () => number,
    door: Door,
  ) {
    super(GameScene119, scene, door);
  }

  get chair() {
    return this.scene.data.GetMyChair();
  }

  /** The gold of each player by chair, as the table knows it. */
  get purses() {
    return this.scene.chairs.map((chair) => this.scene.playerAt(chair)!.lGold);
  }

  get status() {
    return this.scene.get_game_status();
  }

  /** The hand; empty while not all cards have been dealt on the screen. */
  get hand() {
    const { m_pCardLayer: layer } = this.scene;
    const isWhole = layer.selfHandCardArr.filter(isSeen).length === layer.getAllCards().length;
    return isWhole || this.status < GAME_STATUS_WAICALLZHU ? layer.getAllCards() : [];
  }

  get called(): [card: number, times: number] {
    const call = this.scene.child('Image_score_bg/Image_call_card');
    const card = isSeen(call) ? pictureOf(call).replace('card ', '') : '0';
    const times = this.read('imageDiBg/BitmapFontLabel_now_muplt').slice(1);
    return [Number.parseInt(card, 16), Number(times)];
  }

  /** The players' roles as shown. The partner's mark flies to its place first, and counts from the start. */
  get marks() {
    const partner = isSeen(this.scene.child('Image_meng_ani'))
      ? this.scene.data._int_banker_parnter_chair
      : -1;
    return this.scene.chairs.map((chair) => {
      if (chair === partner) return '友';
      const { m_pBankFalg: seal } = this.scene.seatOf(chair).m_pHeadNode;
      const picture = isSeen(seal) ? pictureOf(seal) : '';
      return seals.find((character) => picture.includes(character)) ?? '';
    });
  }

  get caught() {
    return Number(this.read('Image_score_bg/BitmapFontLabel_zhua_fen'));
  }

  get plays() {
    const { m_pOutCardNode, chairs } = this.scene;
    return chairs.map((chair) => m_pOutCardNode[this.scene.viewOf(chair)].get_out_cards());
  }

  get mayAct() {
    const { m_pActionPanel, m_pAskPanel } = this.scene;
    return isSeen(m_pActionPanel) || isSeen(m_pAskPanel.child('Button_KouDi'));
  }

  getReady() {
    this.stage.run(0.5);
    this.tap(this.scene.child('ButtonReady'));
  }

  move() {
    const { scene, random } = this;
    const { m_pImageChoseZhuBg: choice, m_pAskPanel: ask, m_pActionPanel: turn } = scene;
    const cover = scene.child('Image_TrustBg');
    if (isSeen(cover)) return random() < 0.1 && this.press(cover.child('cancel'));
    const isAsked = scene.m_pDialogLayer.part(Popup).isOpen;
    if (isAsked) return this.pressAndLook(scene.child('DialogLayer/panel/first'));
    // A question that is taken back closes first.
    if (isSeen(scene.m_pDialogLayer.node)) return false;
    if (isSeen(choice)) return this.chooseTrump(choice);
    if (isSeen(ask.child('Button_KouDi'))) return this.bury(ask.child('Button_KouDi'));
    if (isSeen(ask)) return this.pressAndLook(ask.child(random() < 0.1 ? 'Button_Bao' : 'Button_NoBao'));
    if (!isSeen(turn)) return false;
    if (random() < 0.01) scene.ActionTuoGuan();
    else this.play(turn.child('Button_play'), turn.child('Button_hint'));
    return true;
  }

  /** Sometimes presses one of the offered suits; else waits. */
  private chooseTrump(choice: Node) {
    const buttons = choice.children.filter((node) => node.getComponent(Button) && canBePressed(node));
    const button = buttons[Math.floor(buttons.length * this.random())];
    return button !== undefined && this.random() < 0.2 && this.press(button);
  }

  private bury(button: Node) {
    const { logic, m_pCardLayer } = this.scene;
    expect(canBePressed(button)).toBe(false);
    this.choose(chooseBurial(logic, m_pCardLayer.getAllCards()));
    return this.press(button);
  }

  /** Plays by the hints, and checks that each of them can be played. */
  private play(out: Node, hint: Node) {
    const { logic, data, m_pCardLayer } = this.scene;
    const isLead = data._int_max_cards_count === 0;
    const hand = m_pCardLayer.getAllCards();
    if (isLead && this.random() < 0.15) {
      this.choose(hand.filter((card) => logic.is_same_color_card(card, hand[0])));
    } else {
      for (const _ of data.ret_outcomb_list) {
        this.tap(hint);
        expect([canBePressed(out), m_pCardLayer.getSelectCard()]).toEqual([true, expect.anything()]);
      }
    }
    this.tap(out);
  }

  /** Presses a button, and waits for the question that opens or closes. */
  private pressAndLook(button: Node) {
    this.tap(button);
    this.stage.run(0.5);
    return true;
  }

  private press(button: Node) {
    this.tap(button);
    return true;
  }

  private choose(cards: readonly number[]) {
    const { m_pCardLayer: layer } = this.scene;
    const rest = [...cards];
    for (const [place, card] of layer.getAllCards().entries()) {
      const at = rest.indexOf(card);
      if (at >= 0) rest.splice(at, 1);
      const isRaised = layer.handCardsData[place] > 0xff;
      if (isRaised !== at >= 0) this.tapCard(layer.selfHandCardArr[place]);
    }
    expect(layer.getSelectCard().sort()).toEqual([...cards].sort());
  }

  /** Taps the upper left corner of the card: other cards cover the rest. */
  private tapCard(card: Node) {
    const { x, y, height } = card.worldBox;
    tree.input.rest();
    tree.input.down(1, x + 12, y + height - 12);
    tree.input.up(1, x + 12, y + height - 12);
  }

  private read(path: string) {
    return this.scene.part(Label, path).text;
  }
}
