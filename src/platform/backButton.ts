/** How often the browser's back button can be pressed between two touches. */
const STEPS = 3;

/**
 * Gives the browser's back button a use of its own, so that it does not leave the page: a few more entries of
 * its history show the same page. They are added at a touch, because browsers skip all others. Where the user
 * `mayLeave`, none are added in between.
 */
export function catchBackButton(goBack: () => void, mayLeave: () => boolean) {
  const step = () => Number(history.state?.step ?? 0);
  let last = step();
  const lay = () => {
    while (last < STEPS) history.pushState({ step: ++last }, '');
  };
  for (const touch of ['pointerup', 'keyup']) addEventListener(touch, lay, { capture: true });
  addEventListener('popstate', () => {
    const isBack = step() < last;
    last = step();
    if (last === 0 && !mayLeave()) lay();
    if (isBack) goBack();
  });
}
