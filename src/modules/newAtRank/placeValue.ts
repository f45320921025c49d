import { StringUtils } from '../../core/helpers/StringUtils';
import { Lang } from '../../core/Lang';

/** What a place's holder has, or what it takes to hold it: "战力：3万", or a text with the parts of "3;10". */
export function placeValue(template: number, value: string, decimals: number): string {
  if (value.includes(';')) return Lang.get(template, ...value.split(';'));
  return Lang.get(template) + StringUtils.formatWanStr(Number.parseInt(value) || 0, decimals);
}
