import type { WireRecord } from '../../../src/base/record';

/** The records of the bodies that the server has made. */
export const layouts = new WeakMap<Uint8Array, WireRecord>();

type Packets = typeof import('../../../server/wire/packet');

/** Has the server's packets note their records; for `vi.mock`, which hands over how to load the module. */
export async function noting(load: () => Promise<unknown>): Promise<Packets> {
  const packets = (await load()) as Packets;
  return {
    ...packets,
    message(main, sub, record, size) {
      const made = packets.message(main, sub, record, size);
      if (record) layouts.set(made.body, record);
      return made;
    },
  };
}
