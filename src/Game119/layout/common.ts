/*
 * Small helpers for the layouts: the view numbers, click handlers for scene commands, and lists of
 * numbered nodes.
 */
import { type NodeData, to } from '../../engine';
import { GameScene119 } from '../GameScene119';

export const views = [0, 1, 2, 3];
export const obey = (command: string) => to(GameScene119, 'OnClickEvent', command);

export const list = (count: number, make: (index: number) => NodeData) =>
  Array.from({ length: count }, (_, i) => make(i));
