import { isPhone } from '../isPhone';
import { page } from '../page';
import { stage } from '../Stage';

/** The highest pixel ratio that is drawn. More could not be seen, but costs time and battery. */
const sharpest = 2;

/** The share of the height that a keyboard leaves at most. Of a lying page a browser's bars may take a third. */
const mostLeft = { upright: 0.75, lying: 0.6 };

/** Milliseconds in which both angle and size of a turned phone are there. */
const longestTurn = 1000;

/** The size of the page, and whether the screen stands across. */
interface Page {
  width: number;
  height: number;
  isAcross: boolean;
}

/**
 * Keeps the stage as large as `parent`, whatever happens to the window. A phone
 * held upright shows it lying on its side: many keep their screen locked.
 */
export function fitPage(parent: HTMLElement, resized: (pixelRatio: number) => void) {
  let [width, height, pixelRatio] = [0, 0, 0];
  /** Set while a phone's keyboard may still be closing. */
  let closing: ReturnType<typeof setTimeout> | null = null;
  /** The page as it was last seen without a keyboard, and not in the middle of a turn. */
  let seen: Page = { width, height, isAcross: false };
  /** Set while a phone may be in the middle of a turn. */
  let turning: ReturnType<typeof setTimeout> | undefined;
  const resize = () => {
    const ratio = Math.min(sharpest, devicePixelRatio || 1);
    // A part of a pixel at the window's edge is covered, too.
    const covering = (length: number) => Math.ceil(length * ratio - 0.01) / ratio;
    const box = parent.getBoundingClientRect();
    const w = covering(box.width);
    let h = covering(box.height);
    if (w === 0 || h === 0) return;
    const mayHaveKeyboard = isPhone() && (closing || document.activeElement instanceof HTMLInputElement);
    const now: Page = { width: w, height: h, isAcross: isAcross() };
    const { whole, mayBeTurning } = sinceSeen(seen, now);
    // At another width that is a guess, and the page may be lower.
    const least = w === seen.width || closing ? 1 : mostLeft[whole > w ? 'upright' : 'lying'];
    clearTimeout(turning);
    if (mayHaveKeyboard && h < whole * least) {
      // The rest is a keyboard's, with which some apps change the height step by step.
      if (closing) lookLater();
      h = whole;
    } else if (mayBeTurning) turning = setTimeout(() => (seen = now), longestTurn);
    else seen = now;
    // A scene that is still coming would show what there is of it.
    if (w === width && h === height && ratio === pixelRatio) return;
    [width, height, pixelRatio] = [w, h, ratio];
    turn(width, height);
    stage.resize(page.width, page.height, notchOf(page.element!));
    page.scale = page.height / stage.height;
    resized(pixelRatio);
  };
  /** The size counts once the keyboard is gone, and the height stands still. */
  const lookLater = () => {
    if (closing) clearTimeout(closing);
    closing = setTimeout(() => {
      closing = null;
      resize();
    }, 500);
  };
  new ResizeObserver(resize).observe(parent);
  parent.addEventListener('focusout', lookLater);
  // The page may have its new size before the screen tells of the turn.
  addEventListener('orientationchange', resize);
  onOtherPixelRatio(resize);
  resize();
}

/**
 * Judges by how a phone's page was `seen` how high it is without a keyboard now, and whether it may be in the middle of a
 * turn: the screen tells its new angle before the page has its new size, or after that.
 */
function sinceSeen(seen: Page, { width, height, isAcross }: Page) {
  const looksTurned = Math.abs(width - seen.height) < Math.abs(width - seen.width);
  // Beside another app the page may look turned, too, but mostly keeps its height.
  if (isAcross === seen.isAcross)
    return { whole: seen.height, mayBeTurning: looksTurned && height !== seen.height };
  if (width === seen.width) return { whole: seen.height, mayBeTurning: true };
  // After a turn it is about as high as it was wide, and beside another app at least as high as its shorter side was long.
  return { whole: looksTurned ? seen.width : Math.min(seen.width, seen.height), mayBeTurning: false };
}

/** Whether the screen stands on another side than usual. Safari before 16.4 tells it by the window alone. */
const isAcross = () => (screen.orientation?.angle ?? window.orientation) % 180 !== 0;

/** The width of the notch at the stage's sides. Only CSS knows it, so a margin reads it. */
function notchOf(element: HTMLElement) {
  const side = page.turned ? ['top', 'bottom'] : ['left', 'right'];
  element.style.scrollMarginTop = `max(${side.map((name) => `env(safe-area-inset-${name})`)})`;
  return Number.parseFloat(getComputedStyle(element).scrollMarginTop) || 0;
}

function turn(width: number, height: number) {
  const isTurned = height > width && isPhone();
  // A finger that rests on a tile would drag it out of the hand.
  if (isTurned !== page.turned) stage.input.cancelAll();
  page.turned = isTurned;
  [page.width, page.height] = page.turned ? [height, width] : [width, height];
  const { style } = page.element!;
  style.width = `${page.width}px`;
  style.height = `${page.height}px`;
  style.transform = page.turned ? `translateX(${width}px) rotate(90deg)` : '';
}

/** Calls `run` when the pixel ratio changes: a window that moves to another screen may keep its size. */
function onOtherPixelRatio(run: () => void) {
  const query = matchMedia(`(resolution: ${devicePixelRatio}dppx)`);
  const changed = () => {
    run();
    onOtherPixelRatio(run);
  };
  query.addEventListener('change', changed, { once: true });
}
