/*
 * Gathers sample pictures of the interface parts into named sheets. Each sheet is a function, so
 * its pictures are asked for when that sheet is called, not when the module loads. A sheet calls
 * the part functions with the variants to show, and the order of its list is the order of the
 * pictures.
 */
import type { Picture } from '../../engine/picture';
import { colour } from '../colours';
import { iconNames } from '../iconNames';
import { icon } from '../icons';
import { numberBadge, redDot, seal } from './badges';
import { type ButtonKind, type ButtonState, button } from './button';
import { alarmClock, turnArrow, turnClock } from './clocks';
import {
  checkBox,
  chosenTab,
  input,
  radio,
  sliderFill,
  sliderKnob,
  sliderTrack,
  tabTrack,
  toggle,
} from './controls';
import { feltPill } from './feltPill';
import { barEntry, broadcastStrip, lobbyBar } from './lobbyBars';
import { coin, gem, moneyPill, plusMark } from './money';
import { loadingBox, loadingEmblem, loadingRing, progressFill, progressTrack, toast, veil } from './notices';
import { divider, panel, titlePlate } from './panel';
import { claimPlate, feltPlate, glow, waitPlate } from './plates';
import { closeButton, roundButton } from './roundButton';
import { listRow } from './rows';

/**
 * The type rejects a name that is no `ButtonKind`, but does not notice one that is left out: a new
 * kind must be added here by hand.
 */
const kinds: ButtonKind[] = ['gold', 'jade', 'blue', 'red', 'paper'];
/**
 * 'off' is left out of the product with `kinds`; the buttons sheet adds it singly.
 */
const states: ButtonState[] = ['normal', 'pressed', 'hover'];

/** All parts in all their states, by the sheet of the gallery that shows them. */
export const partSheets: Record<string, () => Picture[]> = {
  // The kinds come one after another, each in its three states: 5 × 3 = 15 pictures, then 10
  // single ones.
  buttons: () => [
    ...kinds.flatMap((kind) => states.map((state) => button(kind, state))),
    button('gold', 'off'),
    ...states.map((state) => roundButton('gear-six-fill', 'silk', 56, state)),
    ...states.map((state) => roundButton('chat-circle-dots-fill', 'felt', 60, state)),
    roundButton('list-bold', 'felt', 56, 'off'),
    closeButton(),
    closeButton('pressed'),
  ],
  popups: () => [
    panel(),
    panel('plain'),
    titlePlate(),
    divider(),
    toast(),
    loadingBox(),
    loadingEmblem(),
    loadingRing(),
    progressTrack(),
    progressFill(),
    veil(),
    veil('settlement'),
  ],
  // The three switches that are on come first, then the same three off.
  controls: () => [
    ...[true, false].flatMap((on) => [toggle(on), radio(on), checkBox(on)]),
    tabTrack(),
    chosenTab(),
    sliderTrack(),
    sliderFill(),
    sliderKnob(),
    input(),
    input('focus'),
    input('error'),
    listRow(),
    listRow('gold'),
  ],
  'tables and lobby': () => [
    turnClock(),
    turnArrow(),
    alarmClock(),
    feltPlate(),
    feltPlate('cards'),
    waitPlate(),
    claimPlate(),
    feltPill(),
    feltPill('off'),
    glow('claim'),
    glow('tile'),
    glow('turn'),
    redDot(),
    numberBadge(),
    seal('庄'),
    seal('房', 'blue'),
    seal('主', 'jade'),
    moneyPill(),
    coin(),
    gem(),
    plusMark(),
    barEntry(),
    broadcastStrip(),
    broadcastStrip('felt'),
    lobbyBar(),
  ],
  // Follows `iconNames`, so a new name there needs no change here.
  icons: () => iconNames.map((name) => icon(name, colour.jade600, 48)),
};
