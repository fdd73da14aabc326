/** False for a destroyed component or node. Any other object counts as alive. */
export function isAlive(target: unknown) {
  return (target as { isValid?: boolean } | null | undefined)?.isValid !== false;
}

type ErrorSink = (error: unknown) => void;
let sink: ErrorSink = (error) => console.error(error);

/** Reports an error of one screen, which must not stop the frame for the others. */
export function reportError(error: unknown) {
  sink(error);
}

/** Tests pass their own sink, so that a mistake fails them. Returns the previous one. */
export function onError(next: ErrorSink) {
  const previous = sink;
  sink = next;
  return previous;
}

/** Runs code of a screen and reports what it throws. */
export function guard(run: () => void) {
  try {
    run();
  } catch (error) {
    reportError(error);
  }
}
