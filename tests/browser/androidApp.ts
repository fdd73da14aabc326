import { readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { phoneDatabase } from '../../src/base/storage/testing';
import { androidHost } from '../play/support/androidHost';

type Answers = Record<string, (...args: never[]) => unknown>;

/**
 * An Android app, of which only the database outlives the page. Its page can call no method that docs/hosts.md does
 * not list. Gives what puts the app around a page.
 */
export function androidApp(port: number) {
  const listed = signatures(readFileSync('docs/hosts.md', 'utf8'));
  const database = phoneDatabase();

  return async (page: Page) => {
    const hear = (name: string, ...answer: string[]) =>
      void page.evaluate(answerPage, [name, answer] as const).catch(() => {});
    const host = androidHost(port, hear, database);
    const answers: Answers = host;
    page.on('close', host.end);
    await page.route('**/host/call', (route) => {
      const { method, signature, args } = route.request().postDataJSON();
      try {
        if (listed.get(method) !== signature) throw new Error(`docs/hosts.md lacks ${method} ${signature}`);
        return route.fulfill({ json: { result: answers[method]?.(...(args as never[])) } });
      } catch (error) {
        return route.fulfill({ json: { error: String(error) } });
      }
    });
    await page.addInitScript(bringHost);
  };
}

/** The methods in the tables, with their signatures: a cell may hold several of both. */
function signatures(text: string) {
  const listed = new Map<string, string>();
  for (const [, names, signature] of text.matchAll(/((?:`\w+`(?:, )?)+) (\([SI]*\)[SVZ])/g)) {
    for (const [, name] of names.matchAll(/`(\w+)`/g))
      listed.set(name, signature.replaceAll('S', 'Ljava/lang/String;'));
  }
  return listed;
}

/** Runs on the page. */
function answerPage([name, answer]: readonly [string, string[]]) {
  const { JavaNativeCallBack } = globalThis as unknown as { JavaNativeCallBack: Answers };
  JavaNativeCallBack[name](...(answer as never[]));
}

/** Runs on the page before its own code. */
function bringHost() {
  const call = (_className: string, method: string, signature: string, args: readonly unknown[]) => {
    const question = new XMLHttpRequest();
    question.open('POST', 'host/call', false);
    question.send(JSON.stringify({ method, signature, args }));
    const { result, error } = JSON.parse(question.responseText);
    if (error) throw new Error(error);
    return result;
  };
  window.gameHost = { platform: 'android', native: { call } as never };
}
