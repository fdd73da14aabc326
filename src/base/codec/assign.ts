/** A deep copy as plain data, without methods. Reading the record again does not change it. */
export function assign<T>(value: T): T {
  if (value === null || typeof value !== 'object') return value;
  if (Array.isArray(value)) return value.map(assign) as T;
  const copy: Record<string, unknown> = {};
  // Members of a record stand on its class, so inherited names count too.
  for (const name in value) if (typeof value[name] !== 'function') copy[name] = assign(value[name]);
  return copy as T;
}
