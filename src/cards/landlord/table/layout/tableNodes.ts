/*
 * Holds the parts of the layout that don't depend on the table's description, apart from the nodes
 * beside the time. landlordScene puts them into its tree and uses obeyOf to connect buttons to the
 * scene component. Texts such as Room and Time start empty.
 */
import { text } from '../../../../art';
import { textOn } from '../../../../art/colours';
import { feltPlate } from '../../../../art/parts/plates';
import { felt } from '../../../../art/scenery/felt';
import { backdrop } from '../../../../art/scenery/field';
import { type Align, type ComponentClass, type NodeData, to } from '../../../../engine';
import type { LandlordScene } from '../LandlordScene';

/**
 * Zero distance to all four edges stretches a node over its whole parent.
 */
export const wholeScreen: Align = { left: 0, right: 0, top: 0, bottom: 0 };

type Obey = (command: string) => ReturnType<typeof to>;
/**
 * Takes the scene class first, so that the builders need only a command word afterwards.
 */
export const obeyOf =
  (scene: ComponentClass<LandlordScene>): Obey =>
  (command) =>
    to<LandlordScene>(scene, 'OnClickEvent', command);

/**
 * Created once when the module loads and shared by every table that is built, so it must not be
 * changed in place.
 */
export const scenery: NodeData = backdrop(felt('cards'));

/** The upper left corner, with the room, the stakes and the time. */
export const corner = (besideTime: readonly NodeData[] = []): NodeData[] => [
  {
    name: 'MutipleBack',
    align: { left: 24, top: 18 },
    size: [252, 76],
    sprite: { picture: feltPlate('cards') },
    children: [
      text('', 22, '#FFEFC6', { name: 'Room', pos: [-108, 16], anchor: [0, 0.5], style: { bold: true } }),
      text('', 20, '#CFE0E8', { name: 'Mutiple', pos: [-108, -15], anchor: [0, 0.5] }),
    ],
  },
  {
    name: 'BatteryBack',
    align: { left: 258, top: 71 },
    children: [text('', 20, textOn.dark, { name: 'Time', anchor: [1, 0.5] }), ...besideTime],
  },
  {
    name: 'RuleBack',
    active: false,
    align: { centerX: 0, top: 118 },
    size: [0, 32],
    sprite: { picture: feltPlate('cards') },
    children: [text('', 20, '#CFE0E8', { name: 'Rule' })],
  },
];

export const buttonCommands = { onlookers: 'look', chat: 'message' };
