import { StringUtils } from '../helpers/StringUtils';
import { StringUtils2 as Used } from '../helpers/StringUtils2';

/** A place to fly to, from a link text: map, position, target and whether to fight there. */
export interface FlyTarget {
  sceneId: string;
  mx: string;
  my: string;
  targetId: string;
  isOnhook: string;
}

/** `StringUtils2` with those that the game doesn't call. */
export class StringUtils2 extends Used {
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
