/** Components and nodes say so themselves; anything else lives as long as somebody holds it. */
export function isAlive(target: unknown): boolean {
  return (target as { isValid?: boolean } | null | undefined)?.isValid !== false;
}

type ErrorSink = (error: unknown) => void;
let sink: ErrorSink = (error) => console.error(error);

/** One screen's mistake must not stop the frame for all others: it is told here instead. */
export function reportError(error: unknown): void {
  sink(error);
}

/** Tests pass their own sink, so that a mistake fails them. Returns the previous one. */
export function onError(next: ErrorSink): ErrorSink {
  const previous = sink;
  sink = next;
  return previous;
}

/** Runs code of a screen and reports what it throws. */
export function guard(run: () => void): void {
  try {
    run();
  } catch (error) {
    reportError(error);
  }
}
