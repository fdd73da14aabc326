import { hostClasses } from '../android/hostCall';

/** Settings of an edition, besides its games and texts. */
const edition = () => ({
  /** Server of log-on, gate and rooms, as wss://host; empty for the server of the page. */
  server: '',
  /** Server of played rounds, in the same form; empty for the same server. */
  records: '',
  /** Addresses that the Android app tries in random order, separated by ",". */
  addressList: '',
  /** Key of 32 characters that signs web requests. Every visitor gets it with these settings, so it proves nothing. */
  signingKey: '0123456789abcdef0123456789abcdef',
  /**
   * Host of push messages. With the edition's port it becomes `_str_ws_addr`, for scripts; the client doesn't
   * connect to it.
   */
  pushHost: '',
  supportLink: '',
  /** Link of the edition's chat at the messenger's customer service, for the Android app. */
  supportChat: '',
  /** Approval number and publisher, where the law requires them on the first screen. */
  publication: '',
  /** Address that invited friends open; empty for the address of the page. */
  downloadPage: '',
  /** Ids of the edition at the event service, at the open-id service and among the mini programs. */
  eventAppId: '',
  openIdAppId: '',
  miniProgramId: '',
  /** Seller id of the edition in the messenger's mini game. */
  offerId: '',
  /** Adverts in the mini game: a film with a reward, and one shown between two screens. */
  filmUnit: '',
  advertUnit: '',
  /** Pictures on messenger cards, by game kind; 0, 1 and 2 are general ones. */
  sharePictures: Object.fromEntries(
    [0, 1, 2, 102, 106, 107, 108, 110, 115, 119, 121, 197, 199, 205, 212, 298, 299, 311].map((kind) => [
      kind,
      '',
    ]),
  ) as Record<string, string>,
});

/**
 * All settings of a deployment; a `settings.json` beside the page replaces some of them. With the values
 * here, the client uses the server of the page.
 */
export const settings = {
  /** The edition, by the kind id of its mahjong: 205, 298 or 299. */
  edition: 205,
  /** The test server, in the form of `server` above. */
  testServer: '',
  /** Web servers, as https://host. */
  hosts: {
    // Empty: the page's own server.
    config: '',
    api: '',
    match: '',
    files: '',
    voices: '',
    invite: '',
    pay: '',
    /** Becomes `_str_mapi_ex_url`, for scripts; the client itself doesn't use it. */
    apiExtra: '',
    // Empty: the feature is off.
    events: '',
    openId: '',
    share: '',
  },
  /** Key that scrambles the server addresses kept on the device. */
  addressListKey: [0x5a, 0x13, 0xc7, 0x2e, 0x91],
  /** The operator's name in texts. */
  maker: 'Selvo',
  /** The host in links by which the client recognises invitations to its own games. */
  linkHost: 'vostel',
  /** The operator's mini program, where gift vouchers are exchanged. */
  giftProgramId: '',
  /** Picture of the card that leads players to the operator's account at the messenger. */
  followPicture: '',
  /** The operator's id at the messenger's customer service. */
  supportCompany: '',
  /** Seconds in the background after which a browser page or the Android app starts again. */
  secondsHidden: 60,
  /** Class paths of the Android host. */
  androidClasses: hostClasses,
  /** Account and round of the replay that a developer watches. */
  replay: { userId: 0, password: 0, gameId: 0, roundKey: 0 },
  editions: { 205: edition(), 298: edition(), 299: edition() } as Record<string, ReturnType<typeof edition>>,
};

/** The server of the page, or this machine for a client without a page. */
const page = () => globalThis.location?.origin ?? 'http://127.0.0.1';

/** The address for playing in a browser; empty inside an app. */
export const pageAddress = () => {
  const { protocol = '', origin, pathname } = globalThis.location ?? {};
  return protocol.startsWith('http') ? origin + pathname : '';
};

export const webAddress = (host: string) => host || page();

/** Servers leave out their own host name where a browser would add it. Apps need the whole address. */
export const wholeAddress = (address: string) => (address.startsWith('/') ? page() + address : address);

/** The address up to the path, for a socket. */
export const socketAddress = (host: string) => `${host || page().replace(/^http/, 'ws')}/`;
