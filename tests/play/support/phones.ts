import { JavaNativeCallBack } from '../../../src/android/JavaNativeCallBack';
import { hosts } from '../../../src/platform/hosts';
import type { PlatformName } from '../../../src/platform/profile';
import { pretend } from '../../../src/platform/testing';
import { browserRequest } from '../../../src/platform/web';
import { androidHost } from './androidHost';

/** Runs the client as on that platform, with a host that connects it to the server at that port. */
export function runAs(platform: PlatformName, port: number) {
  const functions: Record<string, (...answer: string[]) => void> = JavaNativeCallBack;
  const hear = (name: string, ...answer: string[]) => functions[name](...answer);
  const host = pretend(platform, platform === 'android' ? androidHost(port, hear) : {});
  hosts.request = browserRequest;
  return host;
}
