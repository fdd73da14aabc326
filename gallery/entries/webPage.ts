/*
 * Builds a gallery entry that shows a web page inside a titled panel, with a label below it for
 * what the page last reported. The entry's tree wires the component to the label and the web panel
 * by their paths, and the component then turns the panel's events into label text.
 */
import { textOn } from '../../src/art/colours';
import { text, titledPanel } from '../../src/art/nodes';
import { Component, Label, part, use, WebPanel } from '../../src/engine';
import type { Entry } from '../entries';
import page from '../page.xhtml?url&no-inline';

/** Shows the messages of the web page. */
class WebPageSample extends Component {
  static override id = 'gallery/WebPageSample';
  said!: Label;
  panel!: WebPanel;

  override onLoad() {
    // Each event overwrites the label, so a message that comes after loading replaces 'loaded'.
    this.panel.node.on('loaded', () => (this.said.text = 'loaded'), this);
    this.panel.node.on('failed', () => (this.said.text = 'failed'), this);
    this.panel.node.on('message', (data: string) => (this.said.text = data), this);
  }
}

const entry: Entry = {
  name: 'web page',
  create: () => ({
    name: 'Canvas',
    size: [1280, 720],
    components: [use(WebPageSample, { said: part(Label, 'panel/said'), panel: part(WebPanel, 'panel/web') })],
    children: [
      titledPanel('活动', {
        name: 'panel',
        size: [1000, 600],
        children: [
          {
            name: 'web',
            size: [900, 420],
            components: [use(WebPanel, { url: new URL(page, location.href).href })],
          },
          text('', 24, textOn.paper, { name: 'said', pos: [0, -240] }),
        ],
      }),
    ],
  }),
};
export default entry;
