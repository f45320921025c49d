/*
 * Turns attributes into rich text for tooltip lines. Name and value are separate functions so that
 * equipment bonuses can put their own sign and colour between them.
 */
import { AttributeModel, type ShownAttribute } from '../../../core/attributes/AttributeModel';
import { StringUtils } from '../../../core/helpers/StringUtils';
import { color } from '../../../ui/theme';

export const SPACE = '&nbsp;&nbsp;';

export const nameText = (key: string) =>
  StringUtils.color(AttributeModel.instance.getAttName(key), color.caption);
export const valueText = ({ key, value }: ShownAttribute) =>
  AttributeModel.instance.getAttValueByType(key, value);

/** "攻击  10-20" */
export const attributeText = (one: ShownAttribute) => nameText(one.key) + SPACE + valueText(one);

/** So many to a line. */
export function inLines(words: readonly string[], perLine: number): string[] {
  const step = perLine > 0 ? perLine : words.length;
  // Only indexes divisible by `step` yield a line: [a, b, c] by 2 gives "a b" and "c". With
  // `perLine` 0 all words share one line.
  return words.flatMap((_, i) => (i % step ? [] : words.slice(i, i + step).join(SPACE + SPACE)));
}
