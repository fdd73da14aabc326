import { BUSINESS_VERSION } from '../options';

/**
 * The games that the lobby shows in these editions, since this server can't play their own ones. Usually the
 * landlord game for two stands there beside one of those.
 */
const gamesOfOthers = '110,311';
const roomlist: Record<string, string> = { 298: gamesOfOthers, 299: gamesOfOthers };

/** The configuration that a client fetches before the log-on. Its request names the edition. */
export function configurationFor(url: string) {
  const edition = new URLSearchParams(url.split('?')[1]).get('kindid') ?? '';
  return {
    rescode: 0,
    resdata: [],
    bv: String(BUSINESS_VERSION),
    mv: '',
    config: { lv: '', av: '' },
    // `ld`: diamonds to open a friend room; `bm`: gold for one base point there.
    extrainfo: JSON.stringify({ ld: 6, bm: 2000, roomlist: roomlist[edition] }),
  };
}
