import { parseObject } from '../storage/TableStore';
import { oneLine } from '../tools/characters';

/** Fields with names that players have chosen. */
const NAMES = /nick$|^account\d$/;

/** Reads a JSON message of the gate. Names come in one line: they would else cover the rows around them. */
export const readMessage = (text: string) =>
  parseObject(text, (field, value) =>
    typeof value === 'string' && NAMES.test(field) ? oneLine(value) : value,
  );
