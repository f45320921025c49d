import { TbLanguage } from '../../../src/core/Lang';
import { byKey, type TableUse } from '../../../src/core/tables/readLater';
import type { RecordClass, Row } from '../../../src/core/tables/record';
import { chatTables } from '../../../src/modules/chat/tables';
import { tipTableUses } from '../../../src/modules/tips/tables';
import { TipKind } from '../../../src/modules/tips/terms';
import { color } from '../../../src/ui/theme';

/** Rows for one table. Several files may have rows for the same table. */
export interface TableRows {
  readonly name: string;
  readonly type: RecordClass;
  readonly key?: string;
  readonly rows: readonly object[];
}

/**
 * Rows of a table, checked against its columns; what a row leaves out is 0 or empty. A table is named by the use
 * that the client makes of it:
 *
 *     rows(sharedTables.tbSoundVoData, [{ id: '1', par: 1 }])
 *     rows(sceneTables.npcVos, [{ id: 1101, name: '…' }])
 */
export function rows<C extends RecordClass>(
  { name, type, key }: TableUse<unknown, C>,
  list: readonly Row<C>[],
): TableRows {
  return { name, type, key, rows: list };
}

/** Rows of a table that holds named settings as texts; a list is joined by commas. */
export const settingRows = (settings: Record<string, string | number | readonly number[]>) =>
  Object.entries(settings).map(([id, value]) => ({ id, value: String(value) }));

/** Words that stand out within a line. */
export const marked = (words: string | number, tone: string = color.gold) =>
  `<font color='${tone}'>${words}</font>`;

/** Entries of the language table, by number. Placeholders such as "{name}" are filled in their order. */
export function texts(list: Record<number, string>): TableRows {
  return rows(
    byKey('language_1', TbLanguage),
    Object.entries(list).map(([id, text]) => ({ id: Number(id), text })),
  );
}

/** Tips that float up as one line, by number; placeholders as in `texts`. */
export const tips = (list: Record<number, string>) => tipsOf(TipKind.FLOATING, list);

/** Tips that scroll by at the top of the screen, and aren't missed in a fight or on the way to another map. */
export const scrollingTips = (list: Record<number, string>) => tipsOf(TipKind.NOTICE, list);

const tipsOf = (type: number, list: Record<number, string>): TableRows =>
  rows(
    tipTableUses.tips,
    Object.entries(list).map(([id, content]) => ({ id: Number(id), type, content })),
  );

/**
 * Tips that ask yes or no, by number. Those that come again and again may be silenced: the player ticks a box, and
 * until the next login they answer yes by themselves, up to the price at which he did; it is their first placeholder. A
 * link is followed on yes, whoever has asked. Where no means another way, the buttons need words of their own: the numbers
 * of pictures "Btnlabel…".
 */
export function questions(
  list: Record<number, string>,
  { mayBeSilenced = false, link = 0, yes = 24, no = 25 } = {},
): TableRows {
  const question = {
    type: 1,
    btnFlag: 3,
    yesLabel: String(yes),
    noLabel: String(no),
    defaultTrue: Number(mayBeSilenced),
    yesLink: link ? String(link) : '',
  };
  return rows(
    tipTableUses.tips,
    Object.entries(list).map(([id, content]) => ({ id: Number(id), content, ...question })),
  );
}

/** What the player is asked before a deed takes his gold, by number: each deed is silenced by itself. */
export const spendings = (deeds: Record<number, string>): TableRows =>
  questions(
    Object.fromEntries(Object.entries(deeds).map(([id, deed]) => [id, `是否花费{price}元宝${deed}？`])),
    { mayBeSilenced: true },
  );

/** Lines of the system for the chat, by number; `ChatTemplateVo` tells which placeholders become links. */
export function chatLines(list: Record<number, string>): TableRows {
  return rows(
    chatTables.templates,
    Object.entries(list).map(([id, content]) => ({ id: Number(id), content })),
  );
}
