/*
 * Builds the node data of the controls: sliders, progress bars, toggles, options, tabs and text
 * fields. Each function spreads the caller's place before its own sprite, components and size, so
 * a caller can move or name a control but not replace its workings. The components find their
 * moving parts through child names such as 'fill', 'knob', 'mark' and 'text', so a child's name
 * and the reference to it must change together.
 */
import {
  EditBox,
  type NodeData,
  node,
  ProgressBar,
  part,
  type Receivers,
  Slider,
  Sprite,
  Toggle,
  ToggleGroup,
  use,
} from '../engine';
import { colour, numeric, textOn } from './colours';
import { text } from './nodes';
import {
  checkBox,
  chosenTab,
  input,
  radio,
  sliderFill,
  sliderKnob,
  sliderTrack,
  tabText,
  tabTrack,
  toggle,
} from './parts/controls';
import { progressFill, progressTrack } from './parts/notices';

/**
 * Leaves out the fields that the builders fill themselves, so that passing one is a type error
 * instead of a value silently overwritten.
 */
type Place = Omit<NodeData, 'sprite' | 'label' | 'button' | 'size' | 'components'>;
type ToggleData = Partial<Pick<Toggle, 'isChecked' | 'check' | 'click'>>;
type OptionData = Place & ToggleData & { width?: number; height?: number };

/** A volume and the like, from 0 to 1. */
export function slider(width: number, { slide, ...place }: Place & { slide?: Receivers } = {}): NodeData {
  // Track and fill share one size, so a full bar covers the track exactly. `as const` keeps it a
  // pair; without it the type would be a list of numbers of any length.
  const size = [width, 14] as const;
  return {
    ...place,
    size,
    sprite: { picture: sliderTrack() },
    components: [use(Slider, { slide, handle: node('knob'), bar: part(ProgressBar, 'fill') })],
    children: [
      { name: 'fill', size, sprite: { picture: sliderFill() }, components: [use(ProgressBar)] },
      { name: 'knob', sprite: { picture: sliderKnob() } },
    ],
  };
}

/** How far something has come; the component stands on the node itself. */
export function progressBar(width: number, place: Place = {}): NodeData {
  // One sprite serves both the bar and its cap, so the two have the same paint.
  const fill = { picture: progressFill() };
  // The fill is 6 smaller than the track both ways, which leaves a rim: a width of 200 gives a
  // fill of 194 by 14 in a track of 200 by 20.
  return {
    ...place,
    size: [width, 20],
    sprite: { picture: progressTrack() },
    components: [use(ProgressBar, { bar: part(Sprite, 'fill'), cap: node('cap') })],
    children: [
      { name: 'fill', size: [width - 6, 14], sprite: fill },
      { name: 'cap', size: [14, 14], sprite: fill },
    ],
  };
}

/** On and off. */
export function switchToggle({ isChecked, check, click, ...place }: Place & ToggleData = {}): NodeData {
  // The node itself carries the picture for off, and the child on top of it the picture for on.
  // The toggle is given only that child as its check mark, so the off picture stays underneath.
  return {
    ...place,
    sprite: { picture: toggle(false) },
    components: [use(Toggle, { isChecked, check, click, checkMark: node('mark') })],
    children: [{ name: 'mark', sprite: { picture: toggle(true) } }],
  };
}

/** A choice with its words, which can be pressed too: round for one of several, square for each by itself. */
export function option(
  kind: 'radio' | 'check',
  words: string,
  { isChecked, check, click, width = 180, height = 44, ...place }: OptionData = {},
): NodeData {
  // Both painters take the same flag, false for the empty shape and true for the marked one, so
  // the rest need not know which kind it is.
  const box = kind === 'radio' ? radio : checkBox;
  // Positions count from the middle of the node, so this is 20 in from its left edge: a width of
  // 180 puts box and mark at -70, and the words start at -38.
  const x = -width / 2 + 20;
  // The touch margin stands before the spread, so a caller may change it; the size stands after it
  // and follows `width` and `height` only.
  return {
    touchMargin: 4,
    ...place,
    size: [width, height],
    components: [use(Toggle, { isChecked, check, click, checkMark: node('mark') })],
    children: [
      { name: 'box', pos: [x, 0], sprite: { picture: box(false) } },
      { name: 'mark', pos: [x, 0], sprite: { picture: box(true) } },
      text(words, 26, textOn.paper, {
        name: 'text',
        pos: [x + 32, 0],
        anchor: [0, 0.5],
        style: { bold: true },
      }),
    ],
  };
}

/** Pages side by side, each with its name, its words and what a touch on it calls. */
export function tabs(
  pages: readonly { name: string; words: string; click?: Receivers; check?: Receivers }[],
  { width = 164, ...place }: Place & { width?: number } = {},
): NodeData {
  // The tabs are spread evenly around the middle: three pages of 164 stand at -164, 0 and 164 in a
  // track of 504, whose extra 12 leaves 6 at each end. The group sits on the track and the toggles
  // on its children. `looks` is keyed by the child name 'text', which recolours the words of the
  // checked tab. No pages give a bare track 12 wide.
  return {
    ...place,
    size: [pages.length * width + 12, 60],
    sprite: { picture: tabTrack() },
    components: [use(ToggleGroup)],
    children: pages.map(({ name, words, click, check }, i) => ({
      name,
      pos: [(i - (pages.length - 1) / 2) * width, 0],
      size: [width, 60],
      components: [
        use(Toggle, {
          click,
          check,
          checkMark: node('mark'),
          looks: { checked: { text: numeric(tabText.chosen) } },
        }),
      ],
      children: [
        { name: 'mark', size: [width, 48], sprite: { picture: chosenTab() } },
        text(words, 28, tabText.other, { name: 'text', style: { bold: true } }),
      ],
    })),
  };
}

/** A line to write in. */
export function textField(
  width: number,
  {
    hint,
    kind,
    maxLength,
    autocomplete,
    isTalk,
    began,
    changed,
    ended,
    ...place
  }: Place &
    Partial<
      Pick<EditBox, 'hint' | 'kind' | 'maxLength' | 'autocomplete' | 'isTalk' | 'began' | 'changed' | 'ended'>
    >,
): NodeData {
  // The component takes colours as numbers, not as `#rrggbb`, hence `numeric`.
  const style = { fontSize: 26, color: numeric(textOn.paper), bold: true };
  return {
    ...place,
    size: [width, 60],
    sprite: { picture: input() },
    components: [
      use(EditBox, {
        hint,
        kind,
        maxLength,
        autocomplete,
        isTalk,
        began,
        changed,
        ended,
        style,
        padding: 20,
        hintColor: numeric(colour.ink500),
        focusLook: { picture: input('focus') },
      }),
    ],
  };
}
