/** After this many draws the generator starts over from its seed. */
const DRAWS_PER_ROUND = 200;

/**
 * A middle-square generator of whole numbers in a range. Being seeded with the position looked for, it makes point
 * location repeatable.
 */
export class NavRandGenerator {
  private _state: number;
  private _draws = 0;

  constructor(
    private _seed = 1234,
    public rangeMin = 0,
    public rangeMax = 1,
  ) {
    this._state = _seed;
  }

  get seed() {
    return this._seed;
  }

  set seed(value: number) {
    this._seed = value;
    this._state = value;
  }

  reset() {
    this._state = this._seed;
    this._draws = 0;
  }

  next(): number {
    this._state = middleDigits(this._state * this._state);
    const result = Math.round(this.rangeMin + (this._state / 99999) * (this.rangeMax - this.rangeMin));
    if (this._state === 0) this._state = this._seed + this._draws;
    if (++this._draws === DRAWS_PER_ROUND) this.reset();
    return result;
  }
}

/** The number written by the second to sixth characters of a square, padded with zeros to eight characters. */
function middleDigits(square: number): number {
  if (Number.isInteger(square) && square < 1e15) {
    let unit = 100;
    while (square >= unit * 1e6) unit *= 10;
    return Math.floor(square / unit) % 1e5;
  }
  const digits = String(square).padStart(8, '0').slice(1, 6);
  // A square written with an exponent may cut to something that is no number.
  return Number(digits) || 0;
}
