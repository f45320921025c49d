import { type Attribute, AttributeModel } from '../../core/attributes/AttributeModel';
import { PropertyType } from '../../core/attributes/PropertyType';
import { NumberUtils } from '../../core/helpers/NumberUtils';
import { merged } from '../../core/tables/derived';
import type { AttributeLine } from '../../ui/widgets/attributeLines';
import type { WingBaseVo } from './tables';

export const MOST_LINES = 4;

/** Of a range, its least. */
export const valueText = (value: number | string) => String(NumberUtils.keepDecimal(value, 1));

/** Rounded down to a hundredth of a percent. */
export const shareText = (share: number | string) => `${NumberUtils.cut(Number(share) * 100, 2)}%`;

const isShare = (key: string) => key === PropertyType.RHURT_RATIO;

function levelText(level: WingBaseVo | undefined, line: number): string {
  const shown = level?.mergePropertys[line];
  if (!shown) return '';
  return isShare(shown.key) ? `${(Number(shown.value) * 100).toFixed(2)}%` : valueText(shown.value);
}

/** A level's attributes, each with the pills' bonus in brackets behind `sign`, and those of the next level. */
export function levelLines(
  level: WingBaseVo,
  next: WingBaseVo | undefined,
  bonus: { list: readonly Attribute[]; sign: string },
): AttributeLine[] {
  const bonuses = merged(bonus.list);
  return level.mergePropertys.slice(0, MOST_LINES).map(({ key }, line) => {
    const added = bonuses.find((one) => one.key === key);
    const bracket = added ? `(${bonus.sign}${(isShare(key) ? shareText : valueText)(added.value)})` : '';
    return {
      name: AttributeModel.instance.getAttName(key),
      now: levelText(level, line) + bracket,
      next: levelText(next, line),
    };
  });
}
