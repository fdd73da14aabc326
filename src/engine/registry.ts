import type { ComponentClass } from './Component';

const classes = new Map<string, ComponentClass>();

/** Makes a component known by its module's name. Two classes with one name are a mistake. */
export function register(type: ComponentClass) {
  if (!Object.hasOwn(type, 'id') || !type.id) throw new Error(`${type.name} has no id of its own`);
  const known = classes.get(type.id);
  if (known && known !== type) throw new Error(`Two components are called ${type.id}`);
  classes.set(type.id, type);
}

export function classNamed(id: string) {
  return classes.get(id);
}
