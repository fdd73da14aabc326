/** Protocol, name or number with or without a port, and path. */
const pattern =
  /^(?:(?:(?:ws|http)(s?):)?\/\/)?((?:[\p{L}\p{N}._-]+|\[[\da-f:]+\])(?::\d+)?)((?:\/[^\s/?#]+)*)\/*$/iu;

/** Machines without a name of their own, which have no certificate. */
const nameless = /^(localhost|[\d.]+|\[.*\])(:|$)/i;

/**
 * The address of a server as the client uses it, from one that was written by hand: with the protocol that is spoken
 * there, and without "/" at its end. Undefined if it is none.
 */
export function serverAddress(written: string, protocol: 'ws' | 'http') {
  const text = written.trim();
  // A path belongs to the page's own server.
  if (text === '' || (protocol === 'http' && /^\/(?!\/)/.test(text))) return text.replace(/\/+$/, '');
  const [, isSecure, host, path] = pattern.exec(text) ?? [];
  if (!host) return;
  const secure = isSecure ?? (nameless.test(host) ? '' : 's');
  return `${protocol}${secure.toLowerCase()}://${host}${path}`;
}

/** The mere name or number of a server, as phones want it. */
export const hostName = (address: string) =>
  address
    .trim()
    .replace(/^(\w+:)?\/\//, '')
    .replace(/(:\d+)?(\/.*)?$/, '');
