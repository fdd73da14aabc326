import { md5 } from '../../src/base/tools/md5';

export interface WebRequest {
  path: string;
  query: Map<string, string>;
}

/**
 * Reads a signed address; undefined if the signature is wrong. It is the MD5 of version label, path, query
 * and the edition's key. Every visitor gets that key with the settings, so a right signature doesn't tell who asks.
 * Values are signed in the form that they have in the query.
 */
export function openSigned(url: string, keyOf: (edition: string) => string | undefined) {
  const [labelAndPath, queryText = ''] = url.split('?', 2);
  const slash = labelAndPath.indexOf('/');
  const label = labelAndPath.slice(0, slash);
  const path = labelAndPath.slice(slash);
  const raw = readPairs(queryText);
  const [, edition = ''] = raw.get('app_key')?.split('-') ?? [];
  const key = keyOf(edition);
  const signed = [...raw].filter(([name]) => name !== 'app_key' && name !== '_signature');
  const text = signed
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([name, value]) => name + value)
    .join('');
  if (!key || md5(`${label}&${path}&GET&${key}${text}`) !== raw.get('_signature')) return undefined;
  return { path, query: new Map(signed.map(([name, value]) => [name, decoded(value)])) };
}

/** The name-value pairs of the query. Of two with the same name the first counts. */
function readPairs(query: string) {
  const pairs = new Map<string, string>();
  for (const pair of query.split('&')) {
    const [name] = pair.split('=', 1);
    if (name && !pairs.has(name)) pairs.set(name, pair.slice(name.length + 1));
  }
  return pairs;
}

function decoded(value: string) {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}
