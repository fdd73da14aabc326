/** So often the browser's back button can be pressed between two touches. */
const STEPS = 3;

/**
 * The browser's back button gets a use of its own in place of leaving the page: behind the page lie a few steps that
 * show nothing else. They are laid when the page is touched, because browsers pass over all others.
 */
export function catchBackButton(goBack: () => void): void {
  const step = () => Number(history.state?.step ?? 0);
  let last = step();
  const lay = () => {
    while (last < STEPS) history.pushState({ step: ++last }, '');
  };
  for (const touch of ['pointerup', 'keyup']) addEventListener(touch, lay, { capture: true });
  addEventListener('popstate', () => {
    const isBack = step() < last;
    last = step();
    if (isBack) goBack();
  });
}
