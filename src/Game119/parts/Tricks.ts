import { set } from '../../base/record';
import { enable } from '../../cards/widgets/buttons/turnButtons';
import { call, delay, fadeIn, Sprite, scaleTo, sequence, spawn } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import { atlas119 } from '../art/atlas119';
import {
  BiTypeEnum,
  CardType_GEN_PAI,
  CardType_LIAN_DUI,
  CardType_SHUAI_PAI,
  type RetOutComb,
  VIEW_INDEX_SELF,
} from '../common/GameDef119';
import * as ids from '../common/GameMessage119';
import { leadOf, playOf } from '../common/plays119';
import type { GameScene119 } from '../GameScene119';

const { BiType_None, BiType_Two } = BiTypeEnum;
const names: Record<number, string | undefined> = {
  [CardType_SHUAI_PAI]: 'shuaipai',
  [CardType_LIAN_DUI]: 'tuolaji',
};
/** Seconds for which the last trick is shown again. */
const LOOK_SECONDS = 3;

/** The cards that all players play, the best play, and the last trick. */
export class Tricks implements Concern {
  constructor(private readonly table: GameScene119) {}

  readonly plays = {
    [ids.SUB_S_OUT_CARDS]: reader(ids.struct_out_cards, (play) => this.show(play)),
    [ids.SUB_S_MAX_CARDS]: reader(ids.struct_max_cards, (best) => this.remember(best)),
    [ids.SUB_S_GAME_SOUND_BI]: reader(ids.struct_sound_bi, (judgement) => {
      const { data } = this.table;
      data._bool_first_play = judgement._bFirst_play !== 0;
      data._int_bi_type = judgement._int_bi_type;
      data._bool_same_color = judgement._bool_same_color !== 0;
    }),
    [ids.SUB_S_GAME_CLEAR_COUT_CARDS]: reader(ids.struct_clear_outcards, ({ _byte_out_chiar }) => {
      const stays = this.table.viewOf(_byte_out_chiar);
      for (const [view, row] of this.table.m_pOutCardNode.entries()) if (view !== stays) row.Clear();
    }),
    [ids.SUB_S_LAST_OUT_CARDS]: reader(ids.struct_last_out_cards, (before) => this.keep(before)),
    [ids.SUB_S_GAMEEND]: () => this.enableLook(false),
  };
  readonly obeys = { 上一轮: () => this.look() };

  load() {
    this.clear();
  }

  clear() {
    const { m_pOutCardNode, m_pOutCardLastNode, m_pImageAni } = this.table;
    for (const row of [...m_pOutCardNode, ...m_pOutCardLastNode]) row.Clear();
    for (const [view] of m_pOutCardLastNode.entries()) this.close(view);
    for (const picture of m_pImageAni) picture.node.active = false;
    this.enableLook(false);
  }

  forgetTurn() {
    for (const row of this.table.m_pOutCardNode) row.Clear();
  }

  /** Shows a play before its seat. Only the best one has the seal. */
  lay(view: number, play: RetOutComb, isBest: boolean) {
    const { m_pOutCardNode: rows } = this.table;
    rows[view].node.active = true;
    rows[view].set_out_cards_ex(play, isBest);
    for (const [other, row] of rows.entries()) if (isBest && other !== view) row.show_max_flag(false);
  }

  private show(play: ids.struct_out_cards) {
    const { data, logic, m_pOutCardNode } = this.table;
    const view = this.table.viewOf(play._int_chair_id);
    if (view < 0) return;
    if (view === VIEW_INDEX_SELF) this.table.ownTurn.close();
    const cards = play._byte_out_cards.slice(0, Math.max(0, play._int_out_cards_count));
    const shown = m_pOutCardNode[view].get_out_cards();
    for (const list of [cards, shown]) logic.sort_cards_by_colorsize_down(list, list.length);
    if (cards.length === 0) return m_pOutCardNode[view].Clear();
    // The user's own play is shown already. A throw is heard only once the server has accepted it.
    if (view === VIEW_INDEX_SELF && cards.join() === shown.join()) {
      if (data._self_out_comb.cardtype === CardType_SHUAI_PAI) this.sound(view, data._self_out_comb);
      return;
    }
    // What the server has accepted is shown, also when it does not fit the lead that is known here.
    const comb = playOf(cards);
    logic.get_card_type(data._first_out_comb, cards, cards.length, comb, data._bool_first_play);
    if (play._bool_relink) return this.layAgain(play._int_chair_id, comb);
    const isBest = data._bool_first_play || data._int_bi_type !== BiType_None;
    if (!isBest && data._first_out_comb.cardtype === CardType_SHUAI_PAI) comb.cardtype = CardType_GEN_PAI;
    this.lay(view, comb, isBest);
    this.sound(view, comb);
  }

