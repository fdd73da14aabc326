/*
 * Shows hits and catches and sends the user's hits to the server. A tap, or a beat of the auto
 * mode, goes through OnClickAniEvent, which swings the mallet at once without waiting for an
 * answer. The server's hit message then adds the arrow, and a swing only for other players. A
 * catch comes as a message of its own: it hands the animal to Board, lets coins fly and shows the
 * gold won.
 */
import { MSG_CLICK_ANI_EVENT } from '../../base/class_global_data';
import { fill } from '../../base/record';
import { delay, fadeIn, fadeOut, fadeTo, instantiate, sequence } from '../../engine';
import { tell } from '../../Public/speech';
import { type Concern, reader } from '../../table/Concern';
import { ChuiZiUI } from '../ChuiZiUI';
import { g_GameData, ViewDirection } from '../common/GameClientData315';
import * as ids from '../common/GameMessage315';
import type { GameScene315 } from '../GameScene315';
import { CoinUI } from '../widgets';
import { isPlace } from './Board';

/** Coins that fly when an animal is caught, from the rat to the pig. */
const coins = [4, 4, 4, 4, 6, 6, 6, 6, 8, 8, 10, 10];
const OWN = ViewDirection.enDirectionSouth;
const COIN_Z = 10;
/** Seconds between two sounds of the user's hits. */
const BETWEEN = 0.1;

/** Hits of the user and of other players, and the animals that are caught. */
export class Hits implements Concern {
  constructor(private readonly table: GameScene315) {}

  readonly hears = { [MSG_CLICK_ANI_EVENT]: this.OnClickAniEvent };
  readonly plays = {
    [ids.SUB_C_GAME_HIT_MARK]: reader(ids.struct_game_hit_mark, (hit) => this.OnGameHitMark(hit)),
    [ids.SUB_S_GAME_HIT_ANI]: reader(ids.struct_game_hit_ani, (kill) => this.OnGameHitAni(kill)),
  };

  OnClickAniEvent(animal: number, hole: number) {
    const { table } = this;
    // The player has hit an animal by hand.
    if (!g_GameData.m_bAutoPlay && table.m_pZdzNode.active) table.auto.closeAim();
    // An animal that is already caught takes no more hits until Board clears its flag, so no gold
    // is staked on it.
    if (g_GameData.m_bStopAni[hole][animal] || !table.mayPlayNow) return;
    const mallet = g_GameData.m_nMalletType;
    // Mallets count from 1 and their prices from 0: mallet 3 costs int_Mallet_value[2].
    if (table.get_self_user_data()!.lGold < g_GameData.m_nStructConfig.int_Mallet_value[mallet - 1]) {
      // Stops the auto mode first; otherwise its next beat would bring up the same message again.
      table.auto.closeAim();
      tell('金币不足，请前往商城充值', () => table.LeaveGame());
      return;
    }
    this.PlayHitAction(OWN, animal, hole, mallet);
    this.sendHitAction(animal, hole);
  }

  sendHitAction(int_mark_id: number, int_index: number) {
    const { m_nMalletType: int_MalletType } = g_GameData;
    const hit = fill(ids.struct_game_hit_mark, { int_mark_id, int_index, int_MalletType });
    this.table.ask315(ids.SUB_C_GAME_HIT_MARK, hit);
  }

  PlayHitAction(view: number, animal: number, hole: number, mallet: number) {
    // Limits the sound, not the hits: after one sound the flag stays down for 0.1 seconds. Of hits
    // at 0, 0.05 and 0.12 seconds, the first and the last are heard, while all three swing the
    // mallet.
    if (view === OWN && g_GameData.m_bPlayEffect) {
      this.table.sounds.playMusic(`fire${mallet}`);
      g_GameData.m_bPlayEffect = false;
      this.table.scheduleOnce(this.mayBeHeard, BETWEEN);
    }
    this.PlayChuiZiAni(view, mallet, hole);
    this.table.board.wince(animal, hole);
  }

  private readonly mayBeHeard = () => {
    g_GameData.m_bPlayEffect = true;
  };

  PlayChuiZiAni(view: number, mallet: number, hole: number) {
    // Each hole has a mallet for each view, so players who hit the same hole do not disturb each
    // other's swing.
    const swung = this.mallet(hole, view).getComponent(ChuiZiUI)!;
    swung.ChangeChuiZiStyle(mallet);
    swung.PlayAnimate({ x: 0, y: 0 }, 'chuizi_all', 1, null, null);
  }

