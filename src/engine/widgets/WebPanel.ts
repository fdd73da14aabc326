import { Component } from '../Component';
import { isCovered } from '../covered';
import { layOver } from '../overlay';
import { page } from '../page';
import { WebFrame } from './WebFrame';

/**
 * Shows a web page over its node, and hides it while something covers the node. The node tells 'loaded',
 * 'failed' when the page cannot be had, and 'message' with each text that the page posts.
 */
export class WebPanel extends Component {
  static override id = 'WebPanel';
  private address = '';
  private frame: WebFrame | null = null;
  /** Whether the page is loaded. Until then it is hidden, and the node can show that it is on its way. */
  private isThere = false;

  get url() {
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

  override onEnable() {
    this.open();
  }

  override onDisable() {
    this.close();
  }

  private open() {
    this.close();
    if (this.address && page.element) this.show(this.address, !isOurs(this.address));
  }

  private show(address: string, isAtHome: boolean) {
    this.frame = new WebFrame(address, isAtHome, {
      loaded: () => {
        this.isThere = true;
        this.follow();
        this.node.emit('loaded', this);
      },
      failed: () => this.node.emit('failed', address),
      said: (text) => this.node.emit('message', text),
      // Some browsers name the page that led away.
      left: (next) => {
        this.close();
        this.show(webAddress(next) || address, false);
      },
    });
    this.schedule(this.follow);
    this.follow();
    page.element!.append(this.frame.element);
  }

  private close() {
    this.unschedule(this.follow);
    this.frame?.close();
    this.frame = null;
    this.isThere = false;
  }

  private follow() {
    if (!this.frame) return;
    const { element } = this.frame;
    layOver(element, this.node);
    // The page lies above the canvas, so it is hidden while a panel covers its node.
    element.style.visibility = this.isThere && !isCovered(this.node) ? 'visible' : 'hidden';
  }
}

function webAddress(value: string) {
  try {
    const { protocol, href } = new URL(value);
    return /^https?:$/.test(protocol) ? href : '';
  } catch {
    return '';
  }
}

const isOurs = (address: string) => new URL(address).origin === location.origin;