  /** Shows an earlier play without a sound, for a player who has come back. */
  private layAgain(chair: number, comb: RetOutComb) {
    const { _int_max_cards_chair_id, _int_max_cards_count } = this.table.data;
    this.lay(this.table.viewOf(chair), comb, chair === _int_max_cards_chair_id && _int_max_cards_count > 0);
  }

  private sound(view: number, comb: RetOutComb) {
    const { _bool_first_play, _int_bi_type } = this.table.data;
    this.play_outcards_sound(view, comb, _bool_first_play, _int_bi_type);
  }

  /** Plays the name of a play, or how it beats the others. */
  play_outcards_sound(view: number, comb: RetOutComb, isFirst: boolean, type: BiTypeEnum) {
    const { sounds, logic, data } = this.table;
    if (type !== BiType_None) {
      if (data._bool_same_color) return sounds.PlayGameEffect(0, 'guanshang');
      this.play_out_ani(view, type);
      return sounds.PlayGameEffect(0, type === BiType_Two ? 'bile' : 'gaibi');
    }
    if (comb.cardtype === CardType_GEN_PAI) return sounds.PlayGameEffect(0, 'tiepai');
    const user = this.table.get_user_data(this.table.chairOf(view));
    if (!user) return;
    const name = names[comb.cardtype] ?? (isFirst && logic.isTrump(comb.maxcard) ? 'diaozhu' : undefined);
    if (name) sounds.PlayGameEffect(user.cbGender, name);
    else sounds.PlayCardEffect(user.cbGender, comb.cardtype, logic.get_card_size_ex(comb.singlecards[0]));
  }

  /** Shows that a player has trumped. */
  play_out_ani(view: number, type: BiTypeEnum) {
    const { node } = this.table.m_pImageAni[view];
    node.stopAllActions();
    node.getComponent(Sprite)!.picture = atlas119(type === BiType_Two ? 'bile' : 'gaibi');
    // The place beside the seat is that of the whole picture, not of the size in which the last one left.
    node.scale = 1;
    node.active = true;
    node.scale = 1.8;
    node.opacity = 150;
    const leave = call(() => {
      node.active = false;
    });
    node.runAction(sequence(spawn(fadeIn(0.2), scaleTo(0.2, 1)), delay(0.4), scaleTo(0.2, 0.8), leave));
  }

  private remember(best: ids.struct_max_cards) {
    const { data, logic } = this.table;
    const lead = best._byte_first_cards.slice(0, Math.max(0, best._int_first_cards_count));
    const cards = best._byte_max_cards.slice(0, Math.max(0, best._int_max_cards_count));
    data._int_max_cards_chair_id = best._int_chair_id;
    set(data, { _byte_max_cards: cards, _int_max_cards_count: cards.length });
    set(data, { _byte_first_cards: lead, _int_first_cards_count: lead.length });
    if (lead.length > 0) data._first_out_comb = leadOf(logic, lead);
  }

  private keep({ _byte_last_out_cards: plays, _int_last_out_count: counts }: ids.struct_last_out_cards) {
    const { table } = this;
    for (const chair of table.chairs) {
      table.m_pOutCardLastNode[table.viewOf(chair)]?.set_out_cards(plays[chair], counts[chair]);
    }
    if (counts[table.data.GetMyChair()] > 0) this.enableLook(true);
  }

  /** Shows the last trick in place of this one, or hides it again. Each seat is handled by itself. */
  private look() {
    for (const [view, { node }] of this.table.m_pOutCardLastNode.entries()) {
      if (node.active) this.close(view);
      else {
        node.active = true;
        this.table.m_pOutCardNode[view].node.visible = false;
        node.runAction(
          sequence(
            delay(LOOK_SECONDS),
            call(() => this.close(view)),
          ),
        );
      }
    }
  }

  private close(view: number) {
    const { node } = this.table.m_pOutCardLastNode[view];
    node.stopAllActions();
    node.active = false;
    this.table.m_pOutCardNode[view].node.visible = true;
  }

  private enableLook(on: boolean) {
    enable(this.table.child('BottomPanel/Button_last'), on);
  }
}
