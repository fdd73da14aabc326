/** Changes its state a moment after it was asked to, as browsers do, and not at all during a phone call. */
export class TestContext extends EventTarget {
  /** Those that were made. */
  static readonly all: TestContext[] = [];
  state = 'suspended';
  suspend = async () => this.become('suspended');
  resume = async () => {
    if (this.state === 'interrupted') throw new Error('a call');
    await this.become('running');
  };

  constructor() {
    super();
    TestContext.all.push(this);
  }

  async become(state: string) {
    await null;
    this.state = state;
    this.dispatchEvent(new Event('statechange'));
  }
}
