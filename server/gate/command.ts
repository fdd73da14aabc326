import type { User } from '../users/User';
import type { GateSession } from './GateSession';

/** A JSON command, which clients send by its name. */
export interface Command {
  act(session: GateSession, request: Request): void;
  needsUser: boolean;
}

/** The fields of a command; a client may send any values. */
export type Request = Record<string, unknown>;

export const open = (act: Command['act']): Command => ({ act, needsUser: false });

export const own = (act: (session: GateSession, request: Request, user: User) => void): Command => ({
  act: (session, request) => act(session, request, session.user!),
  needsUser: true,
});
