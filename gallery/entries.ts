import type { NodeData } from '../src/engine';

/** An entry of the gallery: a part of the game, shown alone with sample data. */
export interface Entry {
  name: string;
  create(): NodeData;
}

/** All entries of all files. A file that fails to load has an entry with its error. */
export async function allEntries(): Promise<Entry[]> {
  const files = import.meta.glob<{ default: Entry | Entry[] }>('./entries/*.ts');
  const loaded = await Promise.allSettled(Object.values(files).map((load) => load()));
  return loaded.flatMap((file, i) =>
    file.status === 'fulfilled' ? file.value.default : broken(Object.keys(files)[i], file.reason),
  );
}

function broken(file: string, error: unknown): Entry {
  const text = `${file}\n${error}`;
  console.error(file, error);
  return { name: `${file} (broken)`, create: () => ({ name: 'Canvas', label: { text, fontSize: 20 } }) };
}
