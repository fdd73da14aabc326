/*
 * Decides which claim buttons are shown, where they stand and what a tap sends to the scene.
 * UpdateAction turns the granted power into claims, shows a button for each offered claim and then
 * places the row. OnClickEvent later reads the same claims, so they must stay filled until the
 * player answers.
 */
import type { Component, Node } from '../engine';
import { ClaimPanel } from '../mahjong/widgets/claims/ClaimPanel';
import { g_GameData } from './common/GameClientData212';
import { PlayerAction } from './common/GameData212';
import { m_Logic } from './common/GameLogic212';
import { UIActionInfo } from './UIActionInfo212';

const { AT_NONE, AT_PENG, AT_HU } = PlayerAction;
/** Distance of a single offer to the left of the place for a win. */
const besideWin = 36;

/** The buttons for pungs, kongs and the win. This game has no chows. */
export class ActionNode212 extends ClaimPanel {
  static override id = 'ActionNode212';
  protected override readonly logic = m_Logic;
  protected override readonly bits = PlayerAction;

  m_pengInfo = new UIActionInfo();
  m_GangInfo = [new UIActionInfo(), new UIActionInfo(), new UIActionInfo()];
  /** Places of pung and kong beside a win. */
  m_actionPosition: { x: number }[] = [];

  /**
   * Keeps the first x of pung and kong. lineUp counts from these, otherwise its shifts would add
   * up with every update.
   */
  override onLoad() {
    this.m_actionPosition = [this.pung, this.kongs[0]].map(({ x }) => ({ x }));
  }

  UpdateAction() {
    this.node.active = true;
    // Old claims go first, or a claim no longer granted would still be offered.
    this.Clear();
    if (this.grants(AT_PENG)) this.offer(this.m_pengInfo, AT_PENG, Array(3).fill(g_GameData.m_bPlayingMah));
    this.offerKongs();
    this.show(this.pung, this.m_pengInfo);
    for (const [i, kong] of this.kongs.entries()) this.show(kong, this.m_GangInfo[i]);
    this.win.active = this.grants(AT_HU);
    const isAnything = this.node.children.some(({ active }) => active);
    this.child('ButtonCancel').active = isAnything;
    if (isAnything) this.lineUp();
  }

  override Clear() {
    super.Clear();
    for (const claim of [this.m_pengInfo, ...this.m_GangInfo]) claim.clear();
  }

  /**
   * slot matters for kongs alone. For the pung it is -1, because show looks its button up among
   * the kongs.
   */
  drawMah(claim: UIActionInfo, slot: number) {
    this.drawTiles(claim.IsPeng() ? this.pung : this.kongs[slot], claim);
  }

  OnClickEvent(_button: Component, command: string) {
    this.scene.sounds.playMusic('btn');
    const answers: Record<string, number> = { 胡: AT_HU, 过: AT_NONE, 碰: AT_PENG };
    if (command in answers) this.scene.ActionCommon(answers[command], g_GameData.m_bPlayingMah);
    // '杠2' gives index 2. A kong that is not offered sends nothing.
    const kong = command.startsWith('杠') ? this.m_GangInfo[Number(command.slice(1))] : undefined;
    if (kong?.isOffered) this.scene.ActionCommon(kong._action, kong._mahs[0]);
  }

  private get pung() {
    return this.child('ButtonPeng');
  }

  private get kongs() {
    return this.buttonsOf('ButtonGang');
  }

  private get win() {
    return this.child('ButtonHu');
  }

  private show(button: Node, claim: UIActionInfo) {
    button.active = claim.isOffered;
    if (claim.isOffered) this.drawMah(claim, this.kongs.indexOf(button));
  }

  /**
   * Moves the other buttons up to the pass button when there is no win. Several kongs stand above each other.
   */
  private lineUp() {
    const { pung, kongs, win } = this;
    const first = kongs[0];
    // Without a win its width is free, and the others move right by that much.
    const shift = win.active ? 0 : win.width;
    const [besidePung, besideKong] = this.m_actionPosition;
    pung.x = besidePung.x + shift;
    first.x = besideKong.x + shift;
    // A lone pung or kong stands by the win's place instead: with the win at 336, at 336 - 36 =
    // 300.
    if (!win.active && pung.active !== first.active) pung.x = first.x = win.x - besideWin;
    for (const kong of kongs) kong.x = first.x;
  }
}
