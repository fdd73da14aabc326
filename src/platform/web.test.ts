/*
 * Checks how `browserRequest` uses the request that the page has sent ahead. Each test stubs both
 * that request and `fetch`, whose texts begin with `early` and `late`, so the text tells which of
 * them answered.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { browserRequest } from './web';

afterEach(() => vi.unstubAllGlobals());

/** As the page sends it. A silent server never answers. */
function sendAhead(isSilent: boolean) {
  const waiting = new AbortController();
  // Settles only by the abort, as a real fetch does when its signal fires before an answer.
  const silence = new Promise<Response>((_, reject) => waiting.signal.addEventListener('abort', reject));
  const answer = isSilent ? silence : Promise.resolve(new Response('early'));
  vi.stubGlobal('sentAhead', { address: 'settings.json', waiting, answer });
  vi.stubGlobal('fetch', async (address: string) => new Response(`late ${address}`));
}

test('what the page has asked already answers the first question for it, and no other', async () => {
  sendAhead(false);
  const texts: string[] = [];
  // Asked one after the other, since the first match uses up the early answer; `other` must leave
  // it in place.
  for (const address of ['other', 'settings.json', 'settings.json'])
    texts.push((await browserRequest(address)).text);
  expect(texts).toEqual(['late other', 'early', 'late settings.json']);
});

test('a server that is silent to the page is given up in time, and asked anew', async () => {
  sendAhead(true);
  // The five milliseconds must abort the page's own controller. The rejection carries the abort
  // event and not an error, so it is only checked to be there.
  await expect(browserRequest('settings.json', { patience: 5 })).rejects.toBeDefined();
  expect(await browserRequest('settings.json')).toEqual({ status: 200, text: 'late settings.json' });
});
