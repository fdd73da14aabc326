import { type tagUserData, US_LOOKON } from '../base/GlobalDef';
import { fill, type WireRecord } from '../base/record';
import type { DigitLabel, Label, Node, NodeData, PictureSource, Point, Sprite } from '../engine';
import type { Seat } from '../table/Seat';
import { TableScene } from '../table/TableScene';
import { AudioUtils315 } from './AudioUtils315';
import { COIN_SLOTS, g_GameData } from './common/GameClientData315';
import * as ids from './common/GameMessage315';
import { AutoMode } from './parts/AutoMode';
import { Board } from './parts/Board';
import { Hits } from './parts/Hits';
import { Mallets } from './parts/Mallets';
import { TileRow } from './parts/TileRow';
import { Tools } from './parts/Tools';
import { traits } from './traits';
import type { AutoCollectionLayer, HeadNodeUI315, HelpLayer315, ToolbarLayer315 } from './widgets';

/** The hammer game: ten holes, twelve animals, and three players with mallets. */
export class GameScene315 extends TableScene {
  static override id = 'GameScene315';
  override readonly traits = traits;
  override readonly data = g_GameData;
  override readonly sounds = AudioUtils315;

  m_pPanelZodiac!: Node;
  m_pImageHammer!: Sprite;
  m_pTextFontHammer!: Label;
  /** The gold of the last catch, by view. */
  m_pBfontScore: DigitLabel[] = [];
  m_pBfontAward!: Label;
  m_pBfontBei!: Label;
  m_pAwardBg!: Node;
  m_pMulBg!: Node;
  m_pMjSprite: Sprite[] = [];
  m_pMahAtlas!: PictureSource;
  m_pAutoColletionLayer!: AutoCollectionLayer;
  m_pZdBtn!: Node;
  m_pZdzNode!: Node;
  aim_clock!: Sprite;
  aim_clock_label!: Label;
  m_pCoinPrefab!: NodeData;
  /** By view. */
  m_pHeadNode: HeadNodeUI315[] = [];
  /** Empty, because players do not get ready in this game. */
  readyMarks: Node[] = [];
  m_pToolbarLayer!: ToolbarLayer315;
  m_pHelpLayer!: HelpLayer315;

  m_pHolpNode: Node[] = [];
  /** Places where coins appear, relative to their hole. */
  m_pCoinPos: Point[] = [];
  m_nHammerIndex: number = ids.MalletEnum.MalletOne;

  readonly mallets = this.own(new Mallets(this));
  readonly board = this.own(new Board(this));
  readonly hits = this.own(new Hits(this));
  readonly tiles = this.own(new TileRow(this));
  readonly auto = this.own(new AutoMode(this));
  readonly tools = this.own(new Tools(this));

  override get seats(): readonly Seat[] {
    return this.m_pHeadNode.map((m_pHeadNode, view) => ({
      m_pHeadNode,
      m_pImgReady: this.readyMarks[view],
    }));
  }

  override onLoad() {
    g_GameData.Reset();
    this.m_pHolpNode = Array.from({ length: ids.HOLES }, (_, hole) =>
      this.m_pPanelZodiac.child(`hole_${hole}`),
    );
    this.m_pCoinPos = Array.from({ length: COIN_SLOTS }, (_, slot) => {
      const { x, y } = this.m_pHolpNode[0].child(`anim_coin${slot}`);
      return { x, y };
    });
    super.onLoad();
    this.playBgMusic();
  }

  override start() {
    g_pGameScene = this;
  }

  override onDestroy() {
    super.onDestroy();
    if (g_pGameScene === this) g_pGameScene = null;
  }

  override update(dt: number) {
    super.update(dt);
    this.auto.beat(dt);
  }

  /** Clears the parts only. There are no hands here, so the animals and the player's settings stay. */
  override Clear() {
    for (const part of this.concerns) part.clear?.();
  }

  /** Nobody hits before it is known whose gold pays for it. */
  override get mayPlayNow() {
    return this.get_self_user_data() !== null && super.mayPlayNow;
  }

  /** Sends what the user does, with their chair. */
  ask315(sub: number, record: WireRecord & { int_chair_id: number }) {
    record.int_chair_id = this.get_self_chair_id();
    this.sendPlay(sub, record);
  }

  OnClickLeft() {
    this.sounds.playBtnClick();
    this.mallets.step(-1);
  }

  OnClickRight() {
    this.sounds.playBtnClick();
    this.mallets.step(1);
  }

  // Seats

  /** False: empty chairs invite no friends. */
  override isOffered() {
    return false;
  }

  override on_game_user_enter(user: tagUserData, chair: number) {
    if (user.cbUserStatus !== US_LOOKON) this.places.userEnters(user, chair);
    this.UpdateUser();
  }

  /** Always false: the player can leave at any time. */
  override get mustStay() {
    return false;
  }

  // Scripts may call these names; the client itself needs none of them.
  SendDownAction(int_down_data: number, int_index: number) {
    this.ask315(ids.SUB_C_DOWN_DATA, fill(ids.struct_down_data, { int_index, int_down_data }));
  }
}

/** The scene on the stage, for scripts that look for it here. */
export let g_pGameScene: GameScene315 | null = null;
