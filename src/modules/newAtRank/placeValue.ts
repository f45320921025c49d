import { StringUtils } from '../../core/helpers/StringUtils';
import { Lang } from '../../core/Lang';

/** A text that has places for the parts of a value ("3;10"), filled; nothing for one that the value only follows. */
export function filledWith(template: number, value: string): string | undefined {
  const text = Lang.get(template);
  return text.includes('{') ? Lang.formatContent(text, value.split(';')) : undefined;
}

/** What a place's holder has, or what it takes to hold it: "战力：3万", or a text with its parts. */
export function placeValue(template: number, value: string, decimals: number): string {
  const filled = filledWith(template, value);
  if (filled !== undefined) return filled;
  return Lang.get(template) + StringUtils.formatWanStr(Number.parseInt(value) || 0, decimals);
}
