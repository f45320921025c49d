/*
 * Declares the record type of the notice rows and the entry that reads them, keyed by their first
 * field.
 */
import { i32, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

export class TbMainNotice extends record({ id: i32, name: str, linkID: i32, sort: i32 }) {}

export const mainTables = {
  tbMainNoticeData: byKey('mainMenu_2', TbMainNotice),
};
