/** The palette. Gold means "do this", red means win, danger or news; everything else is calm. */
export const colour = {
  silk50: '#FFFAEC',
  silk200: '#F4E2BD',
  silk300: '#E8CB95',
  silk400: '#D3AA67',
  silk500: '#AD7F3F',
  ink300: '#B09C84',
  ink500: '#7A6552',
  ink700: '#4E3D30',
  ink900: '#2B211A',
  jade100: '#CFE6D6',
  jade300: '#7DBFA3',
  jade400: '#43A086',
  jade500: '#23826C',
  jade600: '#196A59',
  jade700: '#125347',
  jade800: '#0D3F38',
  jade900: '#082C29',
  blue300: '#7FB0CB',
  blue400: '#4489AE',
  blue500: '#2A6D94',
  blue600: '#1E5577',
  blue700: '#16415C',
  blue800: '#102F44',
  red300: '#F0917A',
  red400: '#E0634A',
  red500: '#C9442F',
  red600: '#A63323',
  red700: '#7F2418',
  gold100: '#FFF1C4',
  gold200: '#FFE08A',
  gold300: '#FFCB55',
  gold400: '#F4AE2E',
  gold500: '#D98D15',
  gold600: '#A9670B',
  gold700: '#774506',
  plum500: '#7A4668',
  plum600: '#5E3450',
  plum700: '#43243A',
} as const;

/** Text colours by what lies under them. White on gold and gold on paper are never readable. */
export const textOn = {
  paper: colour.ink900,
  paperSecond: colour.ink700,
  paperHint: colour.ink500,
  link: colour.blue600,
  dark: '#FFF6DC',
  darkNumber: colour.gold300,
  gold: '#4A2A05',
  colour: '#FFFDF3',
} as const;

/** Won and lost points, on paper and on felt. */
export const points = {
  paper: { gain: colour.red500, loss: colour.jade600 },
  felt: { gain: colour.gold300, loss: '#CFE6F2' },
} as const;

/** A `#rrggbb` colour with an opacity of 0 to 1. */
export function alpha(hex: string, opacity: number) {
  const [r, g, b] = channels(hex);
  return `rgba(${r},${g},${b},${opacity})`;
}

/** `share` 0 is the first colour, 1 the second. */
export function blend(first: string, second: string, share: number) {
  const to = channels(second);
  const mixed = channels(first).map((value, i) => Math.round(value * (1 - share) + to[i] * share));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/** A `#rrggbb` colour as the number that labels and tints take. */
export function numeric(hex: string) {
  return Number.parseInt(hex.slice(1), 16);
}

function channels(hex: string) {
  const value = numeric(hex);
  return [value >> 16, (value >> 8) & 255, value & 255];
}
