/*
 * Plays the scene of the bonus horses from g_GameData. RunBuyHorseAction lays them covered in the
 * middle, ShowChosenHorse turns them and sends each group to its seat, and
 * UpdateUIBuyHorseListByChair then replaces the group by the seat's own row. Lists are indexed by
 * view and game data by chair, so each step translates between the two. The movement starts 0.2 +
 * 0.3 = 0.5 s after the start and ends at 0.8 s.
 */
import {
  Component,
  call,
  delay,
  easeInOut,
  moveTo,
  type Node,
  type PictureSource,
  rotateTo,
  Sprite,
  scaleTo,
  sequence,
  spawn,
} from '../engine';
import { INVALID_MAH, LIE_MAH_BACK, lyingTilePicture } from '../mahjong/tiles';
import { ViewDirection } from '../mahjong/views';
import { tableAbove } from '../table/tableAbove';
import { g_GameData } from './common/GameClientData212';
import type { GameScene212 } from './GameScene212';
import type { HeadNodeUI212 } from './widgets';

const { enDirectionEast, enDirectionWest } = ViewDirection;
/** Seconds until the horses are turned, until they move, and for the way. */
const coveredTime = 0.2;
const openTime = 0.3;
const flight = 0.3;
const hitTint = 0xfff46a;
const white = 0xffffff;

const isAtSide = (view: number) => view === enDirectionEast || view === enDirectionWest;

/** Shows the bonus horses: they lie face down in the middle, are turned, and move to their players. */
export class BuyHorseLayer extends Component {
  static override id = 'BuyHorseLayer';
  // By view.
  m_nodeChosenHorseCenter: Node[] = [];
  m_nodeHorseList: Node[] = [];
  m_nodeHead: HeadNodeUI212[] = [];
  m_pMingAtlas!: PictureSource;
  m_pRightMingAtlas!: PictureSource;
  m_pLeftMingAtlas!: PictureSource;

  override onLoad() {
    for (const row of [...this.m_nodeChosenHorseCenter, ...this.m_nodeHorseList]) {
      row.active = false;
      for (const place of row.children) place.active = false;
    }
  }

  RunBuyHorseAction() {
    // Stops a turn still waiting from an earlier run, which would otherwise open the new horses
    // too soon.
    this.node.stopAllActions();
    for (const [view, chair] of this.chairs.entries()) {
      // A seat without a player counts as 0 horses, whatever m_bMaCount says. showPlayer also
      // fills or hides the head.
      const count = this.showPlayer(view, chair) ? g_GameData.m_bMaCount[chair] : 0;
      const [group, row] = [this.m_nodeChosenHorseCenter[view], this.m_nodeHorseList[view]];
      group.stopAllActions();
      // An earlier flight may have left the group at a seat, turned by -90 and scaled to 0.85.
      group.setPosition(0, 0);
      group.rotation = 0;
      group.scale = 1;
      group.active = count > 0;
      row.active = false;
      for (const places of [group.children, row.children]) {
        for (const [i, place] of places.entries()) {
          place.active = i < count;
          // Hidden places are covered too, so no old picture or hit tint comes back with them.
          this.lay(place, this.m_pMingAtlas, LIE_MAH_BACK, false);
        }
      }
    }
    this.node.runAction(
      sequence(
        delay(coveredTime),
        call(() => this.ShowChosenHorse()),
      ),
    );
  }

  /** Turns the horses and moves them to the seats. */
  ShowChosenHorse() {
    for (const [view, chair] of this.chairs.entries()) {
      const group = this.m_nodeChosenHorseCenter[view];
      const { x, y } = this.m_nodeHorseList[view];
      // Groups without horses do not fly, so their seat rows stay hidden.
      if (!group.active) continue;
      for (const [i, place] of group.children.entries()) {
        if (place.active) this.layHorse(place, this.m_pMingAtlas, chair, i);
      }
      const isSide = isAtSide(view);
      const fly = spawn(
        moveTo(flight, x, y).eased(easeInOut),
        rotateTo(flight, isSide ? -90 : 0),
        scaleTo(flight, isSide ? 0.85 : 1),
      );
      // The action hands over the node it runs on, which is the group.
      const land = call((node) => this.UpdateUIBuyHorseListByChair(node, chair));
      group.runAction(sequence(delay(openTime), fly, land));
    }
  }

  /** Shows the horses in the seat's own row, after they have arrived. */
  UpdateUIBuyHorseListByChair(group: Node, chair: number) {
    const view = g_GameData.GetDirectionFromChair(chair);
    const row = this.m_nodeHorseList[view];
    // The group gives way to the row at the same moment, so the horses are not seen twice.
    group.active = false;
    group.scale = 1;
    row.active = true;
    for (const [i, place] of row.children.entries()) {
      // Here the tile decides and not the count: a slot with INVALID_MAH stays hidden.
      place.active = g_GameData.m_bMaMah[chair][i] !== INVALID_MAH;
      if (place.active) this.layHorse(place, this.atlasOf(view), chair, i);
    }
  }

  /** By view. */
  private get chairs() {
    return this.m_nodeHorseList.map((_, view) => g_GameData.GetChairFromDirection(view));
  }

  private atlasOf(view: number) {
    if (view === enDirectionEast) return this.m_pRightMingAtlas;
    return view === enDirectionWest ? this.m_pLeftMingAtlas : this.m_pMingAtlas;
  }

  private showPlayer(view: number, chair: number) {
    const head = this.m_nodeHead[view];
    // The chair must be playing and the scene must have data for its user; != null rules out
    // undefined as well.
    const isThere = g_GameData.m_bPlayingChair[chair] && this.scene.get_user_data(chair) != null;
    head.node.active = isThere === true;
    if (!isThere) return false;
    // Cleared before it is filled, since SetBanker is called for the banker's chair alone.
    head.Clear();
    head.SetUserData(g_GameData.m_UserData[chair]);
    if (chair === g_GameData.m_nBanker) head.SetBanker();
    return true;
  }

  private layHorse(place: Node, atlas: PictureSource, chair: number, at: number) {
    const { m_bMaMah, m_bMaWin } = g_GameData;
    this.lay(place, atlas, m_bMaMah[chair][at], Boolean(m_bMaWin[chair][at]));
  }

  private lay(place: Node, atlas: PictureSource, tile: number, isHit: boolean) {
    place.getComponent(Sprite)!.picture = atlas(lyingTilePicture(tile));
    // White is set explicitly, because the places are used again and may still have the tint of a
    // hit.
    place.tint = isHit ? hitTint : white;
  }

  private get scene() {
    // The layer has to lie below a GameScene212; the result is used without a check.
    return tableAbove<GameScene212>(this)!;
  }
}
