import { StringUtils } from './StringUtils';

/** A place to fly to, from a link text: map, position, target and whether to fight there. */
export interface FlyTarget {
  sceneId: string;
  mx: string;
  my: string;
  targetId: string;
  isOnhook: string;
}

/** The splitting of table fields and a few small formats. */
export class StringUtils2 {
  static readonly R_SPLIT1 = ';';
  static readonly R_SPLIT2 = ',';
  static readonly numArr = ['一', '二', '三', '四', '五', '六', '七', '八', '九', '十'];

  static htmlStr(text: string | number, color = 'ffffff', size: string | number = 12): string {
    return `<font size='${size}' color='#${color}'>${text}</font>`;
  }

  static getNumString(count: number): string {
    return count < 10_000 ? String(count) : `${Math.floor(count / 10_000)}w`;
  }

  static numToZero(value: number): string {
    return value < 10 ? `0${value}` : String(value);
  }

  /** Fills "{0}", "{1}" and so on; nothing gives an empty text. */
  static substitute(text: string | null | undefined, ...args: unknown[]): string {
    return text ? StringUtils.replace(text, ...args) : '';
  }

  /** Null for an empty text. */
  static strToArr(text: string | null | undefined, outer?: string): string[] | null;
  static strToArr(text: string | null | undefined, outer: string, inner: string): string[][] | null;
  static strToArr(text: string | null | undefined, outer = '', inner = ''): string[] | string[][] | null {
    return text ? StringUtils.stringToArray(text, outer, inner) : null;
  }

  static splitBySemic(text: string | null | undefined): string[] | null;
  static splitBySemic(text: string | null | undefined, deep: true): string[][] | null;
  static splitBySemic(text: string | null | undefined, deep = false): string[] | string[][] | null {
    return deep ? this.strToArr(text, this.R_SPLIT1, this.R_SPLIT2) : this.strToArr(text, this.R_SPLIT1);
  }

  static replaceAll(text: string, from: string, to: string): string {
    return text.split(from).join(to);
  }

  static isEmpty(text: unknown): boolean {
    return text == null || text === '';
  }

  static isNotEmpty(text: unknown): boolean {
    return !this.isEmpty(text);
  }

  /** The length on screen: a character outside Latin-1 is twice as wide. */
  static getSBCSLength(text: string): number {
    let length = text.length;
    for (let i = 0; i < text.length; i++) if (text.charCodeAt(i) > 0xff) length++;
    return length;
  }

  static getNumStr(value: number): string {
    return this.numArr[value - 1];
  }

  /** Green or red, as alpha, red, green and blue. */
  static getCompare8Color(value: number, reference: number): string {
    return value >= reference ? 'FF85F500' : 'FFFF0000';
  }

  static linkToFlyObj(link: string): FlyTarget | null {
    if (!link.includes('fly')) return null;
    const [, sceneId, mx, my, targetId, isOnhook] = link.split('$');
    return { sceneId, mx, my, targetId, isOnhook };
  }
}
