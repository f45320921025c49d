/** A number for each slot of each rebirth level; 0 where there is none. */
export class NumbersBySlot {
  private readonly _numbers: Record<number, Record<number, number | undefined> | undefined> = {};

  get(rebirths: number, slot: number): number {
    return this._numbers[rebirths]?.[slot] ?? 0;
  }

  set(rebirths: number, slot: number, value: number) {
    (this._numbers[rebirths] ??= {})[slot] = value;
  }

  clear(rebirths: number) {
    delete this._numbers[rebirths];
  }
}
