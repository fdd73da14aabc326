/** A deep copy as plain data: members without methods, so that a record read again leaves it alone. */
export function assign<T>(value: T): T {
  if (value === null || typeof value !== 'object') return value;
  if (Array.isArray(value)) return value.map(assign) as T;
  const copy: Record<string, unknown> = {};
  // Members of a record stand on its class, so inherited names count too.
  for (const name in value) if (typeof value[name] !== 'function') copy[name] = assign(value[name]);
  return copy as T;
}
