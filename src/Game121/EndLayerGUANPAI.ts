import { HandResult } from '../cards/bombs/table/HandResult';
import type { Label, Node } from '../engine';
import type { GameSceneGuanPai121 } from './GameSceneGuanPai121';
import { g_GameData } from './logic/GameClientDataGUANPAI';
import type { struct_game_finish } from './logic/GameMessageGUANPAI';

/** The result of a hand, with the remaining cards, and a mark for players who have not played any. */
export class EndLayer extends HandResult<struct_game_finish> {
  static override id = 'EndLayerGUANPAI';
  /** Labels and marks by line. */
  m_pTextDiFen: Label[] = [];
  m_pTextLeftCards: Label[] = [];
  m_pBanker: Node[] = [];
  m_pImageQuanGuan: Node[] = [];

  /** Shows a line for each player of the hand. */
  ShowGameEnd(finish: struct_game_finish) {
    const { _bool_playing_user: playing } = g_GameData;
    const { scene } = this;
    this.showHand(
      finish,
      scene.chairs.filter((chair) => playing?.[chair] && scene.get_user_data(chair)),
    );
  }

  /** Without a gain the hand counts as lost, even if bombs have paid for the remaining cards. */
  protected override isWon(amount: number) {
    return amount > 0;
  }

  protected override get hasBill() {
    return !this.scene.isWatching;
  }

  protected override fillColumns(line: number, chair: number, finish: struct_game_finish) {
    this.m_pTextDiFen[line].text = (this.scene as GameSceneGuanPai121).ruleLine.base || '';
    this.m_pTextLeftCards[line].text = finish._int_hand_cards_count[chair] ?? 0;
    this.m_pBanker[line].active = chair === g_GameData.m_nBanker;
    this.m_pImageQuanGuan[line].active = finish._bool_quan_guan[chair] === 1;
  }

  // Scripts may call these names; the client itself needs none of them.
  OnClickClose() {
    this.close();
  }
  OnClickReady() {
    this.OnClickEvent(null, '准备');
  }
  OnClickDiss() {
    this.scene.on_btn_return_ok();
  }
  OnClickCheck() {
    this.scene.showBillLayer();
  }
}
