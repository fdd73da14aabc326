/*
 * Fills the result popup when a friend table closes. `ShowRoundEnd` takes the totals by chair,
 * writes each into the `endPanel` row of the same index, and builds the bill text from the same
 * nicks and totals. The ranks from `placesOf` then decide which rows get a medal. Clicks arrive
 * separately as command strings, which lead back to the scene or to keeping the bill.
 */
import { markAtlas } from '../../../art/marks/atlas';
import { g_the_face_manager } from '../../../base/class_face_manager';
import { g_the_game_room } from '../../../base/room/class_game_room';
import { rankWinLose } from '../../../base/screen';
import { type Component, type Label, type Node, Sprite } from '../../../engine';
import { Popup } from '../../../Public/Popup';
import { isPointTable } from '../../../table/rooms';
import { tableAbove } from '../../../table/tableAbove';
import { BillLayer } from '../../../table/widgets/results/BillLayer';
import { billText } from '../../../table/widgets/results/bill';
import type { ResultRow } from '../../widgets/results/ResultRow';
import type { LandlordScene } from './LandlordScene';

const medals = ['first', 'second', 'third'];

/** The bill of a friend table. */
export abstract class EndLayer extends BillLayer {
  /** Lines by chair. */
  endPanel: ResultRow[] = [];
  info!: Label;
  copyBtn!: Node;
  copyBtnH5!: Node;

  override get scene() {
    return tableAbove<LandlordScene>(this)!;
  }

  /**
   * Rows and totals are matched by index, so `endPanel` has to be filled in chair order before the
   * call. A chair without a seat still gets its row, with an empty nick.
   */
  ShowRoundEnd({ nWinLoseScore, nTime }: { nWinLoseScore: number[]; nTime: number }) {
    const { scene } = this;
    this.part(Popup).open();
    this.part(Sprite, 'ImageBack/title/ImageLogo').picture = markAtlas('roundEnd');
    const players = this.endPanel.map((row, chair) => {
      const nick = scene.seatOf(chair)?.m_pHeadNode.m_pTextNick.text ?? '';
      row.show(nick, scene.playerAt(chair), nWinLoseScore[chair], isPointTable());
      row.markOwn(chair === scene.data.GetMyChair());
      return [nick, nWinLoseScore[chair]] as const;
    });
    this.placesOf(nWinLoseScore).forEach((place, chair) => {
      this.showMedal(this.endPanel[chair], place);
    });
    this.m_strBill = billText(scene.gameName, new Date(), players);
    this.info.text = `房号: ${g_the_game_room._the_table_info2.pass}, 局号: ${nTime}`;
    // Exactly one of the two buttons is visible, since both follow the same flag.
    this.copyBtn.active = this.canKeepPicture;
    this.copyBtnH5.active = !this.canKeepPicture;
  }

  OnClickEvent(_button: Component | null, command: string) {
    this.scene.sounds.playBtnClick();
    if (command === 'delete') this.scene.on_btn_return_ok();
    if (command === 'copy') this.keepBill();
  }

  /** The rank of each chair, from 0; -1 for a rank without a medal. */
  protected placesOf(totals: number[]) {
    const order = rankWinLose(
      totals,
      totals.map(() => true),
    );
    // Turns the list of chairs by rank into ranks by chair: the order [2, 0, 1] gives [1, 2, 0].
    // `indexOf` yields -1 for a chair that is not in the order.
    return totals.map((_, chair) => order.indexOf(chair));
  }

  private showMedal({ medal }: ResultRow, place: number) {
    if (!medal) return;
    medal.node.active = place >= 0;
    // The place is an index into `medals`, so 0 loads `first` and 2 loads `third`.
    if (place >= 0) g_the_face_manager.getGameLocalImg(medal, `textures/lobby/rank/${medals[place]}`);
  }
}
