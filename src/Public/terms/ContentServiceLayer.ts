import { text } from '../../art';
import { textOn } from '../../art/colours';
import { g_the_global_data } from '../../base/class_global_data';
import { Component, instantiate, type Label, type Node, type ScrollView } from '../../engine';
import { Popup } from '../Popup';
import { terms } from './terms';

/** The terms of service on page 1, the privacy guide on page 2. */
export class ContentServiceLayer extends Component {
  static override id = 'ContentServiceLayer';
  title!: Label;
  view!: ScrollView;
  /** Holds the paragraphs: a text of many screens in one label would be too large for a phone. */
  page!: Node;

  ShowLayer(show: boolean, page = 1) {
    if (show) {
      this.write(page);
      this.part(Popup).open();
    } else this.part(Popup).close();
  }

  OnClickClose() {
    g_the_global_data.playMusic('button');
    this.ShowLayer(false);
  }

  private write(number: number): void {
    const found = terms(g_the_global_data._str_pruduct_name)[number];
    if (!found) return;
    this.title.text = found.title;
    this.page.destroyChildren();
    for (const line of found.lines) this.page.addChild(instantiate(paragraph(line, this.page.width)));
    this.view.scrollTo(0);
  }
}

function paragraph(words: string, width: number) {
  const isHeading = !words.endsWith('。');
  const style = { overflow: 'wrap', align: 'left', bold: isHeading } as const;
  return text(words, isHeading ? 26 : 24, isHeading ? textOn.paper : textOn.paperSecond, {
    size: [width, 0],
    style,
  });
}
