import type { User } from '../users/User';
import type { World } from '../World';

interface WebContext {
  world: World;
  query: Map<string, string>;
}

/** Web services by path; what they give is the reply's data. */
export type OpenServices = Record<string, (context: WebContext) => unknown>;
/** These wait until the gate knows who asks. */
export type UserServices = Record<string, (context: WebContext & { user: User }) => unknown>;
