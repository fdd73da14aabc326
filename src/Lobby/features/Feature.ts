import type { IconName } from '../../art/iconNames';
import { type Component, type ComponentClass, type NodeData, part } from '../../engine';
import type { LobbyNodes } from '../LobbyNodes';
import type { LobbyScene } from '../LobbyScene';

/** A button that leads to a feature. */
export interface Entry {
  name: string;
  /** The caption by which the lobby handles a press. */
  caption: string;
  words: string;
  icon: IconName;
}

/** A feature of the lobby: its button, what a press does, and its panel. */
export interface Feature {
  entry?: Entry;
  /** Whether the feature can be used now; otherwise its button is hidden. */
  isThere(lobby: LobbyScene): boolean;
  /** Handlers of buttons, by caption. */
  obeys: Readonly<Record<string, (lobby: LobbyScene) => void>>;
  /** The tree of the panel, which stands in the scene. */
  tree?: NodeData;
  /** Further members that the scene gets. */
  brings?: Readonly<Record<string, unknown>>;
}

/** The names of the scene's members for panels, with the type of each. */
type Panels = {
  [Name in keyof LobbyNodes as null extends LobbyNodes[Name] ? Name : never]: Extract<
    LobbyNodes[Name],
    Component
  >;
};

interface PanelFeature<Panel extends Component> {
  entry?: Entry;
  obeys?: Readonly<Record<string, (panel: Panel) => void>>;
  /** The panel's component and tree. Without them the button is hidden. */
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
