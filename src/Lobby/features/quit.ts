/*
 * A feature without a panel: its command goes straight to the lobby.
 */
import type { Feature } from './Feature';

export const quit: Feature = {
  entry: { name: 'ButtonQuit', caption: '退出', words: '退出', icon: 'door-open-fill' },
  isThere: () => true,
  obeys: { 退出: (lobby) => lobby.askToQuit() },
};
