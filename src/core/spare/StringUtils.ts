import { Global } from '../Global';
import { StringUtils as Used } from '../helpers/StringUtils';

/** `StringUtils` with those that the game doesn't call. */
export class StringUtils extends Used {
  static font(size: string | number, text: string): string {
    return `<font SIZE="${size}">${text}</font>`;
  }

  static bold(text: string): string {
    return `<b>${text}</b>`;
  }

  static leading(text: string, value = 0): string {
    return `<textformat leading='${value}'>${text}</textformat>`;
  }

  static letterspacing(text: string, value: number): string {
    return `<font LETTERSPACING='${value}'>${text}</font>`;
  }

  static br(text: string): string {
    return `${text}\n`;
  }

  static center(text: string): string {
    return `<p align="center">${text}</p>`;
  }

  static align(text: string, alignment: string): string {
    return `<P ALIGN="${alignment}">${text}</P>`;
  }

  /** A link whose click delivers the event name. */
  static href(text: string, event: string, underline = false): string {
    return `<a href='event:${event}'>${underline ? this.underline(text) : text}</a>`;
  }

  static cutString(text: string, outer: string, inner: string): string[][] {
    return this.stringToArray(text, outer, inner);
  }

  static replaceSpace(text: string): string {
    return text.replace(/\s+/g, '');
  }

  /** What follows the last "." of an address. */
  static getSuffix(address: string): string {
    return address.slice(address.lastIndexOf('.') + 1);
  }

  /** "name*count" of an item; nothing when there is no such item. */
  static getItemInfo([id, count]: readonly [id: string, count: string | number]): string | undefined {
    const item = Global.model.props.itemVos[id];
    return item && `${item.name}*${count}`;
  }

  static underline(text: string): string {
    return `<u>${text}</u>`;
  }
}
