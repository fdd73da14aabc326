import { md5 } from '../../src/base/tools/md5';
import type { Clock } from '../clock';

const SECONDS = 600;

/** Secrets that open an account for a short time: phone codes, and tokens of the messenger. */
export class Passes {
  private readonly digests = new Map<string, string>();

  constructor(private readonly clock: Clock) {}

  give(account: string, secret: string) {
    const digest = md5(secret);
    this.digests.set(account, digest);
    this.clock.after(SECONDS, () => {
      if (this.digests.get(account) === digest) this.digests.delete(account);
    });
  }

  accepts(account: string, digest: string) {
    return this.digests.get(account) === digest;
  }

  /** Uses up the secret, for actions that it allows only once. */
  spend(account: string, secret: string) {
    return this.accepts(account, md5(secret)) && this.digests.delete(account);
  }
}
