import { type Attribute, AttributeModel } from '../../core/attributes/AttributeModel';
import { NumberUtils } from '../../core/helpers/NumberUtils';

const LEADING = 3;
/** Adds to the power, and is no attribute to be read. */
const EXTRA_POWER = 'extraZhanDouLi';

export interface AttributeLine {
  readonly name: string;
  readonly now: string;
  /** Empty where there is no next level. */
  readonly next: string;
}

/**
 * Attributes as they are read: a least and a greatest value as one range, a rate as a percentage, and without those
 * that panels don't show. What one of the two levels lacks is 0 there; what a level names twice is summed.
 */
export function attributeLines(now: readonly Attribute[], next?: readonly Attribute[]): AttributeLine[] {
  const model = AttributeModel.instance;
  const keys = [...new Set([...now, ...(next ?? [])].map(({ key }) => key))];
  const rowsOf = (level: readonly Attribute[]) => {
    const all = keys.map((key) => ({ key, value: 0 }));
    model.calcProperty(all, level);
    return model.filterShowInPanel(model.mergeMaxMinPropertys(all)).map(({ key, value }) => ({
      name: model.getAttName(key),
      text: typeof value === 'string' ? value : model.getAttValueByType(key, value),
    }));
  };
  const later = next && rowsOf(next);
  return rowsOf(now).map(({ name, text }, i) => ({ name, now: text, next: later?.[i].text ?? '' }));
}

/** For a place with three rows: the first three as they are listed. Whatever is below 1 is read as a rate. */
export function leadingLines(attributes: readonly Attribute[]): AttributeLine[] {
  const model = AttributeModel.instance;
  return model
    .mergeMaxMinPropertys(attributes)
    .slice(0, LEADING)
    .map(({ key, value }) => {
      if (key === EXTRA_POWER) return { name: '', now: '', next: '' };
      const isRate = !String(value).includes('-') && Number(value) < 1;
      return { name: model.getAttName(key), now: isRate ? percent(Number(value)) : String(value), next: '' };
    });
}

const percent = (rate: number) => `${NumberUtils.cut(rate * 100, 2)}%`;
