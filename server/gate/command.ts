import type { User } from '../users/User';
import type { GateSession } from './GateSession';

/** What a client asks for by name, in JSON. */
export interface Command {
  act(session: GateSession, request: Request): void;
  needsUser: boolean;
}

/** Anything may stand in it. */
export type Request = Record<string, unknown>;

export const open = (act: Command['act']): Command => ({ act, needsUser: false });

export const own = (act: (session: GateSession, request: Request, user: User) => void): Command => ({
  act: (session, request) => act(session, request, session.user!),
  needsUser: true,
});
