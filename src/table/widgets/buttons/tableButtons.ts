/*
 * Turns a table's button places into nodes at the paths where its scene looks for them. For each
 * known button, `tableButtons` takes the path from the traits, the place and the command from the
 * caller, and the look from `makers`. It then adds red points to the buttons that have a path for
 * one, and `atPaths` joins everything into a tree.
 */
import { text, textButton, toolButton } from '../../../art';
import { textOn } from '../../../art/colours';
import type { IconName } from '../../../art/iconNames';
import { redDot } from '../../../art/parts/badges';
import { checkBox } from '../../../art/parts/controls';
import { type NodeData, node, type Receivers, Toggle, use } from '../../../engine';
import type { TableNodes } from '../../TableTraits';
import { atPaths } from '../atPaths';

/** Commands of the buttons in most games. */
const usualCommands = {
  friends: 'friend',
  onlookers: 'lookon',
  dissolve: 'disroom',
  dissolveMatch: 'dismatch',
  askForCards: 'LookCard',
  changeTable: '换桌',
  ready: '准备',
  cancelTrustee: '取消托管',
  voice: 'voice',
  chat: 'talk',
} as const satisfies Partial<Record<keyof TableNodes, string>>;

type TableButton = keyof typeof usualCommands;
export type ButtonPlaces = Partial<Record<TableButton, NodeData>>;
type Make = (place: NodeData, click: Receivers) => NodeData;

const feltTool =
  (icon: IconName): Make =>
  (place, click) =>
    toolButton(icon, 'felt', { ...place, click });

/**
 * The order here is the order in which the buttons are built, whatever the order of the given
 * places.
 */
const makers: Record<TableButton, Make> = {
  friends: feltTool('users-three-fill'),
  onlookers: feltTool('eye-fill'),
  dissolve: feltTool('door-open-fill'),
  dissolveMatch: feltTool('door-open-fill'),
  askForCards,
  changeTable: (place, click) => textButton('jade', '换桌', { ...place, click }),
  ready: (place, click) => textButton('gold', '准备', { ...place, click }),
  // A place may change the size, but not the hidden start, because `active` comes after the
  // spread.
  cancelTrustee: (place, click) =>
    textButton('gold', '取消托管', { size: [240, 76], ...place, active: false, click }),
  voice: feltTool('microphone-fill'),
  chat: feltTool('chat-circle-dots-fill'),
};

/**
 * The buttons that all tables have, at the given places; one without a place is left out. Their paths come
 * from the scene's traits, so that the scene finds them.
 */
export function tableButtons(
  click: (command: string) => Receivers,
  nodes: TableNodes,
  places: ButtonPlaces,
  commands: Partial<Record<TableButton, string>> = {},
): NodeData[] {
  // A game's own commands replace the usual ones; the others stay.
  const says: Record<TableButton, string> = { ...usualCommands, ...commands };
  const buttons = (Object.keys(makers) as TableButton[]).flatMap((name) => {
    const [path, place] = [nodes[name], places[name]];
    // A button needs both a path and a place.
    return path && place ? [[path, makers[name](place, click(says[name]))] as const] : [];
  });
  // A point is added only below a button that was built; otherwise `atPaths` would make an empty
  // group the size of the screen in the button's stead. The slash keeps a path such as `a/bc/dot`
  // from matching a button at `a/b`.
  const points = [nodes.friendsPoint, nodes.onlookersPoint].flatMap((path) =>
    path && buttons.some(([button]) => path.startsWith(`${button}/`)) ? [[path, redPoint] as const] : [],
  );
  return atPaths([...buttons, ...points]);
}

/** Marks a button behind which there is something new. */
const redPoint: NodeData = { pos: [20, 20], active: false, sprite: { picture: redDot() } };

/** An onlooker's switch to ask for the player's cards. */
function askForCards(place: NodeData, click: Receivers): NodeData {
  // The mark lies exactly over the empty box, so the toggle needs only this one node to show its
  // state.
  return {
    ...place,
    active: false,
    size: [180, 44],
    components: [use(Toggle, { click, checkMark: node('mark') })],
    children: [
      { name: 'box', pos: [-70, 0], sprite: { picture: checkBox(false) } },
      { name: 'mark', pos: [-70, 0], sprite: { picture: checkBox(true) } },
      text('申请看牌', 24, textOn.dark, {
        name: 'text',
        pos: [-40, 0],
        anchor: [0, 0.5],
        style: { bold: true },
      }),
    ],
  };
}
