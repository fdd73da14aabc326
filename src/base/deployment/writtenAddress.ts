/** Protocol, name or number with or without a port, and path. A path alone has nothing before it. */
const pattern =
  /^(?:(?:(?:(?:ws|http)(s?):)?\/\/)?((?:(?!\.)[\p{L}\p{N}._-]+|\[[\da-f:]+\])(?::[1-9]\d*)?))?((?:\/[^\s/?#]+)*)\/*$/iu;

/** Machines without a name of their own, which have no certificate. */
const nameless = /^(localhost|[\d.]+|\[.*\])(:|$)/i;

/**
 * The address of a server as the client uses it, from one that was written by hand: with the protocol that is spoken
 * there, and without "/" at its end. Undefined if it is none.
 */
export function serverAddress(written: string, protocol: 'ws' | 'http') {
  const text = written.trim();
  const [, isSecure, host, path] = pattern.exec(text) ?? [];
  // A path belongs to the page's own server.
  if (!host) return text === '' || protocol === 'http' ? path : undefined;
  const secure = isSecure ?? (nameless.test(host) ? '' : 's');
  const address = `${protocol}${secure.toLowerCase()}://${host}${path}`;
  return canBeAsked(address) ? address : undefined;
}

/** Finds what only looks like an address: ports above 65535, and numbers that no machine has. */
function canBeAsked(address: string) {
  try {
    return new URL(address) !== null;
  } catch {
    return false;
  }
}

/** The mere name or number of a server, as phones want it. */
export const hostName = (address: string) =>
  address
    .trim()
    .replace(/^(\w+:)?\/\//, '')
    .replace(/(:\d+)?(\/.*)?$/, '');
