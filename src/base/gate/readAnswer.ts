import { parseObject } from '../storage/TableStore';
import { oneLine } from '../tools/characters';

/** Names that players have chosen. */
const NAMES = /nick$|^account\d$/;
/** Other texts that may consist of digits: letters, signatures, places, keys of rooms, notices, and addresses for goods. */
const TEXTS = /^(msg|sig|city|pwd|title|content|sf|cs|dz|xm|qq|sj)$/;
/** Tables whose keys are numbers, and say something. */
const TABLES = /^dhconfig$/;
const flags = new Map<unknown, number>([
  [false, 0],
  ['false', 0],
  [true, 1],
  ['true', 1],
]);

/**
 * Reads the JSON of a server. Many are written in languages that don't tell texts from numbers, or lists from objects:
 * here all become what they should be, except numbers that come as texts. Who needs one converts it. Trimming also takes
 * byte order marks away, of which some write several.
 */
export const readAnswer = (json: string) => parseObject(withAllDigits(json.trim()), revise);

function revise(field: string, value: unknown) {
  const isName = NAMES.test(field);
  if (isName || TEXTS.test(field)) {
    const text = typeof value === 'number' ? String(value) : value;
    // In one line: names would else cover the rows around them.
    return isName && typeof text === 'string' ? oneLine(text) : text;
  }
  return flags.get(value) ?? (isList(value) && !TABLES.test(field) ? Object.values(value) : value);
}

/** Whether an object only counts its entries. One without any is as good as a list, and a list as good as it. */
const isList = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.keys(value).every((key) => /^\d+$/.test(key));

/**
 * Makes texts of numbers so long that they would be rounded, as those of cards and orders. Most answers have none, and
 * are read faster.
 */
const withAllDigits = (json: string) =>
  /\d{16}/.test(json)
    ? json.replace(/"(?:\\.|[^"\\])*"|[-+.\w]+/g, (piece) => (/^\d{16,}$/.test(piece) ? `"${piece}"` : piece))
    : json;
