import { Component } from '../Component';
import { isCovered } from '../covered';
import { layOver } from '../overlay';
import { page } from '../page';

/**
 * Shows a page of the web over its node, but for the time that something covers that. The node tells 'loaded', 'failed' for
 * an address that is none of the web, and 'message' with each text that the page posts.
 */
export class WebPanel extends Component {
  static override id = 'WebPanel';
  private address = '';
  private frame: HTMLIFrameElement | null = null;
  /** What stands behind it can say that it is still on its way. */
  private isThere = false;
  private ending: AbortController | null = null;

  get url(): string {
    return this.address;
  }

  /** Only http and https: other addresses could run code of theirs here. */
  set url(value: string) {
    const address = webAddress(value);
    if (!address && value) this.node.emit('failed', value);
    if (address === this.address) return;
    this.address = address;
    if (this.life.on) this.open();
  }

  override onEnable(): void {
    this.open();
  }

  override onDisable(): void {
    this.close();
  }

  private open(): void {
    this.close();
    if (!this.address || !page.element) return;
    const frame = document.createElement('iframe');
    frame.setAttribute('sandbox', allowed(this.address));
    frame.style.border = '0';
    frame.style.background = '#fff';
    frame.src = this.address;
    this.isThere = false;
    frame.addEventListener('load', () => {
      this.isThere = true;
      this.follow();
      this.node.emit('loaded', this);
    });
    this.frame = frame;
    this.ending = new AbortController();
    const hear = ({ source, data }: MessageEvent) => {
      if (source === frame.contentWindow && typeof data === 'string') this.node.emit('message', data);
    };
    window.addEventListener('message', hear, { signal: this.ending.signal });
    this.schedule(this.follow);
    this.follow();
    page.element.append(frame);
  }

  private close(): void {
    this.unschedule(this.follow);
    this.ending?.abort();
    this.frame?.remove();
    this.frame = null;
  }

  private follow(): void {
    if (!this.frame) return;
    layOver(this.frame, this.node);
    // The page lies above all that is drawn, and would hide it.
    this.frame.style.visibility = this.isThere && !isCovered(this.node) ? 'visible' : 'hidden';
  }
}

function webAddress(value: string): string {
  try {
    const { protocol, href } = new URL(value);
    return /^https?:$/.test(protocol) ? href : '';
  } catch {
    return '';
  }
}

/** A page of our own origin that kept it could take off its own sandbox. */
function allowed(address: string): string {
  const isForeign = new URL(address).origin !== location.origin;
  return `allow-scripts allow-forms allow-popups${isForeign ? ' allow-same-origin' : ''}`;
}
