/*
 * Builds a row's menu: a button over the whole screen that calls `beside`, and on it a paper with
 * a button for each choice. The paper blocks input, so touches between its buttons don't reach
 * `beside`. `RowMenu` moves `place` at each opening and sets the paper's height and the buttons'
 * heights on it.
 */
import { textButton } from '../../art';
import { menuPaper } from '../../art/panels/papers';
import type { ButtonKind } from '../../art/parts/button';
import { BlockInput, Button, type NodeData, node, part, type Receivers, type Use, use } from '../../engine';
import { Z_ORDER } from '../overlays/zOrders';
import { Popup } from '../Popup';
import { wholeScreen } from '../popupNodes';
import { RowMenu } from './RowMenu';

interface Choice {
  /**
   * `RowMenu.openAt` picks the buttons to show by this name, so it must be unique within a menu.
   */
  name: string;
  kind: ButtonKind;
  words: string;
  click: Receivers;
}

/** A menu for the rows of a list; `beside` is called by a touch anywhere else. */
export const rowMenu = (
  name: string,
  choices: readonly Choice[],
  { beside, components }: { beside: Receivers; components: readonly Use[] },
): NodeData => ({
  name,
  active: false,
  z: Z_ORDER.panel,
  align: wholeScreen,
  button: { click: beside },
  components: [
    use(BlockInput),
    use(Popup, { panel: node('place/paper'), back: [part(Button)] }),
    use(RowMenu, { place: node('place'), paper: node('place/paper') }),
    ...components,
  ],
  children: [
    {
      name: 'place',
      children: [
        {
          name: 'paper',
          size: [116, 164],
          sprite: { picture: menuPaper() },
          components: [use(BlockInput)],
          children: choices.map(({ kind, words, ...button }) =>
            textButton(kind, words, { ...button, size: [92, 60], fontSize: 24 }),
          ),
        },
      ],
    },
  ],
});
