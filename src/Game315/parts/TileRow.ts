/*
 * Shows the tiles found with the current mallet and the award for a full row. The server's tile
 * message either lays the whole row at once or lets the newest tile fly in from its hole; the
 * award message lights the row and lets two labels rise. All movements start from or end at
 * positions that load() records, so it must run before any message is handled.
 */
import {
  delay,
  fadeIn,
  fadeOut,
  type Label,
  moveBy,
  moveTo,
  type Point,
  sequence,
  spawn,
} from '../../engine';
import { lyingTilePicture } from '../../mahjong/tiles';
import { type Concern, reader } from '../../table/Concern';
import { g_GameData } from '../common/GameClientData315';
import * as ids from '../common/GameMessage315';
import type { GameScene315 } from '../GameScene315';

/** The tiles that the user finds: a row for each mallet. Four of them may win. */
export class TileRow implements Concern {
  private places: Point[] = [];
  /**
   * Where each label starts, since rise() moves it away from there.
   */
  private labels = new Map<Label, Point>();

  constructor(private readonly table: GameScene315) {}

  readonly plays = {
    [ids.SUB_S_GAME_MAH_DATA]: reader(ids.struct_game_mah_data, (tiles) => this.OnGameMahData(tiles)),
    [ids.SUB_S_GAME_AWARD_DATA]: reader(ids.struct_game_award_data, (award) => this.OnGameAwardData(award)),
  };

  load() {
    const { m_pMjSprite, m_pBfontAward, m_pBfontBei } = this.table;
    // Taken before any tile flies, because a flight changes the position of the node itself.
    this.places = m_pMjSprite.map(({ node: { x, y } }) => ({ x, y }));
    for (const label of [m_pBfontAward, m_pBfontBei])
      this.labels.set(label, { x: label.node.x, y: label.node.y });
    this.clearRow();
    this.hideAward();
  }

  /** Another table has other tiles. */
  clear() {
    g_GameData.m_nMahData = new ids.struct_game_mah_data();
    this.clearRow();
  }

  ChangeMahDataByChui(mallet: number) {
    const { nCount, bMah } = g_GameData.m_nMahData;
    const count = nCount[mallet - 1];
    this.clearRow();
    // Only an unfinished row is laid. With SET_SIZE tiles or more the row stays empty.
    if (count < ids.SET_SIZE) for (let i = 0; i < count; i++) this.lay(i, bMah[mallet - 1][i]);
  }

  clearRow() {
    for (const { node } of this.table.m_pMjSprite) node.active = false;
    this.table.m_pAwardBg.active = false;
  }

  hideAward() {
    for (const { node } of this.labels.keys()) {
      node.stopAllActions();
      node.active = false;
    }
  }

  private OnGameMahData(tiles: ids.struct_game_mah_data) {
    g_GameData.m_nMahData = tiles;
    const mallet = g_GameData.m_nMalletType;
    // The cap keeps the slot used below within the row.
    const count = Math.min(tiles.nCount[mallet - 1], ids.SET_SIZE);
    // Without animation: the user has come back, and the row is shown as it was.
    if (!tiles.isAni) return this.ChangeMahDataByChui(mallet);
    if (count <= 0) return;
    // The first tile starts a new row, so the full one before it stays in view until then.
    if (count === 1) this.clearRow();
    // Only the newest tile moves: with a count of 3 it is slot 2, and slots 0 and 1 are left as
    // they lie.
    this.fly(tiles.nIndex, count - 1, tiles.bMah[mallet - 1][count - 1]);
  }

  private fly(hole: number, slot: number, tile: number) {
    // The tile is first laid in its final place, so it still shows correctly if the hole is
    // unknown and the flight is left out.
    const { node } = this.lay(slot, tile);
    const from = this.table.m_pHolpNode[hole]?.toWorld();
    if (!from) return;
    const { x, y } = this.places[slot];
    // Hole and tile have different parents, so the start goes through world coordinates.
    const start = node.parent!.fromWorld(from.x, from.y);
    node.setPosition(start.x, start.y);
    node.opacity = 100;
    node.runAction(spawn(moveTo(0.4, x, y), fadeIn(0.3)));
  }

  private lay(slot: number, tile: number) {
    const sprite = this.table.m_pMjSprite[slot];
    const { x, y } = this.places[slot];
    // A flight that is still running would carry the tile away from the place set below.
    sprite.node.stopAllActions();
    sprite.picture = this.table.m_pMahAtlas(lyingTilePicture(tile));
    sprite.node.setPosition(x, y);
    sprite.node.opacity = 255;
    sprite.node.active = true;
    return sprite;
  }

  private OnGameAwardData({ nAwardMul, nAwardGold }: ids.struct_game_award_data) {
    const { m_pAwardBg: light, m_pBfontAward, m_pBfontBei } = this.table;
    light.active = true;
    light.stopAllActions();
    light.opacity = 0;
    // Fully lit after 0.8 + 0.2 = 1 second, just when the labels begin to appear.
    light.runAction(sequence(delay(0.8), fadeIn(0.2)));
    // Without a win only the second label rises, with the words for no prize.
    if (nAwardMul > 0) this.rise(m_pBfontAward, `+${nAwardGold}`);
    this.rise(m_pBfontBei, nAwardMul > 0 ? `${nAwardMul}倍` : '未中奖');
  }

  private rise(label: Label, words: string) {
    const { node } = label;
    const { x, y } = this.labels.get(label)!;
    label.text = words;
    node.stopAllActions();
    // Each run ends 60 higher, so without this a second award would start where the first one
    // stopped.
    node.setPosition(x, y);
    node.active = true;
    node.opacity = 0;
    node.runAction(sequence(delay(1), fadeIn(0.2), moveBy(1, 0, 60), fadeOut(2)));
  }
}
