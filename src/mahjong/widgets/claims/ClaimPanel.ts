import { Component, type Node, type PictureSource, Sprite } from '../../../engine';
import { tableAbove } from '../../../table/tableAbove';
import type { Gamelogic } from '../../Gamelogic';
import { lyingTilePicture } from '../../tiles';
import type { MahjongTable } from '../MahjongTable';
import type { Claim } from './Claim';

/** The bits of actions that every game has. Their values differ. */
export interface ClaimBits {
  AT_PENG: number;
  AT_MKONG: number;
  AT_AKONG: number;
  AT_BKONG: number;
  AT_HU: number;
}

/** Shows buttons for the actions that the server allows, and passes the user's choice to the scene. */
export abstract class ClaimPanel extends Component {
  protected abstract readonly logic: Gamelogic;
  protected abstract readonly bits: ClaimBits;
  abstract m_pengInfo: Claim;
  abstract m_GangInfo: Claim[];

  m_pMahAtlas!: PictureSource;

  /** Updates the buttons. */
  abstract UpdateAction(): void;

  /** Hides all buttons and forgets what they offered. */
  Clear() {
    for (const button of this.node.children) button.active = false;
  }

  protected get scene() {
    return tableAbove<MahjongTable>(this)!;
  }

  protected grants(bits: number) {
    return (this.scene.data.m_dwActionPower & bits) !== 0;
  }

  protected offer(claim: Claim | undefined, action: number, tiles: readonly number[]) {
    if (!claim) return;
    claim.SetAction(action);
    for (const tile of tiles) claim.AddMahs(tile);
  }

  /** Offers kongs: of the discard first, then of tiles in the hand. Those without a button are left out. */
  protected offerKongs() {
    const { AT_MKONG, AT_AKONG, AT_BKONG } = this.bits;
    const { m_bPlayingMah, m_bGangMah, m_nGangCount, m_bMyChair, m_bHandMah, m_nHandCount } = this.scene.data;
    const kongs: [action: number, tile: number][] = [];
    if (this.grants(AT_MKONG)) kongs.push([AT_MKONG, m_bPlayingMah]);
    if (this.grants(AT_AKONG | AT_BKONG)) {
      for (const tile of m_bGangMah.slice(0, m_nGangCount)) {
        const held = this.logic.GetMahCount(
          m_bHandMah[m_bMyChair] ?? [],
          m_nHandCount[m_bMyChair] ?? 0,
          tile,
        );
        // With one copy in the hand, the other three are a pung on the table.
        kongs.push([held === 1 ? AT_BKONG : AT_AKONG, tile]);
      }
    }
    for (const [i, [action, tile]] of kongs.entries()) {
      this.offer(this.m_GangInfo[i], action, Array(4).fill(tile));
    }
  }

  /** Shows the tiles of a claim on its button; `pale` says which of them is the claimed one. */
  protected drawTiles(button: Node, claim: Claim, pale = -1) {
    const places = button.children.filter(({ name }) => name.startsWith('Image'));
    places.forEach((place, i) => {
      const tile = claim._mahs[i];
      place.getComponent(Sprite)!.picture =
        tile === undefined ? null : this.m_pMahAtlas(lyingTilePicture(tile));
      place.opacity = i === pale ? 127 : 255;
    });
  }

  /** The panel's buttons that begin with this name. */
  protected buttonsOf(name: string) {
    return this.node.children.filter((button) => button.name.startsWith(name));
  }
}
