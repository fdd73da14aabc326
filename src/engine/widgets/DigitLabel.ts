/*
 * Turns a text into a row of sprites, one for each character that has a picture. New text, digits
 * or spacing lead to the same layout pass, which first sizes the node and then places child nodes
 * that it keeps and reuses.
 */
import { Component } from '../Component';
import { Node } from '../Node';
import type { PictureSource } from '../picture';
import { Sprite } from './Sprite';

/** Shows a number with painted digits: clocks and scores change often, and text is slow to draw. */
export class DigitLabel extends Component {
  static override id = 'DigitLabel';
  private words = '';
  private pictures: PictureSource = () => undefined;
  private gap = 0;
  private places: Sprite[] = [];

  get text(): string {
    return this.words;
  }

  set text(value: string | number) {
    const words = String(value);
    if (words === this.words) return;
    this.words = words;
    this.lay();
  }

  /** Finds the picture of a character; one without a picture takes no room. */
  get digits() {
    return this.pictures;
  }

  /**
   * Unlike text and spacing, this lays the row again even when it is given the same source.
   */
  set digits(source: PictureSource) {
    this.pictures = source;
    this.lay();
  }

  get spacing() {
    return this.gap;
  }

  set spacing(value: number) {
    if (value === this.gap) return;
    this.gap = value;
    this.lay();
  }

  private lay() {
    const { node, gap } = this;
    const pictures = [...this.words].map((char) => this.pictures(char)).filter((one) => one !== undefined);
    // Starting at -gap leaves gaps only between neighbours: widths 20 and 20 with a gap of 2 give
    // -2 + 22 + 22 = 42.
    const width = pictures.reduce((sum, picture) => sum + picture.width + gap, -gap);
    node.setSize(Math.max(0, width), Math.max(0, ...pictures.map((picture) => picture.height)));
    let x = node.box.x;
    const y = node.box.y + node.height / 2;
    // Goes on over places left from a longer text: after "100", "99" hides the third one and keeps
    // it for later.
    for (let i = 0; i < Math.max(pictures.length, this.places.length); i++) {
      const picture = pictures[i];
      const place = (this.places[i] ??= this.addPlace());
      place.node.active = picture !== undefined;
      if (!picture) continue;
      place.picture = picture;
      place.node.setPosition(x + picture.width / 2, y);
      x += picture.width + gap;
    }
  }

  private addPlace() {
    const place = new Node('digit');
    this.node.addChild(place);
    return place.addComponent(Sprite, (sprite) => (sprite.fit = true));
  }
}
