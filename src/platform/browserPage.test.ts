/*
 * Records in `steps` when `openPage` tries a window and when it leaves the page, before and after
 * the player agrees. On a phone without a second window, nothing happens at first; agreement then
 * gives 'no window' and 'left'.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { openPage } from './browserPage';

afterEach(() => vi.unstubAllGlobals());

test.each([
  ['phone', 'takes a window', true, [], ['window']],
  ['phone', 'has a single window', false, [], ['no window', 'left']],
  ['computer', 'takes a window', true, ['window'], []],
  ['computer', 'blocks windows', false, ['no window'], ['left']],
])(
  'a foreign page on a %s that %s: the game may go only after the player agrees',
  (device, _, hasWindow, atOnce, whenAgreed) => {
    const steps: string[] = [];
    vi.stubGlobal('matchMedia', () => ({ matches: device === 'phone' }));
    vi.stubGlobal('open', () => {
      steps.push(hasWindow ? 'window' : 'no window');
      return hasWindow ? {} : null;
    });
    vi.stubGlobal('location', {
      set href(_address: string) {
        steps.push('left');
      },
    });
    // Stays empty where `openPage` never asks, as on a computer that takes the window; agreeing
    // then adds no step.
    let agree = () => {};
    openPage('https://help.example', (goOn) => {
      agree = goOn;
    });
    expect(steps).toEqual(atOnce);
    agree();
    expect(steps).toEqual([...atOnce, ...whenAgreed]);
  },
);
