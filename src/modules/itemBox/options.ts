import { type Items, readItems } from '../../core/helpers/goods';

/** What one choose-one box may give, from its template: "1,I0200001*5;I0200003*1". Client and realm count them alike. */
export function readOptions(text: string): Items[] {
  if (!text) return [];
  return text.split(';').map((option) => {
    const [id, count] = option.slice(option.indexOf(',') + 1).split('*');
    return readItems(id, count);
  });
}
