import { test } from 'vitest';
import { androidApp } from './androidApp';
import { agree, byAccount, serverOfItsOwn, takeSeat, visit } from './visits';

test('an app that brings what docs/hosts.md asks leads to a seat, knows its user, and takes another one', async () => {
  const server = await serverOfItsOwn();
  const app = androidApp(server.port);
  const first = await visit(server, {}, app);
  await agree(first);
  await byAccount(first, '123456');
  await first.isIn('LobbyScene');
  await takeSeat(first, 'Torvan麻将');
  await first.page.close();

  // The same `app` keeps its database after the first page closes, so this page reaches the lobby
  // without signing in.
  const second = await visit(server, {}, app);
  await second.isIn('LobbyScene');
  await second.press('设置');
  await second.press('切换账号');
  await agree(second);
  await byAccount(second, '123456', 'test02');
  await second.isIn('LobbyScene');
  await takeSeat(second, 'Torvan麻将');
});
