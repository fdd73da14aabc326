/*
 * Builds the node data for the tool bar: a back button spread over 4000 by 4000 units, the button
 * for the bar, and the bar with a cell for each offered tool. Each click reaches the same
 * `onClickEvent` of the given component, which tells them apart by the command: 'space', 'toolBar'
 * or a key of `tools`. The component is handed its nodes by name, so the names in `use` and in
 * `children` must agree.
 */
import { toolButton } from '../../../art';
import type { IconName } from '../../../art/iconNames';
import { loadingBox } from '../../../art/parts/notices';
import { type ComponentClass, Layout, type NodeData, node, to, use } from '../../../engine';
import { BackButton } from '../../../Public/BackButton';
import type { TableTools } from './TableTools';

/**
 * Node name, icon and caption. The key doubles as the command sent on a click.
 */
const tools = {
  set: ['ButtonSet', 'gear-six-fill', '设置'],
  robot: ['ButtonRobot', 'robot-fill', '托管'],
  left: ['ButtonLeft', 'door-open-fill', '离开'],
} as const satisfies Record<string, [string, IconName, string]>;

/**
 * The tool bar, hidden above the upper edge until its button is pressed. Games without a trustee leave that
 * tool out.
 */
export function toolbarNode(
  type: ComponentClass<TableTools>,
  offered: readonly (keyof typeof tools)[] = ['set', 'robot', 'left'],
): NodeData {
  const click = (command: string) => to<TableTools>(type, 'onClickEvent', command);
  return {
    name: 'ToolbarLayer',
    align: { top: 0, right: 54 },
    components: [
      use(type, {
        m_pImgBack: node('space'),
        m_pImgToolbar: node('bar'),
        m_pBtnToolbar: node('ButtonToolbar'),
      }),
    ],
    children: [
      { name: 'space', size: [4000, 4000], components: [use(BackButton, { click: click('space') })] },
      // Higher than its picture, because it leaves the screen by its own height.
      {
        name: 'ButtonToolbar',
        pos: [0, -46],
        size: [56, 84],
        children: [toolButton('list-bold', 'felt', { name: 'button', click: click('toolBar') })],
      },
      {
        name: 'bar',
        anchor: [0.5, 0],
        size: [92, 0],
        sprite: { picture: loadingBox() },
        components: [use(Layout, { type: 'vertical', padding: 20 })],
        children: offered.map((command) => {
          // For 'robot' this gives a cell ButtonRobot whose button sends 'robot'.
          const [name, icon, words] = tools[command];
          return {
            name,
            size: [56, 98],
            children: [
              toolButton(icon, 'felt', { name: 'button', words, pos: [0, 15], click: click(command) }),
            ],
          };
        }),
      },
    ],
  };
}
