import { isPhone } from '../isPhone';
import { layOver } from '../overlay';
import { page } from '../page';
import { isForInputMethod } from '../pointer';
import { stage } from '../Stage';
import type { EditBox } from './EditBox';

/** The browser's own text field, which brings keyboard, caret and input methods. */
export interface InputElement {
  write(text: string): void;
  follow(): void;
  /** Takes the keyboard. */
  focus(): void;
  /** Gives it back, and lets the box be seen. */
  rest(): void;
  close(): void;
}

/** Lays a text field over the box; nothing without a browser. */
export function openInputElement(box: EditBox): InputElement | null {
  if (!page.element) return null;
  const element = document.createElement('input');
  const ending = new AbortController();
  const on = <K extends keyof HTMLElementEventMap>(
    type: K,
    handle: (event: HTMLElementEventMap[K]) => void,
  ) => element.addEventListener(type, handle, { signal: ending.signal });
  let isComposing = false;
  const take = () => {
    const { value } = element;
    const caret = element.selectionEnd!;
    box.type(value.slice(0, caret), value.slice(caret));
    write(box.text);
    // A new value has the caret at its end.
    if (element.value !== value) element.selectionEnd = caret + element.value.length - value.length;
  };
  const write = (text: string) => {
    // While an input method composes, its unfinished text stays.
    if (!isComposing && element.value !== text) element.value = text;
  };
  const follow = () => {
    layOver(element, box.node, true);
    if (stage.input.writer !== box) return;
    const pixels = page.liftFor(box.node.worldBox, box.node.parent!.worldBox);
    // A stage that drops would drag the tile below a resting finger out of the hand.
    if (pixels > page.lift || stage.input.count === 0) lift(pixels);
  };
  const isSeen = (isWriting: boolean) => {
    element.style.pointerEvents = isWriting ? 'auto' : 'none';
    element.style.webkitTextFillColor = isWriting ? '' : 'transparent';
    element.style.caretColor = isWriting ? '' : 'transparent';
  };

  prepare(element, box);
  // Some password managers tell of the second only.
  for (const event of ['input', 'change'] as const) on(event, take);
  on('compositionstart', () => (isComposing = true));
  on('compositionend', () => {
    isComposing = false;
    take();
  });
  on('focus', () => box.focus());
  on('blur', () => box.blur());
  on('keydown', (event) => {
    const { key } = event;
    if (isForInputMethod(event) || !/^(Enter|Escape|Tab)$/.test(key)) return;
    event.preventDefault();
    if (key === 'Tab') return box.leadOn(event.shiftKey ? -1 : 1);
    box.blur();
    if (key !== 'Enter') return;
    box.node.emit('enter', box);
    if (box.isTalk && !isPhone()) box.focus();
  });
  isSeen(false);
  follow();
  page.element.append(element);
  const focus = () => {
    isSeen(true);
    element.focus();
    follow();
  };
  const rest = () => {
    isSeen(false);
    // What the screen writes until then counts more than an unfinished word.
    isComposing = false;
    letGo(() => {
      if (stage.input.writer !== box) element.blur();
    });
  };
  const close = () => {
    ending.abort();
    isSeen(false);
    letGo(() => {
      // Not every browser tells the page that a removed field had the keyboard.
      element.blur();
      element.remove();
    });
  };
  return { write, follow, focus, rest, close };
}

/** The keyboard stays while a finger is down: the stage would drop, and the finger be lifted beside its button. */
function letGo(end: () => void) {
  stage.input.whenFree(() => {
    end();
    if (stage.input.writer) return;
    lift(0);
    // Scrolls back: some phones leave the page where their keyboard has pushed it.
    scrollTo(0, 0);
  });
}

/** The second half of a double touch must not press what has come below the finger. */
function lift(pixels: number) {
  if (pixels === page.lift) return;
  const { x, y } = page.toClient(stage.input.lastPlace);
  page.lift = pixels;
  stage.input.lastPlace = page.toWorld(x, y);
}

function prepare(element: HTMLInputElement, box: EditBox) {
  const { fontSize, color, bold, align } = box.lettering;
  element.type = box.kind === 'password' ? 'password' : 'text';
  if (box.kind === 'text' || box.kind === 'password') {
    // Anything else may be pasted with spaces, which the box takes out before it counts.
    if (box.maxLength > 0) element.maxLength = box.maxLength;
  } else if (box.kind !== 'word') element.inputMode = 'numeric';
  element.value = box.text;
  if (box.autocomplete) element.name = element.autocomplete = box.autocomplete;
  element.autocapitalize = 'none';
  element.spellcheck = false;
  Object.assign(element.style, {
    boxSizing: 'border-box',
    margin: '0',
    border: '0',
    outline: '0',
    background: 'none',
    // The browser's own colour for what it has filled in would hide the box: this way it never comes.
    transition: 'background-color 1s 100000s',
    padding: `0 ${box.padding}px`,
    // Chinese fonts have very small dots.
    fontFamily: box.kind === 'password' ? 'Arial,sans-serif' : 'inherit',
    fontSize: `${fontSize}px`,
    fontWeight: bold ? 'bold' : 'normal',
    color: `#${color.toString(16).padStart(6, '0')}`,
    textAlign: align,
  } satisfies Partial<CSSStyleDeclaration>);
}
