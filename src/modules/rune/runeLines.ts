import { type Attribute, AttributeModel } from '../../core/attributes/AttributeModel';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { merged } from '../../core/tables/derived';

/** Mere power is no attribute to tell of. */
const POWER = 'extraZhanDouLi';

export interface RuneLine {
  readonly name: string;
  readonly value: string;
}

export const percent = (share: number) => NumberUtils.cut(share * 100, 2);

/** Attributes as the runes' windows show them: what is below 1 is a rate. Mere power leaves its line empty. */
export function runeLines(attributes: readonly Attribute[]): (RuneLine | undefined)[] {
  return merged(attributes).map(({ key, value }) => {
    if (key === POWER) return undefined;
    const isRate = typeof value === 'number' && value >= 0 && value < 1;
    return {
      name: AttributeModel.instance.getAttName(key),
      value: isRate ? `${percent(value)}%` : String(value),
    };
  });
}
