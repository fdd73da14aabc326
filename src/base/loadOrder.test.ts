import { expect, test, vi } from 'vitest';

const services = import.meta.glob(['./**/class_*.ts', '../android/AndroidHostBridge.ts', '!**/*.test.ts']);
const messages = import.meta.glob(['./lobby_define.ts', './GlobalDef.ts', './GlobalField.ts', './CMD_*.ts']);

// Services know each other in circles. Whichever a page happens to import first must still find its base classes.
test.each(Object.entries(services))('%s can be the first to load', async (_, load) => {
  vi.resetModules();
  await expect(load()).resolves.toBeDefined();
});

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
