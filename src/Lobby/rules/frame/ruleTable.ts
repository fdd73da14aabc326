import type { Node, Toggle } from '../../../engine';
import type { RuleLayer } from './RuleLayer';

/** An option of a line. */
interface Option {
  text: string;
  /** Its value in the rule text. */
  value: number;
  /** The word that its handler gets; by default its text. */
  word?: string;
  /** The name of its node, if that differs from the dialog's member. */
  name?: string;
  /** Set for the option that is chosen at first; by default it is the first one. */
  isUsual?: true;
}

/**
 * A line of options, by the dialog's members for them. Either one is chosen (`oneOf`), or each is a switch.
 */
export interface Line<Name extends string = string, PanelName extends string = string> {
  caption: string;
  oneOf?: { readonly [One in Name]?: Option };
  switches?: { readonly [One in Name]?: Pick<Option, 'text' | 'name'> };
  /** The member for the whole line, and the name of the node around `oneOf`. */
  panel?: PanelName;
  group?: string;
  /** The member for a label beside the options that explains the chosen one. */
  explains?: string;
  /** The text in place of the line while its panel is hidden. */
  without?: string;
}

/**
 * Where a value of the rule text comes from: a fixed number, a switch (1 or 0), the chosen option of a line,
 * or one of these that the dialog decides on.
 */
export type Source<Name extends string = string, Dialog = never> =
  number | Name | Pick<Line<Name>, 'oneOf'> | ((dialog: Dialog) => Source<Name>);

/** The keys of a rule text, in the order in which they are written. */
export type Keys<Name extends string = string, Dialog = never> = {
  readonly [key: string]: Source<Name, Dialog>;
};

/** The description of one rule dialog. */
export interface RuleTable<Name extends string = string, PanelName extends string = string, Dialog = never> {
  lines: readonly Line<Name, PanelName>[];
  keys: Keys<Name, Dialog>;
  /** The rule text for two players, where they play another game. */
  forTwo?: Keys<Name, Dialog>;
  /**
   * The stored keys that are restored when the dialog opens, in this order, with the values for older
   * texts that lack them.
   */
  restores: { readonly [key: string]: number };
  /** The text that stands in place of the fee when it cannot be chosen. */
  withoutFee?: string;
  /** Whether fee and base score make a sound like the other options. */
  clicks?: true;
}

type MembersOf<T, V> = { [K in keyof T]: T[K] extends V ? K : never }[keyof T] & string;
export type RuleTableOf<T extends RuleLayer> = RuleTable<MembersOf<T, Toggle>, MembersOf<T, Node>, T>;
