/*
 * One row in the choice of a game: it is filled once with its kind and texts, then reports each
 * change of its toggle to the centre.
 */
import { gameTile } from '../../../art/lobby/games';
import { NotifyType } from '../../../base/class_global_data';
import { Component, type Label, type Sprite, type Toggle } from '../../../engine';
import { click, tellCentre } from '../centre';

/** A game to choose for a new room. */
export class GameItemNode extends Component {
  static override id = 'GameItemNode';
  m_cbGameSel!: Toggle;
  picture!: Sprite;
  m_pTxtName!: Label;
  m_pTxtDetail!: Label;
  m_iKindID = 0;
  m_bIsCurrItemSelected = false;

  SetValue(kind: number, name: string, detail: string) {
    this.m_iKindID = kind;
    this.picture.picture = gameTile(kind);
    this.m_pTxtName.text = name;
    this.m_pTxtDetail.text = detail;
  }

  OnItemSelected(toggle: Toggle) {
    click();
    this.m_bIsCurrItemSelected = toggle.isChecked;
    // `Rooms` unticks the other rows on this message, so it goes out before the one that makes it
    // count the chosen rows.
    if (toggle.isChecked) tellCentre(NotifyType.UPDATEITEMSELECTSTATUS, this);
    tellCentre(NotifyType.UPDATESELECTITEMCOUNT, this);
  }
}
