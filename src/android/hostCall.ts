import { hosts } from '../platform/hosts';
import { type Holder, type Question, waiting } from './waiting';

/** Letters of our signatures: text, whole number, decimal number, flag, nothing. */
interface Types {
  S: string;
  I: number;
  F: number;
  Z: boolean;
  V: undefined;
}
type Args<S> = S extends `(${infer L extends keyof Types}${infer Rest}`
  ? [Types[L], ...Args<`(${Rest}`>]
  : [];
type Result<S> = S extends `${string})${infer R extends keyof Types}` ? Types[R] : never;
/** Class paths of the host; a deployment may have others. */
export const hostClasses = {
  AppHelper: 'app/AppHelper',
  AppActivity: 'app/AppActivity',
  engine: 'engine/HostHelper',
};
type HostClass = keyof typeof hostClasses;

/**
 * A method of the host as a function. Without one of the arguments at the places `needs` it calls nothing.
 */
export function hostMethod<S extends `(${string})${keyof Types}`>(
  owner: HostClass,
  method: string,
  signature: S,
  ...needs: number[]
) {
  const exact = signature.replaceAll('S', 'Ljava/lang/String;');
  return (...args: Args<S>) => {
    const asks = needs.every((place) => args[place]);
    const answer = asks ? hosts.native.call(hostClasses[owner], method, exact, args) : undefined;
    return typed(signature, answer) as Result<S>;
  };
}

/** The same for a method that answers later, through `JavaNativeCallBack`. */
export function hostQuestion<S extends `(${string})V`>(
  question: Question,
  owner: HostClass,
  method: string,
  signature: S,
  ...needs: number[]
) {
  const call = hostMethod(owner, method, signature);
  return (...args: [...Args<S>, holder: Holder]) => {
    const holder = args.pop() as Holder;
    if (!needs.every((place) => args[place])) return;
    waiting[question] = holder;
    call(...(args as unknown as Args<S>));
  };
}

/** A host that is not there, or answers with nothing, counts as "no" and as an empty text. */
function typed(signature: string, answer: unknown) {
  if (signature.endsWith('Z')) return Boolean(answer);
  if (signature.endsWith('S')) return String(answer ?? '');
  return undefined;
}
