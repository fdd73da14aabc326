import {
  Component,
  call,
  delay,
  type Node,
  type PictureSource,
  Sprite,
  sequence,
  stage,
} from '../../../engine';
import { tableAbove } from '../../../table/tableAbove';
import { ViewDirection } from '../../views';
import type { MahjongTable } from '../MahjongTable';

const { enDirectionSouth } = ViewDirection;

/** Seconds between two tiles of a new hand. */
const dealTime = 0.02;
/** The screen on which the user's tiles have their normal size. */
const plainScreen = { width: 960, ratio: 1.5 };

/** The nodes for everything that can lie before a seat. They are made once and only shown and hidden. */
export abstract class SeatSlots extends Component {
  /** Takes touches on the user's hand; other seats have none. */
  touchArea: Node | null = null;
  m_phandMahsNode!: Node;
  m_pComboMahNode!: Node;
  m_pMingMahNode!: Node;
  /** The row of laid-out tiles, in games that have them. */
  m_pTanMahNode: Node | null = null;
  m_pPlayedMahNode!: Node;
  m_pImgPlayingMah!: Node;
  m_pImgArrow!: Node;
  m_pMingMahAtlas!: PictureSource;
  m_pHandMahAtlas!: PictureSource;
  m_pGameAtlas!: PictureSource;
  viewChair = 0;
  /** Greatest scale of the user's tiles, which grow with the screen. */
  largestHand = 1;
  /** The scale of discards: for up to twenty of them, and for more. */
  discardScales: readonly [few: number, many: number] = [1, 1];
  /** The scale of the melds by their number, at seats with little room. */
  meldScales: readonly number[] = [];

  m_pImgHandMah: Node[] = [];
  m_pImgComboMah: Node[] = [];
  m_pImgComboArrow: Sprite[] = [];
  m_pImgMingMah: Node[] = [];
  m_pImgTanMah: Node[] = [];
  m_pImgPlayedMah: Node[] = [];
  m_pImgTanHint: Node | null = null;

  /** Set until the seat gets tiles after the table was cleared. */
  private isNewHand = true;

  /** Where the hand begins, as seen from its seat; melds and open hands share the place. */
  m_vHandMah = { x: 0, y: 0 };
  m_sHandMah = { width: 0, height: 0 };

  override onLoad() {
    const { viewChair: view, node } = this;
    this.m_pImgTanHint = node.find('ImageTanHint');
    this.m_pImgHandMah = slots(this.m_phandMahsNode, `HandMah${view}_`);
    this.m_pImgMingMah = slots(this.m_pMingMahNode, `MingMah${view}_`);
    this.m_pImgPlayedMah = slots(this.m_pPlayedMahNode, `PlayedMah${view}_`);
    // The row of laid-out tiles uses the same names as the open hand, but has another parent.
    if (this.m_pTanMahNode) this.m_pImgTanMah = slots(this.m_pTanMahNode, `MingMah${view}_`);
    this.findMelds();
    this.fitHand();
    this.hideAll();
  }

  /** Shows the places of the hand. A new hand appears tile by tile. */
  protected showHand(tiles: readonly Node[]) {
    const { node, m_phandMahsNode: row } = this;
    node.stopAllActions();
    row.active = true;
    for (const place of this.m_pImgHandMah) place.active = tiles.includes(place);
    for (const tile of tiles) tile.visible = !this.isNewHand;
    const show = (tile: Node) => call(() => void (tile.visible = true));
    if (this.isNewHand) {
      // The deal also ends while the hand is laid open in another row: actions of a hidden node stand still.
      node.runAction(sequence(...tiles.flatMap((tile) => [delay(dealTime), show(tile)])));
      if (this.isOwn) this.scene.sounds.playTile('tiles');
    }
    this.isNewHand = false;
  }

  protected get scene() {
    return tableAbove<MahjongTable>(this)!;
  }

  protected get isOwn() {
    return this.viewChair === enDirectionSouth;
  }

  protected hideAll() {
    this.isNewHand = true;
    const { m_phandMahsNode, m_pComboMahNode, m_pMingMahNode, m_pTanMahNode } = this;
    for (const node of [m_phandMahsNode, m_pComboMahNode, m_pMingMahNode, m_pTanMahNode]) hide(node);
    hide(this.m_pImgPlayingMah);
    hide(this.m_pImgArrow);
    this.m_pImgPlayedMah.forEach(empty);
  }

  private findMelds() {
    const row = this.m_pComboMahNode;
    for (let meld = 0; row.find(`Arrow_${this.viewChair}_${meld}`); meld++) {
      this.m_pImgComboMah.push(...slots(row, `ComboMah${this.viewChair}_${meld}_`));
      this.m_pImgComboArrow.push(row.child(`Arrow_${this.viewChair}_${meld}`).getComponent(Sprite)!);
    }
  }

  /** Makes the user's tiles as large as the screen allows, and centres their row. */
  private fitHand() {
    const row = this.m_phandMahsNode;
    const first = this.m_pImgHandMah[0];
    const last = this.m_pImgHandMah.at(-1)!;
    if (this.isOwn) {
      const scale = ownScale(this.largestHand);
      for (const own of [row, this.m_pComboMahNode, this.m_pMingMahNode, this.m_pTanMahNode]) {
        if (own) own.scale *= scale;
      }
    }
    const scale = this.isOwn ? row.scale : 1;
    this.m_sHandMah = {
      width: (Math.abs(last.x - first.x) + first.width) * scale,
      height: (Math.abs(last.y - first.y) + first.height) * scale,
    };
    if (this.isOwn) row.x = -this.m_sHandMah.width / 2;
    this.m_vHandMah = { x: row.x, y: row.y };
    this.m_pComboMahNode.setPosition(row.x, row.y);
    this.m_pMingMahNode.setPosition(row.x, row.y);
  }
}

function ownScale(largest: number) {
  const { width, height } = stage;
  const isWide = Math.fround(width / height) >= plainScreen.ratio;
  return isWide ? Math.min(width / plainScreen.width, largest) : 1;
}

/** The children that are named by a text and a number from 0 on. */
function slots(row: Node, name: string) {
  const found: Node[] = [];
  for (let slot = row.find(`${name}0`); slot; slot = row.find(name + found.length)) found.push(slot);
  return found;
}

export function hide(node: Node | null) {
  if (node) node.active = false;
}

/** Hides a tile. Its node stays active, so that other tiles can fly to its place. */
export function empty(slot: Node) {
  slot.opacity = 0;
  slot.getComponent(Sprite)!.picture = null;
}
