/*
 * Turns the granted actions into claims with tiles, shows a button for each offered claim, and
 * sends the player's choice to the scene. UpdateAction fills the claims before it lines up the
 * row, because the row shows only what has been offered. A click goes the other way, from the
 * button to the claim in the same slot. The discard, the tile being laid out and the tiles that
 * may be laid out come from the shared game data, which must be set before the update.
 */
import type { Component } from '../engine';
import { ClaimPanel } from '../mahjong/widgets/claims/ClaimPanel';
import { g_GameData } from './common/GameClientData';
import { INVALID_MAH, PlayerAction } from './common/GameData';
import { m_Logic } from './common/GameLogic';
import type { GameScene205 } from './GameScene205';
import { UIActionInfo } from './UIActionInfo';

const { AT_NONE, AT_QCHOW, AT_ZCHOW, AT_HCHOW, AT_PENG, AT_SHAO, AT_HU, AT_TAN1, AT_TAN2 } = PlayerAction;
/** Between neighbours in the row. */
const gap = 10;
/**
 * Each slot gets its own object. Filling an array with one instance would make all choices of a
 * kind show the same tiles.
 */
const claims = (count: number) => Array.from({ length: count }, () => new UIActionInfo());

/** The buttons for chows, pungs, kongs, laying out tiles and the win. */
export class ActionNode extends ClaimPanel {
  static override id = 'ActionNode';
  protected override readonly logic = m_Logic;
  protected override readonly bits = PlayerAction;

  m_chiInfo = claims(3);
  m_pengInfo = new UIActionInfo();
  m_GangInfo = claims(4);
  m_shaoInfo = claims(5);

  UpdateAction() {
    this.node.active = true;
    this.Clear();
    this.offerChows();
    this.offerPung();
    this.offerKongs();
    if (this.grants(AT_SHAO)) {
      const { m_bShaoList, m_nShaoList } = g_GameData;
      // The list may be shorter or longer than the five slots; the slice and the loop stop at
      // whichever ends first. Each entry is one tile, shown three times.
      this.m_shaoInfo.slice(0, m_nShaoList).forEach((claim, i) => {
        this.offer(claim, AT_SHAO, Array(3).fill(m_bShaoList[i]));
      });
    }
    this.showRow();
    // Reset only after the pung has been offered, which reads it. Otherwise the next pung of a
    // discard would show this old tile.
    g_GameData.m_bWaitTanMah = INVALID_MAH;
  }

  /**
   * Claims from the last update must go, since slots that are not filled again would still count
   * as offered.
   */
  override Clear() {
    super.Clear();
    for (const claim of [...this.m_chiInfo, this.m_pengInfo, ...this.m_GangInfo, ...this.m_shaoInfo])
      claim.clear();
  }

  /**
   * The slot is the same index among the claims and among the buttons of that name. A claim that
   * is no chow, pung or kong is drawn on a 勺 button.
   */
  drawMah(claim: UIActionInfo, slot: number) {
    const name = claim.IsChi()
      ? 'ButtonChi'
      : claim.IsPeng()
        ? 'ButtonPeng'
        : claim.IsGang()
          ? 'ButtonGang'
          : 'ButtonShao';
    const button = this.buttonsOf(name)[slot];
    if (button) this.drawTiles(button, claim, claim.GetBeActionedIndex());
  }

  OnClickEvent(button: Component, command: string) {
    this.scene.sounds.playMusic('btn');
    const discard = g_GameData.m_bPlayingMah;
    // A node that is not among the buttons gives -1, which is raised to 0 and so means the first
    // choice.
    const slot = (name: string) => Math.max(0, this.buttonsOf(name).indexOf(button.node));
    if (command === '胡') this.answer(AT_HU, discard);
    else if (command === '过') this.answer(AT_NONE, discard);
    else if (command === '碰') this.answer(AT_PENG, discard);
    else if (command === '吃') this.answer(this.m_chiInfo[slot('ButtonChi')]._action, discard);
    else if (command.startsWith('杠')) this.answerClaim(this.m_GangInfo[Number(command.slice(1))]);
    else if (command === '勺') this.answerClaim(this.m_shaoInfo[slot('ButtonShao')]);
    else if (command === '摊') this.layOut();
  }

