import { Component, type Label, type Sprite } from '../../../engine';

/** How a player has fared in one game. */
export class ProfileNode extends Component {
  static override id = 'ProfileNode';
  m_pTxtGameName!: Label;
  m_pTxtPS!: Label;
  m_pTxtSL!: Label;
  m_pImgGameIcon!: Sprite;
  m_pImgBack!: Sprite;
}
