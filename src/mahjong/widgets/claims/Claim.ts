/** One action that a button offers, with its tiles. */
export class Claim {
  _mahs: number[] = [];
  _action = 0;

  clear(): void {
    this._mahs = [];
    this._action = 0;
  }

  AddMahs(tile: number): void {
    this._mahs.push(tile);
  }

  SetAction(action: number): void {
    this._action = action;
  }

  IsAction(bits: number): boolean {
    return (this._action & bits) === bits;
  }

  get isOffered(): boolean {
    return this._action !== 0;
  }
}
