/** Fields that say yes or no. */
const FLAGS = /^(flag|isf|\w+_today)$/;
/** The length of a whole list. */
const TOTALS = /^(all|totalCount)$/;

/**
 * Writes an answer of the gate as back ends may do whose language doesn't tell numbers from texts, or lists from
 * objects: every type becomes the other one.
 */
export const loosely = (content: object) => `\ufeff${JSON.stringify(content, otherType)}`;

function otherType(this: Record<string, unknown>, field: string, value: unknown) {
  const isLaterPage = Number(this['page'] ?? this['pageNum']) > 0;
  if (isLaterPage && TOTALS.test(field)) return undefined;
  if (FLAGS.test(field)) return String(Boolean(value));
  if (typeof value === 'number') return String(value);
  if (typeof value === 'string') return /^[1-9]\d{0,14}$/.test(value) ? Number(value) : value;
  if (Array.isArray(value)) return { ...value };
  return value && Object.keys(value).length === 0 ? [] : value;
}
