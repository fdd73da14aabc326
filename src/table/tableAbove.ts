import type { Component } from '../engine';
import { TableScene } from './TableScene';

/** The table around a widget; null for heads that are shown elsewhere, as in the gallery. */
export const tableAbove = <Scene extends TableScene = TableScene>({ node }: Component) =>
  node.getComponentAbove(TableScene) as Scene | null;
