import { TEXT_CURRENCY } from '../commonWords';
import { Global } from '../Global';
import { Lang } from '../Lang';
import { Trace } from '../Trace';

export class NumberUtils {
  /** One element, each as likely as the others. */
  static random<T>(list: readonly T[]): T {
    return list[Math.floor(Math.random() * list.length)];
  }

  /** What an amount of gold costs, in hundredths and never rounded up. */
  static getRmbByGold(gold: number, withUnit = true): string {
    const money = (gold * 10_000) / (Global.model.user.chargeRatio || 1);
    return Math.floor(money / 100) / 100 + (withUnit ? Lang.get(TEXT_CURRENCY) : '');
  }

  /** Rounded half up to that many decimals. */
  static keepDecimal(value: number | string, decimals = 1): number {
    const number = parseFloat(String(value));
    if (isNaN(number)) {
      Trace.log('keepDecimal 传递参数错误，请检查！');
      return 0;
    }
    const scale = 10 ** decimals;
    return Math.round(number * scale) / scale;
  }

  /** Without what is behind that many decimals. 0.29 × 100 is a hair below 29, and 0.07 × 10000 a hair above 700. */
  static cut(value: number, decimals = 0): number {
    const scale = 10 ** decimals;
    return Math.floor(Number((value * scale).toFixed(6))) / scale;
  }

  /** A whole number; 0 for a text that is none. */
  static parseInt(text: string | number, radix = 10): number {
    return Number.parseInt(String(text), radix) || 0;
  }
}
