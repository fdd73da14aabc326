/** Callbacks for what happens to the page and for what it posts. */
interface PageNews {
  loaded(): void;
  failed(): void;
  said(text: string): void;
  /** It leads to another host. */
  left(address: string): void;
}

/** What every page may do. The sandbox keeps it away from the game. */
const rights = 'allow-scripts allow-forms allow-popups';

/**
 * A page of the web in a frame on this one. `isAtHome` lets it have storage and cookies of its own, for as long as it
 * stays with its host: on ours it would have the game's. So a frame around it keeps it there.
 */
export class WebFrame {
  readonly element = document.createElement('iframe');
  private readonly ending = new AbortController();

  constructor(
    private readonly address: string,
    private readonly isAtHome: boolean,
    private readonly news: PageNews,
  ) {
    const { element } = this;
    element.style.border = '0';
    element.style.background = '#fff';
    // Pages call the game by `ccjs:` links, so these are allowed, too; they load nothing.
    const bounds = `frame-src ${new URL(address).origin} ccjs:`;
    element.srcdoc = `<!doctype html>${isAtHome ? `<meta http-equiv="Content-Security-Policy" content="${bounds}">` : ''}`;
    element.addEventListener('load', () => this.open(element.contentDocument!), { once: true });
  }

  close() {
    this.ending.abort();
    this.element.remove();
  }

  private open(around: Document) {
    const { address, news } = this;
    const { signal } = this.ending;
    const frame = around.createElement('iframe');
    frame.style.cssText = 'position:fixed;inset:0;width:100%;height:100%;border:0';
    frame.setAttribute('sandbox', this.isAtHome ? `${rights} allow-same-origin` : rights);
    // Browsers load an error page of their own where there is none, and report it as loaded.
    // biome-ignore lint/style/noRestrictedGlobals: the mini game has no frames either
    const isThere = fetch(address, { method: 'HEAD', mode: 'no-cors', signal }).then(
      () => true,
      () => false,
    );
    frame.addEventListener('load', async () => {
      const isGood = await isThere;
      if (!signal.aborted) news[isGood ? 'loaded' : 'failed']();
    });
    const hear = ({ source, data }: MessageEvent) => {
      if (source === frame.contentWindow && typeof data === 'string') news.said(data);
    };
    for (const window of [around.defaultView!, self]) window.addEventListener('message', hear, { signal });
    const leave = ({ blockedURI }: SecurityPolicyViolationEvent) => news.left(blockedURI);
    // Otherwise it is the site of the game that forbids the page.
    if (this.isAtHome) around.addEventListener('securitypolicyviolation', leave, { signal });
    frame.src = address;
    around.body.append(frame);
  }
}
