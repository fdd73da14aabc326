/** One action that a button offers, with its tiles. */
export class Claim {
  _mahs: number[] = [];
  _action = 0;

  clear() {
    this._mahs = [];
    this._action = 0;
  }

  AddMahs(tile: number) {
    this._mahs.push(tile);
  }

  SetAction(action: number) {
    this._action = action;
  }

  IsAction(bits: number) {
    return (this._action & bits) === bits;
  }

  get isOffered() {
    return this._action !== 0;
  }
}
