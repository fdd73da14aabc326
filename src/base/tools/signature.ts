import { mapcopy, Map as OrderedMap } from '../containers';
import { md5 } from './md5';

/** Makes a text safe as a query value. */
export const UrlEncodeString = (text: string) =>
  encodeURIComponent(text.replace(/\p{Surrogate}/gu, '\ufffd'));

/** The signature that servers expect of a web request. Its key is public, so it proves nothing about who asks. */
export function signature(
  version: string,
  path: string,
  method: string,
  key: string,
  values: OrderedMap<string | number>,
) {
  const sorted = new OrderedMap<string | number>();
  mapcopy(sorted, values);
  sorted.kSort();
  const pairs = sorted.keys().map((name) => `${name}${sorted.find(name)}`);
  return md5(`${version}&${path}&${method}&${key}${pairs.join('')}`);
}
