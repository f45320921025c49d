import { TEXT_HUNDRED_MILLION, TEXT_TEN_THOUSAND } from '../commonWords';
import { Lang } from '../Lang';
import { Trace } from '../Trace';
import { NumberUtils } from './NumberUtils';

/** Units and numerals in the language table. */
const DIGITS = 3108;
const PLACES = 3571;

/** Texts: rich-text wrappers, number formats, splitting and padding. */
export class StringUtils {
  // Rich text, as labels with HTML take it.

  static formatHtml(text: string | number, color = '', size: string | number = '16'): string {
    const style = (color && `color:${color};`) + (size && ` font-size:${size};`);
    return `<span style='${style}'>${text}</span>`;
  }

  static color(text: string | number, color: string): string {
    return `<font color='${color}'>${text}</font>`;
  }

  // Numbers. Some windows are told to write them so; all others take `amountText`.

  /** 15000 is "1.5万" with one decimal; up to 10000 a number stays whole. 19999 is not enough for 20000, and looks so. */
  static formatWanStr(value: number, decimals = 0): string {
    if (value <= 10_000) return String(value);
    return NumberUtils.cut(value / 10_000, decimals).toFixed(decimals) + Lang.get(TEXT_TEN_THOUSAND);
  }

  /** As `formatWanStr`, without decimals that are all 0. */
  static formatWanStr1(value: number, decimals = 0): string {
    return this.formatWanStr(value, value % 10_000 ? decimals : 0);
  }

  /** Shortens from ten thousand on; hundred millions only from 10^9 on. */
  static formatLongNum(value: number, decimals = 0): string {
    if (value >= 1e12) {
      return (value / 1e12).toFixed(decimals) + Lang.get(TEXT_TEN_THOUSAND) + Lang.get(TEXT_HUNDRED_MILLION);
    }
    if (value >= 1e9) return Math.floor(value / 1e8).toFixed(decimals) + Lang.get(TEXT_HUNDRED_MILLION);
    if (value >= 1e4) return Math.floor(value / 1e4) + Lang.get(TEXT_TEN_THOUSAND);
    return String(value);
  }

  /** Up to 99999 in Chinese numerals. */
  static convertNumToCHN(value: number): string | undefined {
    if (value > 99_999) {
      Trace.log('只支持99999以下的数字转换');
      return undefined;
    }
    const digits = Lang.get(DIGITS).split(',');
    const places = Lang.get(PLACES).split(',');
    if (value === 0) return digits[0];
    let text = '';
    let afterZero = true;
    for (let place = 0; value > 0; place++, value = Math.floor(value / 10)) {
      const digit = value % 10;
      if (digit) text = (digit === 1 && place === 1 ? '' : digits[digit]) + places[place] + text;
      else if (!afterZero) text = digits[0] + text;
      afterZero = digit === 0;
    }
    return text;
  }

  // Placeholders and padding.

  /** Fills "{0}", "{1}" and so on; one without an argument stays. */
  static replace(text: string, ...args: unknown[]): string {
    const values = args.length === 1 && Array.isArray(args[0]) ? (args[0] as unknown[]) : args;
    return text.replace(/\{(\d+)\}/g, (placeholder, index) =>
      Number(index) < values.length ? String(values[Number(index)]) : placeholder,
    );
  }

  /** Puts "0" in front up to that length. */
  static fillStrBylen(text: string | number, length: number): string {
    return String(text).padStart(length, '0');
  }

  /** With the pattern "00", 7 is "07" and 123 is "23". */
  static fillStr(text: string | number, pattern: string): string {
    return pattern ? (pattern + text).slice(-pattern.length) : '';
  }

  // Splitting.

  static stringToArray(text: string, outer?: string): string[];
  static stringToArray(text: string, outer: string, inner: string): string[][];
  static stringToArray(text: string, outer?: string, inner?: string): string[] | string[][] {
    const parts = text.split(outer || ';');
    return inner ? parts.map((part) => part.split(inner)) : parts;
  }

  /** Random characters, the first of them never the alphabet's first; a pair is the range of lengths. */
  static randomStr(length: number | readonly [min: number, max: number], alphabet = '0123456789'): string {
    const below = (count: number) => Math.floor(Math.random() * count);
    let count = typeof length === 'number' ? length : length[0] + below(length[1] - length[0] + 1);
    let text = '';
    for (; count > 0; count--)
      text += alphabet[text ? below(alphabet.length) : 1 + below(alphabet.length - 1)];
    return text;
  }
}
