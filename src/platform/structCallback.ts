type Target = object | null;
// biome-ignore lint/suspicious/noExplicitAny: each host and dialog passes arguments of its own
type Method = ((this: any, ...values: any[]) => unknown) | null;

/** The callbacks that wait for an answer: up to three targets, each with its method. */
export class structCallback {
  ptr: Target = null;
  fun: Method = null;
  ptr2: Target = null;
  fun2: Method = null;
  ptr3: Target = null;
  fun3: Method = null;
  process_ptr: Target = null;
  process_fun: Method = null;
  id = -1;
  /** Handed back to the methods of a dialog. */
  int_param = -1;
  ptr_param: unknown = null;
}

/** A target that waits for one answer. */
export function waitingFor(ptr: Target, fun: Method) {
  const holder = new structCallback();
  holder.ptr = ptr;
  holder.fun = fun;
  return holder;
}
