import type { IconName } from '../../art/iconNames';
import { type Component, type ComponentClass, type NodeData, part } from '../../engine';
import type { LobbyNodes } from '../LobbyNodes';
import type { LobbyScene } from '../LobbyScene';

/** A button that leads to a feature. */
export interface Entry {
  name: string;
  /** What it says to the lobby. */
  caption: string;
  words: string;
  icon: IconName;
}

/** Something that the lobby leads to: a button, what that does, and the panel behind it. */
export interface Feature {
  entry?: Entry;
  /** Buttons that lead nowhere are hidden. */
  isThere(lobby: LobbyScene): boolean;
  /** What buttons say. */
  obeys: Readonly<Record<string, (lobby: LobbyScene) => void>>;
  /** A panel that stands in the scene. */
  tree?: NodeData;
  /** Members of the scene that come with it. */
  brings?: Readonly<Record<string, unknown>>;
}

/** The members of the scene that hold panels, with what the lobby asks of each. */
type Panels = {
  [Name in keyof LobbyNodes as null extends LobbyNodes[Name] ? Name : never]: Extract<
    LobbyNodes[Name],
    Component
  >;
};

interface PanelFeature<Panel extends Component> {
  entry?: Entry;
  obeys?: Readonly<Record<string, (panel: Panel) => void>>;
  /** Its component and its tree, once there are any. */
  panel?: readonly [type: ComponentClass<Panel>, tree: NodeData];
}

/** A feature that is a panel; the scene holds it by that name. */
export function panelFeature<Name extends keyof Panels>(
  name: Name,
  { entry, obeys = {}, panel }: PanelFeature<Panels[Name]>,
): Feature {
  const held = (lobby: LobbyScene) => lobby[name] as Panels[Name] | null;
  const open = (run: (panel: Panels[Name]) => void) => (lobby: LobbyScene) => {
    const there = held(lobby);
    if (there) run(there);
  };
  return {
    entry,
    isThere: (lobby) => held(lobby) !== null,
    obeys: Object.fromEntries(Object.entries(obeys).map(([caption, run]) => [caption, open(run)])),
    ...(panel && { tree: panel[1], brings: { [name]: part(panel[0], panel[1].name) } }),
  };
}
