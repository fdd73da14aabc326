import type { Node, Toggle } from '../../engine';
import type { RuleLayer } from './RuleLayer';

/** One thing to choose. */
export interface Option<ToggleName extends string = string> {
  /** The dialog's member that holds it. */
  toggle: ToggleName;
  /** Its node. */
  name: string;
  text: string;
  /** What it tells the dialog when it is chosen; switches say nothing. */
  word?: string;
}

/** With a group one of the options is chosen, else each is a switch. */
export interface Line<ToggleName extends string = string, PanelName extends string = string> {
  panel: PanelName;
  group?: string;
  caption: string;
  options: readonly Option<ToggleName>[];
}

/**
 * Where a value of the rule text comes from: always the same number, a switch (1 or 0), what each toggle of a
 * group stands for, or something that the frame knows.
 */
export type Source<ToggleName extends string = string> =
  number | ToggleName | { readonly [Name in ToggleName]?: number } | ((dialog: RuleLayer) => number);

/** All that one dialog has of its own. */
export interface RuleTable<ToggleName extends string = string, PanelName extends string = string> {
  lines: readonly Line<ToggleName, PanelName>[];
  /** The keys of the rule text, in the order in which they are written. */
  keys: { readonly [key: string]: Source<ToggleName> };
  /** What an older text means that lacks a key; 0 for all others. */
  absent: { readonly [key: string]: number };
}

type MembersOf<T, V> = { [K in keyof T]: T[K] extends V ? K : never }[keyof T] & string;
export type RuleTableOf<T extends RuleLayer> = RuleTable<MembersOf<T, Toggle>, MembersOf<T, Node>>;

export const baseScore = (dialog: RuleLayer) => dialog.baseScore;
export const fee = (dialog: RuleLayer) => dialog.fee;
