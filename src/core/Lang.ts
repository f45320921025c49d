import { warnMissing } from '../kit/host/warnMissing';
import { TEXT_BOUND_MONEY, TEXT_GOLD } from './commonWords';
import { Global } from './Global';
import { playerText } from './helpers/playerText';
import { str, u16 } from './tables/fieldTypes';
import { record } from './tables/record';
import { Trace } from './Trace';

export class TbLanguage extends record({ id: u16, text: str }) {}

/** The game's texts by number, from the table "language_1". */
export class Lang {
  static all: Record<string, string | undefined> = {};

  static parser() {
    for (const { id, text } of Global.tableToArray('language_1', TbLanguage) ?? []) this.all[id] = text;
  }

  /** The text of that number, its placeholders filled in order; an unknown number gives an empty one. */
  static get(id: number | string, ...args: unknown[]): string {
    const text = this.all[id];
    if (text !== undefined) return this.formatContent(text, args);
    warnMissing('text', id);
    return '';
  }

  /** The same for a rich text whose values come from players: no markup gets in with them. */
  static getSafe(id: number | string, ...args: (string | number)[]): string {
    return this.get(id, ...args.map((value) => playerText(value)));
  }

  /** One part of a text that holds a list, such as the names of the weekdays. */
  static getByIndex(id: number | string, separator: string, index: number, ...args: unknown[]): string {
    return this.get(id, ...args).split(separator)[index] ?? '';
  }

  /**
   * Fills placeholders such as "{name}" in order of appearance. "{item}", "{equip}", "{prop}" and "{money}"
   * take an id or a money type and show its name; "{roleLv}" takes a player's level and writes it as all pages do.
   */
  static formatContent(text: string, args: unknown[]): string {
    const values = args.length === 1 && Array.isArray(args[0]) ? (args[0] as unknown[]) : args;
    if (!values.length) return text;
    let count = 0;
    const filled = text.replace(/\{[A-Za-z0-9]+\}/g, (placeholder) => {
      const index = count++;
      return index < values.length ? valueText(placeholder, values[index]) : placeholder;
    });
    if (count !== values.length) Trace.error(`填充的参数个数不匹配：${text}`, values);
    return filled;
  }
}

function valueText(placeholder: string, value: unknown): string {
  const { props, user } = Global.model;
  const id = String(value);
  switch (placeholder) {
    case '{item}':
      return props.itemVos[id]?.colorName ?? id;
    case '{equip}':
      return props.equipVos[id]?.colorName ?? id;
    case '{prop}':
      return props.getPropVoByID(id)?.colorName ?? id;
    case '{money}':
      if (id === '0') return Lang.get(TEXT_BOUND_MONEY);
      return id === '1' ? Lang.get(TEXT_GOLD) : '';
    case '{roleLv}':
      return user.getRoleLvStrByLv(Number(id));
    default:
      return id;
  }
}
