import { expect } from 'vitest';
import { HINTKICKUSERMESSAGE } from '../../../src/base/class_global_data';
import { NotificationCenter } from '../../../src/base/NotificationCenter';
import { stage as tree } from '../../../src/engine';
import type { HeadlessPlayer } from './PlayerSeat';
import type { PlayTable } from './PlayTable';

/** More seconds than any table waits for a player to get ready. */
const MOST_SECONDS = 70;

/** After a hand the player does not get ready: checks that the player is sent away, and reads why. */
export function waitTooLong(table: PlayTable<HeadlessPlayer>) {
  const told: string[] = [];
  const lobby = {};
  tree.defineScene('LobbyScene', () => ({ name: 'Canvas' }));
  NotificationCenter.addObserver(HINTKICKUSERMESSAGE, lobby, (text: string) => told.push(text));
  table.playHand(() => {});
  for (let second = 0; second < MOST_SECONDS && tree.sceneName !== 'LobbyScene'; second++) table.pass(1);
  NotificationCenter.removeObserver(HINTKICKUSERMESSAGE, lobby);
  expect(told).toEqual([expect.stringContaining('长时间未准备')]);
  expect(table.close()).toEqual({ timers: 0, tables: 0 });
}