  /** Shows another player's hit. The user's own was shown when they tapped. */
  private OnGameHitMark(hit: ids.struct_game_hit_mark) {
    const { int_chair_id: chair, int_mark_id: animal, int_index: hole, int_MalletType: mallet } = hit;
    const view = this.viewOf(chair);
    if (view < 0 || !isPlace(animal, hole)) return;
    // Only the arrow of the latest hit stays visible in a hole.
    this.hideArrows(hole);
    const arrow = this.arrow(hole, view);
    arrow.active = true;
    // A second hit may come while the arrow still blinks, so the old fades are stopped and the
    // opacity is set anew.
    arrow.stopAllActions();
    arrow.opacity = 150;
    arrow.runAction(sequence(fadeOut(0.2), fadeIn(0.4), fadeOut(0.2)));
    if (view !== OWN) this.PlayHitAction(view, animal, hole, mallet);
  }

  private OnGameHitAni(kill: ids.struct_game_hit_ani) {
    const { int_chair_id: chair, int_index: hole, int_mark_id: animal, int_gold, int_mallet_type } = kill;
    const view = this.viewOf(chair);
    if (view < 0 || !isPlace(animal, hole)) return;
    // The user's own hit was heard when they tapped. PlayHitAction is not used here, as it has
    // sound for the user's view only.
    if (view !== OWN) this.table.sounds.playMusic(`fire${int_mallet_type}`);
    this.table.board.PlayDieAction(animal, hole);
    this.hideArrows(hole);
    this.table.sounds.playMusic('coin');
    this.PlayCoinAni(chair, hole, animal);
    const score = this.table.m_pBfontScore[view];
    score.text = `+${int_gold}`;
    score.node.active = true;
    score.node.stopAllActions();
    score.node.opacity = 0;
    // The coins need 0.18 + 0.6 = 0.78 seconds once their own wait is over, and the score begins
    // to show after 1.5. It is gone after 1.5 + 1 + 1 + 1 = 4.5 seconds.
    score.node.runAction(sequence(delay(1.5), fadeIn(1), delay(1), fadeTo(1, 0)));
  }

  PlayCoinAni(chair: number, hole: number, animal: number) {
    const { table } = this;
    const from = table.m_pHolpNode[hole];
    const head = table.m_pHeadNode[this.viewOf(chair)].node;
    // A slot number decides both where a coin starts around the hole and how long it waits: slot 5
    // leaves after 0.05 seconds. Animal 0 gives 4 coins, animal 11 gives 10.
    for (const slot of g_GameData.GetArrNumber(coins[animal])) {
      const coin = instantiate(table.m_pCoinPrefab);
      const { x, y } = table.m_pCoinPos[slot];
      // The coin hangs on the table's node, not on the hole, which is why the hole's position is
      // added to its start. It removes itself when it arrives.
      table.node.addChild(coin, COIN_Z);
      const start = { x: from.x + x, y: from.y + y };
      coin.getComponent(CoinUI)!.PlayAnimate(start, head, 'coin', null, null, 0.01 * slot);
    }
  }

  /** Takes away all that is still in the air. */
  empty() {
    const { m_pBfontScore, m_pHeadNode, m_pHolpNode, node } = this.table;
    for (const score of m_pBfontScore) score.node.active = false;
    // Loops over a copy, because destroying a coin may change the list of children.
    for (const child of [...node.children]) if (child.getComponent(CoinUI)) child.destroy();
    for (const hole of m_pHolpNode.keys()) {
      this.hideArrows(hole);
      for (const view of m_pHeadNode.keys()) this.mallet(hole, view).active = false;
    }
  }

  hideArrows(hole: number) {
    for (const view of this.table.m_pHeadNode.keys()) this.arrow(hole, view).active = false;
  }

  private arrow(hole: number, view: number) {
    // Found by name: hole 2 and view 1 give arrow2_1.
    return this.table.m_pHolpNode[hole].child(`arrow${hole}_${view}`);
  }

  private mallet(hole: number, view: number) {
    return this.table.m_pHolpNode[hole].child(`chuizi${hole}_${view}/chuizi_all`);
  }

  /** The view of a chair; -1 for a chair that does not exist. */
  private viewOf(chair: number) {
    return chair >= 0 && chair < ids.GAME_PLAYER ? this.table.viewOf(chair) : -1;
  }
}
