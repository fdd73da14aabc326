import { hostClasses } from '../android/hostCall';
import { hosts } from '../platform/hosts';

/** What differs from one edition to the next besides its games and texts. */
const edition = () => ({
  /** Server of log-on, gate and rooms, as a host name or ws:// address; empty for the one that gave the page. */
  server: '',
  /** Server of played rounds, likewise; empty for the same one. */
  records: '',
  /** Addresses that the Android app tries in random order, separated by ",". */
  addressList: '',
  /** 32 characters that go into the signature of web requests, and never travel. */
  signingKey: '0123456789abcdef0123456789abcdef',
  /** Its address, with the port of the edition, is `_str_ws_addr` for scripts; the client itself asks nothing there. */
  pushHost: '',
  supportLink: '',
  /** Link of its chat at the messenger's customer service, for the Android app. */
  supportChat: '',
  /** Approval and publisher, where the law wants them on the first screen. */
  publication: '',
  /** What friends get to come by; without it the address of the page itself. */
  downloadPage: '',
  /** The edition's names at the event service, at the open-id service and among the mini programs. */
  eventAppId: '',
  openIdAppId: '',
  miniProgramId: '',
  /** Its name as a seller in the messenger's mini game. */
  offerId: '',
  /** Its adverts there: a film that is rewarded, and one that stands between two things. */
  filmUnit: '',
  advertUnit: '',
  /** Pictures on messenger cards, by game kind; 0, 1 and 2 are the general ones. */
  sharePictures: Object.fromEntries(
    [0, 1, 2, 102, 106, 107, 108, 110, 115, 119, 121, 197, 199, 205, 212, 298, 299, 311].map((kind) => [
      kind,
      '',
    ]),
  ) as Record<string, string>,
});

/**
 * Everything that a deployment may choose; `settings.json` beside the page names what it wants otherwise.
 * As it stands here, the client talks to the server that the page came from.
 */
export const settings = {
  /** Which edition this is, by the kind id of its mahjong: 205, 298 or 299. */
  edition: 205,
  /** The server of testers, as `server` below. */
  testServer: '',
  /** Web addresses like https://host. */
  hosts: {
    // The page's own server while empty.
    config: '',
    api: '',
    match: '',
    files: '',
    voices: '',
    invite: '',
    pay: '',
    /** Is `_str_mapi_ex_url` for scripts; the client itself asks nothing there. */
    apiExtra: '',
    // Their features are off while empty.
    events: '',
    openId: '',
    share: '',
  },
  /** Scrambles the server addresses that the device keeps. */
  addressListKey: [0x5a, 0x13, 0xc7, 0x2e, 0x91],
  /** The maker's name in texts. */
  maker: 'Selvo',
  /** By this the client knows the invitations of its own games. */
  linkHost: 'vostel',
  /** The maker's mini program where gift vouchers are exchanged. */
  giftProgramId: '',
  /** Picture of the card that leads players to the maker's account at the messenger. */
  followPicture: '',
  /** The maker's name at the messenger's customer service. */
  supportCompany: '',
  /** After so many seconds out of sight a browser page begins anew. */
  secondsHidden: 60,
  /** Class paths of the Android host. */
  androidClasses: hostClasses,
  /** Account and round of the replay that a developer looks at. */
  replay: { userId: 0, password: 0, gameId: 0, roundKey: 0 },
  editions: { 205: edition(), 298: edition(), 299: edition() } as Record<string, ReturnType<typeof edition>>,
};

/** Milliseconds that a server may take for so small a file. */
const PATIENCE = 8000;

/**
 * Reads the deployment's own choices, if it made any. Fails while its server doesn't tell: as built, the client might
 * talk to the wrong one.
 */
export async function loadSettings(address = 'settings.json') {
  const { status, text } = await hosts.request(address, { patience: PATIENCE });
  if (status === 404) return console.info(`No ${address}: everything as built`);
  if (status !== 200) throw new Error(`${address} can't be had: ${status}`);
  applySettings(JSON.parse(text));
}

/** Takes over what `given` names; an unknown name or a value of another type is told and left out. */
export function applySettings(given: unknown, target: object = settings, path = '') {
  const known = target as Record<string, unknown>;
  for (const [name, value] of Object.entries(given ?? {})) {
    const own = Object.hasOwn(known, name) ? known[name] : undefined;
    if (kind(own) !== kind(value)) console.warn(`Setting ${path}${name} is unknown, or not of that type`);
    else if (kind(own) === 'object') applySettings(value, own as object, `${path}${name}.`);
    else known[name] = value;
  }
}

const kind = (value: unknown) => (Array.isArray(value) ? `list of ${typeof value[0]}` : typeof value);

/** The page's own server; a client without a page is given its servers by name. */
const page = () => globalThis.location?.origin ?? 'http://127.0.0.1';

/** Where the game can be played in a browser; empty inside an app. */
export const pageAddress = () => {
  const { protocol = '', origin, pathname } = globalThis.location ?? {};
  return protocol.startsWith('http') ? origin + pathname : '';
};

export const webAddress = (host: string) => host || page();

/** The address up to the path, as sockets want it. */
export const socketAddress = (host: string) => `${host || page().replace(/^http/, 'ws')}/`;
