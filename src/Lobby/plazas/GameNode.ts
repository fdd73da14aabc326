import { g_the_global_data } from '../../base/class_global_data';
import { Component, type Label, type PictureSource, type Sprite } from '../../engine';
import { LobbyAudioUtils } from '../../Public/LobbyAudioUtils';
import { lobbyAbove } from '../lobbyAbove';

/** Height from which a tile has room for a larger name. */
const tall = 300;

/** The tile of a game in the gold plaza. It opens the page with the game's rooms. */
export class GameNode extends Component {
  static override id = 'GameNode';
  /** Pictures of games, by kind. */
  m_pGameNameSpriteAtlas!: PictureSource;
  m_pGameSprite!: Sprite;
  m_pGameName!: Label;
  m_nGameId = 0;

  override onLoad() {
    this.node.on('size', this.fitName, this);
    this.fitName();
  }

  SetTexture(kind: number) {
    const picture = this.m_pGameNameSpriteAtlas(String(kind));
    const name = g_the_global_data.m_MapGameName.find(kind);
    this.m_nGameId = kind;
    this.m_pGameSprite.picture = picture;
    this.node.active = picture !== undefined;
    if (name) this.m_pGameName.text = name;
  }

  OnClickEvent() {
    LobbyAudioUtils.playMusic('button');
    lobbyAbove(this)?.SwitchLayer(this.m_nGameId, true);
  }

  private fitName() {
    const isTall = this.node.height > tall;
    this.m_pGameName.set({ fontSize: isTall ? 36 : 30 });
    this.m_pGameName.node.align = { centerX: 0, bottom: isTall ? 12 : 2 };
    this.m_pGameName.node.realign();
  }
}
