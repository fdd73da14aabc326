import { closeMargin } from '../../art';
import { drawerPaper } from '../../art/panels/frames';
import { plain, veil } from '../../art/parts/notices';
import { roundButton, roundLooks } from '../../art/parts/roundButton';
import { BlockInput, type NodeData, node, type Receivers, type Use, use } from '../../engine';
import type { Popup } from '../Popup';
import { popup } from '../popupNodes';
import { Beside } from './Beside';
import { Drawer } from './Drawer';

interface Slide {
  /** Called by a touch beside the panel. */
  beside: Receivers;
  components: readonly Use[];
  /** Set for a panel over another one, which has darkened the screen already. */
  isSecond?: boolean;
  from?: Popup['from'];
}

/**
 * A large panel that slides in over the darkened screen; its red cross, or a touch beside it, sends it back.
 */
export function slidePanel(
  name: string,
  panel: NodeData,
  { beside, components, isSecond = false, from = 'right' }: Slide,
): NodeData {
  const solid = { ...panel, components: [use(BlockInput), ...(panel.components ?? [])] };
  return {
    ...popup(name, solid, [use(Beside, { click: beside }), ...components], { from }),
    sprite: { picture: veil(isSecond ? 'second' : 'popup') },
  };
}

/** The room that a drawer has for its content; it is as high as the screen. */
export const drawerWidth = 424;

/**
 * A panel of paper at the screen's edge, for use during a game, which stays visible. The knob on its edge or
 * a touch beside it closes it. Its content is placed from its middle, or aligned to its edges.
 */
export function drawer(
  name: string,
  children: readonly NodeData[],
  { beside, components, keepsEdge }: Slide & Partial<Pick<Drawer, 'keepsEdge'>>,
): NodeData {
  const knob: NodeData = {
    name: 'close',
    align: { left: -59, centerY: 0 },
    touchMargin: closeMargin,
    sprite: { picture: roundButton('caret-right-bold', 'felt', 54) },
    button: { click: beside, looks: roundLooks('caret-right-bold', 'felt', 54) },
  };
  const panel: NodeData = {
    name: 'panel',
    size: [drawerWidth, 720],
    align: { right: 24, top: 0, bottom: 0 },
    children: [
      {
        name: 'paper',
        align: { left: -32, right: -124, top: 0, bottom: 0 },
        sprite: { picture: drawerPaper('right') },
        components: [use(BlockInput)],
      },
      knob,
      ...children,
    ],
  };
  const parts = [use(Beside, { click: beside }), use(Drawer, { panel: node('panel'), keepsEdge })];
  return {
    ...popup(name, panel, [...parts, ...components], { from: 'right' }),
    sprite: { picture: plain('rgba(4,26,24,.34)') },
  };
}
