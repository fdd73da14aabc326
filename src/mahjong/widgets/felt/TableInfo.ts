import { g_the_game_room } from '../../../base/room/class_game_room';
import { getLableRealSize } from '../../../base/screen';
import { Component, type Label, type Node, type PictureSource, Sprite } from '../../../engine';

/** Seconds for which the dice can be seen. */
const diceTime = 2;

/** The texts about the table: its number, the base or the hands played, the tiles left, and the dice. */
export abstract class TableInfo extends Component {
  m_pTextBase!: Label;
  m_pTextLeft!: Label;
  m_pTextRoomPass!: Label;
  m_pImgBaseBack!: Node;
  m_pImgLeftBack!: Node;
  m_pImgRoomPassBack!: Node;
  m_pImgDice1!: Node;
  m_pImgDice2!: Node;
  m_pSpriteAtlas!: PictureSource;

  override onLoad() {
    this.Clear();
    this.nameRoom('');
  }

  override onEnable() {
    if (g_the_game_room.isFriendRoom) this.nameRoom(`房号:${g_the_game_room._the_table_info2.pass}`);
  }

  SetBase(base: number) {
    this.m_pTextBase.text = this.baseText(base);
    this.m_pTextBase.node.active = this.m_pImgBaseBack.active = true;
  }

  SetWallCount(count: number) {
    this.m_pTextLeft.text = `剩余${count}张`;
    this.m_pTextLeft.node.active = this.m_pImgLeftBack.active = true;
  }

  SetDice(first: number, second: number) {
    this.m_pImgDice1.getComponent(Sprite)!.picture = this.m_pSpriteAtlas(`shaizi${first}`);
    this.m_pImgDice2.getComponent(Sprite)!.picture = this.m_pSpriteAtlas(`shaizi${second}`);
    this.showDice(true);
    this.unschedule(this.hideDice);
    this.scheduleOnce(this.hideDice, diceTime);
  }

  /** Hides everything but the room's number. */
  Clear() {
    for (const label of [this.m_pTextBase, this.m_pTextLeft]) label.node.active = false;
    this.m_pImgBaseBack.active = this.m_pImgLeftBack.active = false;
    this.showDice(false);
  }

  /** The base of a gold table; a friend table shows the number of the hand there. */
  protected baseText(base: number) {
    const played = g_the_game_room._the_table_info2.wTablePlayRanderTimes;
    return g_the_game_room.isFriendRoom ? `局数：${played}` : `底注${base}`;
  }

  protected nameRoom(name: string) {
    this.m_pTextRoomPass.text = name;
    const { width, height } = getLableRealSize(this.m_pTextRoomPass, 9999);
    this.m_pImgRoomPassBack.setSize(width, height);
    this.m_pTextRoomPass.node.active = this.m_pImgRoomPassBack.active = name !== '';
  }

  hideDice() {
    this.showDice(false);
  }

  private showDice(show: boolean) {
    this.m_pImgDice1.active = this.m_pImgDice2.active = show;
  }
}
