import { Component, type Label, type Node, type PictureSource, Sprite } from '../../../engine';
import { lyingTilePicture } from '../../tiles';

/** A tile on which the hand would win, and how many copies are still unseen. */
export abstract class WinningTile extends Component {
  m_pImgbacks!: Node;
  m_pImgMah!: Node;
  m_pTextCount!: Label;
  m_pMahAtlas!: PictureSource;

  override onLoad() {
    this.node.setSize(this.m_pImgbacks.width, this.m_pImgbacks.height);
  }

  protected show(tile: number, count: number) {
    this.m_pTextCount.text = `${count}张`;
    this.m_pImgMah.getComponent(Sprite)!.picture = this.m_pMahAtlas(lyingTilePicture(tile));
  }
}
