import type { NodeData } from '../src/engine';

/** Something that the gallery shows by itself, with sample data. */
export interface Entry {
  name: string;
  create(): NodeData;
}

/** All entries, by the files that hold them. A file that does not load shows as an entry that says so. */
export async function allEntries(): Promise<Entry[]> {
  const files = import.meta.glob<{ default: Entry | Entry[] }>('./entries/*.ts');
  const loaded = await Promise.allSettled(Object.values(files).map((load) => load()));
  return loaded.flatMap((file, i) =>
    file.status === 'fulfilled' ? file.value.default : broken(Object.keys(files)[i]!, file.reason),
  );
}

function broken(file: string, error: unknown): Entry {
  const text = `${file}\n${error}`;
  console.error(file, error);
  return { name: `${file} (broken)`, create: () => ({ name: 'Canvas', label: { text, fontSize: 20 } }) };
}
