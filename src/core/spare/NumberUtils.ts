import { NumberUtils as Used } from '../helpers/NumberUtils';

/** `NumberUtils` with the test for what is no number. */
export class NumberUtils extends Used {
  static isNan(value: unknown): boolean {
    return value == null || isNaN(Number(value));
  }
}
