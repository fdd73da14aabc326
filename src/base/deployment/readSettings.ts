import { hosts } from '../../platform/hosts';
import { settings } from '../settings';
import { serverAddress } from './writtenAddress';

const FILE = 'settings.json';
/** Milliseconds to wait for it. */
const PATIENCE = 8000;

/** The file is there but can't be used. The client would ask the wrong server without it. */
export class SettingsError extends Error {
  override readonly name = 'SettingsError';

  constructor(fault: string) {
    super(`${FILE}: ${fault}`);
  }
}

/**
 * Reads the deployment's settings, if there are any. Throws if the server can't be reached, because with the
 * default settings the client might connect to the wrong server.
 */
export async function loadSettings() {
  const { status, text } = await hosts.request(FILE, { patience: PATIENCE, cache: 'no-store' });
  if (status === 404) return console.info(`No ${FILE}: everything as built`);
  // The schemes of apps have no status: 0.
  if (status >= 400) throw new Error(`${FILE} can't be had: ${status}`);
  readSettings(text);
}

/**
 * Takes over the settings in a file, all or none of them. A name that is unknown, or a value of another type, is
 * reported and left out. A number may be written as a text.
 */
export function readSettings(text: string) {
  for (const [owner, name, value] of [...changes(parsed(text), settings)]) owner[name] = value;
}

function parsed(text: string) {
  // The mark that some editors put at the beginning goes, too.
  const json = text.trim();
  if (json.startsWith('<')) throw new SettingsError('the server answers with a web page, not with this file');
  let given: unknown;
  try {
    given = JSON.parse(json);
  } catch (error) {
    throw new SettingsError((error as Error).message);
  }
  if (kind(given) !== 'object' || !given) throw new SettingsError('it has to be an object, { … }');
  return given;
}

type Fields = Record<string, unknown>;

function* changes(given: object, known: Fields, path = ''): Generator<[Fields, string, unknown]> {
  for (const [name, written] of Object.entries(given ?? {})) {
    const field = path + name;
    const own = Object.hasOwn(known, name) ? known[name] : undefined;
    const value = typeof own === 'number' && isNumber(written) ? Number(written) : written;
    if (kind(own) === kind(value)) {
      if (kind(own) === 'object') yield* changes(value as object, own as Fields, `${field}.`);
      else yield [known, name, isAddress.test(field) ? address(field, String(value)) : value];
    } else if (path === 'editions.') {
      const editions = Object.keys(known).join(', ');
      throw new SettingsError(`${field} can't be used: editions are ${editions}, each an object, { … }`);
    } else {
      const fault = own === undefined ? 'is unknown' : `is no ${kind(own)}`;
      console.warn(`${FILE}: ${field} ${fault}, and left out`);
    }
  }
}

/** Settings that name a server. Those of `hosts` are asked by web requests. */
const isAddress = /^hosts\.|^testServer$|^editions\.\d+\.(server|records)$/;

function address(field: string, written: string) {
  const whole = serverAddress(written, field.startsWith('hosts.') ? 'http' : 'ws');
  if (whole === undefined) throw new SettingsError(`${field} is no address: "${written}"`);
  return whole;
}

const isNumber = (value: unknown) => typeof value === 'string' && /^\d+$/.test(value);

const kind = (value: unknown) => (Array.isArray(value) ? `list of ${typeof value[0]}` : typeof value);
