import type { Component, Toggle } from '../../../engine';
import type { Keys, Line, Source } from './ruleTable';

/** Reads and sets the toggles of a dialog as the numbers of its rule text. */
export class Choices {
  constructor(private readonly dialog: Component) {}

  toggle(name: string) {
    return (this.dialog as unknown as { [name: string]: Toggle })[name];
  }

  /** The rule text: compact, its keys in the order of the table. */
  write(keys: Keys) {
    const rule = Object.entries(keys).map(([key, source]) => [key, this.read(source)]);
    return JSON.stringify(Object.fromEntries(rule));
  }

  read(given: Source): number {
    const source = this.resolve(given);
    if (typeof source === 'number') return source;
    if (typeof source === 'string') return Number(this.toggle(source).isChecked);
    const chosen = Object.entries(source.oneOf ?? {}).find(([name]) => this.toggle(name).isChecked);
    return chosen?.[1]?.value ?? 0;
  }

  /**
   * Sets the toggle for a stored value. Handlers run as after a touch. False when no option has the value.
   */
  restore(given: Source, value: number) {
    const source = this.resolve(given);
    if (typeof source === 'string') this.toggle(source).isChecked = value !== 0;
    if (typeof source !== 'object') return true;
    const option = Object.entries(source.oneOf ?? {}).find(([, one]) => one?.value === value);
    if (option) this.toggle(option[0]).isChecked = true;
    return option !== undefined;
  }

  private resolve(source: Source): number | string | Pick<Line, 'oneOf'> {
    return typeof source === 'function' ? this.resolve(source(this.dialog as never)) : source;
  }
}