  /** The claimed tile is the lowest, the middle or the highest of the three. */
  private offerChows() {
    const { m_bPlayingMah: tile } = g_GameData;
    // Filtering packs the granted chows into the first slots. If only the highest is granted, it
    // takes slot 0, though its place in the list is 2.
    const granted = [AT_QCHOW, AT_ZCHOW, AT_HCHOW].filter((chow) => this.grants(chow));
    granted.forEach((chow, i) => {
      // The place in the full list is the distance from the lowest tile: a claimed 5 as the
      // highest gives 5 - 2 = 3, so 3, 4, 5.
      const lowest = tile - [AT_QCHOW, AT_ZCHOW, AT_HCHOW].indexOf(chow);
      this.offer(this.m_chiInfo[i], chow, [lowest, lowest + 1, lowest + 2]);
    });
  }

  /** Offers a pung, of a discard or of a tile that another player lays out. */
  private offerPung() {
    if (!this.grants(AT_PENG)) return;
    const { m_bWaitTanMah, m_bPlayingMah } = g_GameData;
    const tile = m_bWaitTanMah === INVALID_MAH ? m_bPlayingMah : m_bWaitTanMah;
    this.offer(this.m_pengInfo, AT_PENG, [tile, tile, tile]);
  }

  /** Lines the buttons up to the left of the pass button. Choices of one kind stand above each other. */
  private showRow() {
    const pass = this.child('ButtonCancel');
    let right = pass;
    for (const buttons of this.offeredButtons()) {
      const [first] = buttons;
      if (!first) continue;
      first.y = pass.y;
      // Positions are centres, so half of both widths and the gap lie between them. Beside the
      // pass button at 468 with width 112, a button of width 200 stands at 468 - 156 - 10 = 302.
      first.x = right.x - (first.width + right.width) / 2 - gap;
      for (const button of buttons) {
        // Further choices take over only the x of the first and keep their own height, which sets
        // them above each other.
        button.x = first.x;
        button.active = true;
      }
      right = first;
    }
    // If no button was placed, there is nothing to pass on, and the pass button is hidden as well.
    pass.active = right !== pass;
  }

  /** By kind, from the right. */
  private offeredButtons() {
    // Drawing the tiles is a side effect of the filter, so a button has its tiles before it is
    // made visible.
    const shown = (name: string, claims: UIActionInfo[]) =>
      this.buttonsOf(name).filter((_, i) => {
        const claim = claims[i];
        if (claim?.isOffered) this.drawMah(claim, i);
        return claim?.isOffered;
      });
    return [
      this.grants(AT_HU) ? [this.child('ButtonHu')] : [],
      this.grants(AT_TAN1 | AT_TAN2) ? [this.child('ButtonTan')] : [],
      shown('ButtonShao', this.m_shaoInfo),
      shown('ButtonGang', this.m_GangInfo),
      shown('ButtonPeng', [this.m_pengInfo]),
      shown('ButtonChi', this.m_chiInfo),
    ];
  }

  private answer(action: number, tile: number) {
    this.scene.ActionCommon(action, tile);
  }

  private answerClaim(claim?: UIActionInfo) {
    // An empty slot or a missing one sends nothing. The first tile stands for the whole claim.
    if (claim?.isOffered) this.answer(claim._action, claim._mahs[0]);
  }

  /** Lays out a single tile at once. With several the player chooses in the hand. */
  private layOut() {
    const scene = this.scene as GameScene205;
    const { m_bTingList: tiles, m_nTingList: count } = g_GameData;
    const isSet = this.grants(AT_TAN1);
    // AT_TAN1 answers with the list and its count, AT_TAN2 with one tile. With at most one tile
    // there is nothing to choose, so the answer goes out directly.
    if (count <= 1) {
      if (isSet) scene.ActionTanMah(tiles, count);
      else this.answer(AT_TAN2, tiles[0]);
      return;
    }
    // Checked before the buttons are hidden, so that a refused press leaves them in place.
    if (!scene.mayPlayNow) return;
    this.node.active = false;
    // The waiting action is narrowed to the one being carried out, so the choice in the hand is
    // made for that one.
    g_GameData.m_dwWaitAction = isSet ? AT_TAN1 : AT_TAN2;
    const { ownTiles: hand } = scene;
    if (isSet) scene.m_pImgTanBack.node.active = true;
    else if (hand.m_pImgTanHint) hand.m_pImgTanHint.active = true;
    hand.m_bMulSelect = true;
    // Only the listed tiles can be chosen. For AT_TAN1 all of them start raised; for AT_TAN2 the
    // count 0 raises none, and the player picks one.
    hand.HandMahEnable(true, tiles, count);
    // What the player had raised while thinking is not chosen yet.
    hand.HandMahUpArry(tiles, isSet ? count : 0);
  }
}
