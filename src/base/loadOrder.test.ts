/*
 * Loads each of the listed modules afresh while the engine and the client's global data are mocked
 * to throw, so importing either, even indirectly, fails the test.
 */
import { test, vi } from 'vitest';

const messages = import.meta.glob(['./lobby_define.ts', './GlobalDef.ts', './GlobalField.ts', './CMD_*.ts']);

test('messages bring neither the engine nor the data of the client: servers read them too', async () => {
  vi.resetModules();
  const refuse = () => {
    throw new Error('Too much for a server');
  };
  vi.doMock('../engine', refuse);
  vi.doMock('./class_global_data', refuse);
  await Promise.all(Object.values(messages).map((load) => load()));
  vi.doUnmock('../engine');
  vi.doUnmock('./class_global_data');
});
