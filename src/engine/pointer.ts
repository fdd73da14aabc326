import { page } from './page';
import type { Stage } from './Stage';

/**
 * Brings the browser's pointers to the stage. Handlers of screens run inside the
 * browser's own event, or it would not let them open windows, copy or play sound.
 * Returns the end of listening.
 */
export function listenToPointer(canvas: HTMLCanvasElement, stage: Stage) {
  const { input } = stage;
  const ending = new AbortController();
  const { signal } = ending;
  const on = (type: string, handle: (event: PointerEvent) => void) =>
    canvas.addEventListener(type as 'pointerdown', handle, { signal });
  const at = (event: MouseEvent) => page.toWorld(event.clientX, event.clientY);
  /** A mouse reports each press once, and people double-click faster than they touch twice. */
  const fingersOf = ({ pointerType }: PointerEvent) => (pointerType === 'mouse' ? input : input.glass);

  on('pointerdown', (event) => {
    if (event.button !== 0) return;
    hold(canvas, event.pointerId);
    const { x, y } = at(event);
    fingersOf(event).down(event.pointerId, x, y, event.timeStamp / 1000);
  });
  on('pointermove', (event) => {
    const point = at(event);
    fingersOf(event).move(event.pointerId, point.x, point.y, event.timeStamp / 1000);
    if (event.pointerType === 'mouse') canvas.style.cursor = input.hover(point) ? 'pointer' : '';
  });
  on('pointerup', (event) => {
    const { x, y } = at(event);
    if (event.button === 0) fingersOf(event).up(event.pointerId, x, y, event.timeStamp / 1000);
  });
  on('pointercancel', (event) => fingersOf(event).cancel(event.pointerId));
  on('lostpointercapture', (event) => fingersOf(event).cancel(event.pointerId));
  on('pointerleave', () => input.hover(null));
  canvas.addEventListener('contextmenu', (event) => event.preventDefault(), { signal });
  canvas.addEventListener(
    'wheel',
    (event) => {
      event.preventDefault();
      // Some browsers count lines, not pixels.
      const unit = (event.deltaMode === WheelEvent.DOM_DELTA_LINE ? 32 : 1) / page.scale;
      input.wheel(at(event), event.deltaX * unit, event.deltaY * unit);
    },
    { signal, passive: false },
  );
  // Browsers send it after a touch, too, and would take the keyboard from the box that has just got it. Otherwise it
  // stays: a game in a frame gets the keys by it.
  const keepKeyboard = (event: MouseEvent) => {
    if (input.writer && !(event.target instanceof HTMLInputElement)) event.preventDefault();
  };
  window.addEventListener('mousedown', keepKeyboard, { signal });
  const loseAll = () => input.cancelAll();
  window.addEventListener('blur', loseAll, { signal });
  document.addEventListener('visibilitychange', loseAll, { signal });
  window.addEventListener(
    'keydown',
    (event) => {
      if (isForInputMethod(event) || event.defaultPrevented) return;
      if (event.key === 'Escape') {
        // Who holds the key goes one step back, not past what that opens.
        if (!event.repeat) stage.goBack();
      } else if (!(input.writer || event.ctrlKey || event.altKey || event.metaKey))
        stage.events.emit('key', event);
    },
    { signal },
  );
  return () => ending.abort();
}

/**
 * Whether a key chooses or drops what an input method has composed. Only its code tells: Safari sends such a key when
 * that is over already, and phone keyboards keep the last word in composition while other keys are pressed.
 */
export const isForInputMethod = ({ keyCode }: KeyboardEvent) => keyCode === 229;

/** Without this the canvas never hears again of a finger that leaves it. */
function hold(canvas: HTMLCanvasElement, pointer: number) {
  try {
    canvas.setPointerCapture(pointer);
  } catch {
    // The pointer has gone already; its end comes by itself.
  }
}
