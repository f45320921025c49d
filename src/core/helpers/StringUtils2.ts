/*
 * Turns table texts into flat or nested lists by way of `StringUtils`, with null instead of an
 * empty list for a text that is null, undefined or empty, so callers have to expect null.
 */
import { StringUtils } from './StringUtils';

/** The splitting of table fields and a few small formats. */
export class StringUtils2 {
  static readonly R_SPLIT1 = ';';
  static readonly R_SPLIT2 = ',';

  /** Null for an empty text. */
  static strToArr(text: string | null | undefined, outer?: string): string[] | null;
  static strToArr(text: string | null | undefined, outer: string, inner: string): string[][] | null;
  static strToArr(text: string | null | undefined, outer = '', inner = ''): string[] | string[][] | null {
    return text ? StringUtils.stringToArray(text, outer, inner) : null;
  }

  static splitBySemic(text: string | null | undefined): string[] | null;
  static splitBySemic(text: string | null | undefined, deep: true): string[][] | null;
  static splitBySemic(text: string | null | undefined, deep = false): string[] | string[][] | null {
    // With `deep`, "a,b;c" gives [["a","b"],["c"]]; without it, ["a,b","c"].
    return deep ? this.strToArr(text, this.R_SPLIT1, this.R_SPLIT2) : this.strToArr(text, this.R_SPLIT1);
  }
}
