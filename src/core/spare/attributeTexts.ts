/*
 * Merges the given attributes through the shared model, then turns each result into an indented
 * name and a value, coloured separately.
 */
import { type Attribute, AttributeModel } from '../attributes/AttributeModel';
import { StringUtils } from '../helpers/StringUtils';

/** One line per attribute as rich text. Windows show an `AttributeTable` instead. */
export function formatPropertysHtml(
  list: readonly Attribute[],
  nameColor: string,
  valueColor: string,
  size: number | string,
  endsWithBreak = true,
): string {
  const attributes = AttributeModel.instance;
  const rows = attributes.mergeMaxMinPropertys(list).map(({ key, value }) => {
    // Texts are shown as they are; a number needs its key to be formatted.
    const shown = typeof value === 'string' ? value : attributes.getAttValueByType(key, value);
    const name = `${'&nbsp;'.repeat(6)}${attributes.getAttName(key)}&nbsp;`;
    return StringUtils.formatHtml(name, nameColor, size) + StringUtils.formatHtml(shown, valueColor, size);
  });
  // An empty list gives an empty text, even with endsWithBreak.
  return rows.join('<br>') + (endsWithBreak && rows.length ? '<br>' : '');
}
