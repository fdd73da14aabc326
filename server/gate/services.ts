import type { User } from '../users/User';
import type { World } from '../World';

interface WebContext {
  world: World;
  query: Map<string, string>;
}

/** Web services by path. Each returns the data of its reply. */
export type OpenServices = Record<string, (context: WebContext) => unknown>;
/** Services for a user. A request waits until the client has signed in. */
export type UserServices = Record<string, (context: WebContext & { user: User }) => unknown>;
