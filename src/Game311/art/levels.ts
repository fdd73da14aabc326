import { colour } from '../../art/colours';

/** Seven levels: the first three are quiet, the higher ones wear fins of gold. */
const levels = [
  { light: colour.jade300, dark: colour.jade600, glow: '#BFF3D8' },
  { light: colour.blue300, dark: colour.blue600, glow: '#BDE8FF' },
  { light: '#C79BC0', dark: colour.plum600, glow: '#F3CDEB' },
  { light: '#F7B07A', dark: '#C2562A', glow: '#FFD9B0' },
  { light: colour.red300, dark: colour.red600, glow: '#FFC9B4' },
  { light: colour.gold200, dark: colour.gold500, glow: '#FFF3B8' },
  { light: '#6F86A6', dark: '#131D2B', glow: '#FFE08A' },
] as const;

export const look = (level: number) => levels[Math.max(1, Math.min(levels.length, level)) - 1];
