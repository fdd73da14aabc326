import { Component } from '../Component';
import { Change } from '../changes';
import type { Picture } from '../picture';
import type { ImagePicture, PictureVisual } from '../visual';

export type AnyPicture = Picture | ImagePicture;

export interface SpriteData {
  picture?: AnyPicture | null;
  /** The node takes each new picture's size, unless it was given one. */
  fit?: boolean;
}

/** Shows a picture in the node's box. Without one it draws nothing. */
export class Sprite extends Component implements PictureVisual {
  static override id = 'Sprite';
  readonly kind = 'picture';
  shownPart?: PictureVisual['shownPart'];
  fit = false;
  private shown: AnyPicture | null = null;

  get picture(): AnyPicture | null {
    return this.shown;
  }

  set picture(next: AnyPicture | null | undefined) {
    const picture = next ?? null;
    this.node.visual = this;
    if (picture === this.shown) return;
    this.shown = picture;
    if (picture && (this.fit || (this.node.width === 0 && this.node.height === 0))) {
      this.node.setSize(picture.width, picture.height);
    }
    this.node.changed(Change.visual);
  }

  set(data: SpriteData) {
    this.fit = data.fit ?? false;
    this.picture = data.picture;
  }
}
