import { text } from '../../../art';
import { textOn } from '../../../art/colours';
import { feltPlate } from '../../../art/parts/plates';
import { Component, Label, type NodeData, part, use } from '../../../engine';

/** Room beside and above the words. */
const margin = [16, 8] as const;

/** A plate that is as large as its words. Without any it can't be seen. */
class NotePlate extends Component {
  static override id = 'table/NotePlate';
  words!: Label;

  override onLoad() {
    this.words.node.on('size', this.fit, this);
    this.fit();
  }

  private fit() {
    const { width, height } = this.words.node;
    this.node.visible = this.words.text !== '';
    this.node.setSize(width + 2 * margin[0], height + 2 * margin[1]);
  }
}

/** A note below a result, for its label `words`. It has a plate, because the last hand may lie there. */
export const note = (name: string, place: NodeData, words: Parameters<typeof text>[3] = {}): NodeData => ({
  name,
  anchor: [0, 0.5],
  ...place,
  sprite: { picture: feltPlate() },
  components: [use(NotePlate, { words: part(Label, 'words') })],
  children: [
    text('', 20, textOn.dark, {
      name: 'words',
      pos: [margin[0], 0],
      anchor: [0, 0.5],
      ...words,
      style: { bold: true, ...words.style },
    }),
  ],
});
