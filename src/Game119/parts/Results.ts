import { digits } from '../../art/digits';
import { DigitLabel, delay, fadeIn, fadeOut, Sprite, scaleTo, sequence, spawn } from '../../engine';
import { type Concern, reader } from '../../table/Concern';
import { toastNews } from '../../table/usualTalk';
import { atlas119 } from '../art/atlas119';
import * as ids from '../common/GameMessage119';
import type { GameScene119 } from '../GameScene119';
import { amountsOverHands } from '../layout/seats';

const { Kind_DaGuang, Kind_5_20, Kind_80_95 } = ids.EndKindEnum;

/** The picture of the result. Its level grows with the distance from 80 points, to either side. */
export function bandOf(kind: number, isWon: boolean) {
  if (kind === Kind_DaGuang) return isWon ? 'daguang' : 'daguang_gray';
  if (kind === Kind_5_20) return isWon ? 'xiaoguang' : 'xiaoguang_gray';
  const level = kind < Kind_80_95 ? Kind_80_95 - kind : kind - Kind_80_95 + 1;
  return `${isWon ? 'Win' : 'Lose'}_Lv${level}`;
}

/** Penalties during a hand, the result of each hand, and the end of a friend table. */
export class Results implements Concern {
  constructor(private readonly table: GameScene119) {}

  readonly plays = {
    [ids.SUB_S_AWARD]: reader(ids.struct_award, (award) => this.punish(award)),
    [ids.SUB_S_GAME_FINISH]: reader(ids.struct_game_finish, (end) => this.show(end)),
    [ids.SUB_S_GAMEEND]: () => this.endPlay(),
    [ids.SUB_S_GAMEEND3]: reader(ids.CMD_S_GameEnd3, (bill) => {
      const { m_pEndLayer, m_pToolbarLayer, hand } = this.table;
      hand.endTable();
      this.stopAsking();
      m_pEndLayer.ShowRoundEnd(bill);
      m_pToolbarLayer.ShowToolbar(false);
      m_pToolbarLayer.node.active = false;
    }),
    [ids.SUB_S_MESSAGE]: toastNews,
  };

  load() {
    this.clear();
  }

  enter() {
    if (!this.table.isReplay) return;
    for (const [view, place] of Object.entries(amountsOverHands)) {
      const node = this.table.child(`EndScoreFont_${view}`);
      node.align = place;
      node.realign();
    }
  }

  clear() {
    const { table } = this;
    const names = [
      'Image_shuai_lost',
      'Image_End_Flag',
      ...table.m_pHeadNode.map((_, view) => `EndScoreFont_${view}`),
    ];
    for (const name of names) {
      const node = table.child(name);
      node.stopAllActions();
      node.active = false;
    }
  }

  /** Closes the questions of a turn, and stops the clocks. */
  forgetTurn() {
    const { table } = this;
    table.m_pActionPanel.active = table.m_pAskPanel.active = false;
    table.prompt();
    table.clocks.clear();
  }

  /** Ends a hand, whose cards stay on the table until the player gets ready. */
  endPlay() {
    this.stopAsking();
    this.table.hand.end();
    this.table.clocks.waitForReady();
  }

  /** Closes all questions: a friend table may end in the middle of a turn. */
  private stopAsking() {
    this.forgetTurn();
    this.table.m_pImageChoseZhuBg.active = false;
  }

  /** Shows the penalty for a throw that could be beaten. */
  private punish({ _int_lose_chiar, _int_gold }: ids.struct_award) {
    const { table } = this;
    this.flash('Image_shuai_lost');
    const user = table.get_user_data(_int_lose_chiar);
    if (user) table.sounds.PlayGameEffect(user.cbGender, 'shuailose');
    for (const chair of table.chairs) {
      if (_int_gold[chair] === 0) continue;
      const name = this.write(chair, _int_gold[chair]);
      if (name) this.flash(name);
    }
  }

  private show({ _int_kind, _int_gold }: ids.struct_game_finish) {
    const { table } = this;
    const own = _int_gold[table.data.GetMyChair()] ?? 0;
    // The last plays may have been lost with the line.
    table.m_pCardLayer.clearHand();
    for (const head of table.m_pHeadNode) head.hideTrumps();
    for (const chair of table.chairs) this.write(chair, _int_gold[chair]);
    table.sounds.playMusic(own >= 0 ? 'soundwin' : 'soundlose');
    if (own === 0) return;
    const band = table.child('Image_End_Flag');
    band.stopAllActions();
    band.child('words').getComponent(Sprite)!.picture = atlas119(bandOf(_int_kind, own > 0));
    band.active = true;
    band.opacity = 150;
    band.scale = 0.5;
    band.runAction(sequence(spawn(fadeIn(0.5), scaleTo(0.5, 1.8)), delay(0.2), scaleTo(0.2, 1)));
  }

  /** Writes an amount at a chair's seat, and returns the name of its label. */
  private write(chair: number, amount: number) {
    const view = this.table.viewOf(chair);
    if (view < 0) return undefined;
    const name = `EndScoreFont_${view}`;
    const label = this.table.part(DigitLabel, name);
    label.node.stopAllActions();
    label.digits = digits(amount < 0 ? 'loss' : 'gain');
    label.text = amount > 0 ? `+${amount}` : amount;
    label.node.opacity = 255;
    label.node.active = true;
    return name;
  }

  private flash(name: string) {
    const node = this.table.child(name);
    node.stopAllActions();
    node.active = true;
    node.opacity = 255;
    node.runAction(sequence(delay(2), fadeOut(2)));
  }
}
