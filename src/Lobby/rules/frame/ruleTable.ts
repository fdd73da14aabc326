import type { Node, Toggle } from '../../../engine';
import type { RuleLayer } from './RuleLayer';

/** One of several things to choose. */
interface Option {
  text: string;
  /** What it stands for in the rule text. */
  value: number;
  /** What it tells the dialog when it is chosen, if not its text. */
  word?: string;
  /** Its node, if that isn't called like the dialog's member. */
  name?: string;
  /** Chosen at first, in place of the one that stands first. */
  isUsual?: true;
}

/** Options side by side, by the members of the dialog that hold them: one is chosen, or each is a switch. */
export interface Line<Name extends string = string, PanelName extends string = string> {
  caption: string;
  oneOf?: { readonly [One in Name]?: Option };
  switches?: { readonly [One in Name]?: Pick<Option, 'text' | 'name'> };
  /** The member that holds them all, and the node of those that exclude each other. */
  panel?: PanelName;
  group?: string;
  /** The member, a label beside the options, for what the chosen one means. */
  explains?: string;
  /** What the line says while its panel is away. */
  without?: string;
}

/**
 * Where a value of the rule text comes from: always the same number, a switch (1 or 0), the option chosen in a
 * line, or whichever of these the dialog says.
 */
export type Source<Name extends string = string, Dialog = never> =
  number | Name | Pick<Line<Name>, 'oneOf'> | ((dialog: Dialog) => Source<Name>);

/** The keys of a rule text, in the order in which they are written. */
export type Keys<Name extends string = string, Dialog = never> = {
  readonly [key: string]: Source<Name, Dialog>;
};

/** All that one dialog has of its own. */
export interface RuleTable<Name extends string = string, PanelName extends string = string, Dialog = never> {
  lines: readonly Line<Name, PanelName>[];
  keys: Keys<Name, Dialog>;
  /** The rule text for two players, where they play another game. */
  forTwo?: Keys<Name, Dialog>;
  /** What is found again when the dialog opens, in this order; an older text that lacks a key means these values. */
  restores: { readonly [key: string]: number };
  /** Why there is no choice of the fee, where there may be none. */
  withoutFee?: string;
  /** Whether fee and base score can be heard like the other options. */
  clicks?: true;
}

type MembersOf<T, V> = { [K in keyof T]: T[K] extends V ? K : never }[keyof T] & string;
export type RuleTableOf<T extends RuleLayer> = RuleTable<MembersOf<T, Toggle>, MembersOf<T, Node>, T>;
