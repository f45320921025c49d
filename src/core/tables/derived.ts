import type { ItemInfo } from '#proto/item';
import { type Attribute, AttributeModel, type ShownAttribute } from '../attributes/AttributeModel';
import { Global } from '../Global';

// For the derived values of table records.

/** "a,b;c" cut at ";" and "," is [["a", "b"], ["c"]]. */
export function nested(text: string, outer = ';', inner = ','): string[][] {
  return text.split(outer).map((part) => part.split(inner));
}

/** "1,2" is [1, 2]. */
export function numbers(text: string, separator = ','): number[] {
  return text.split(separator).map(Number);
}

/** The parameter that stands beside the first of the codes with that name. */
export function paramOf(
  codes: readonly string[],
  params: readonly string[],
  code: string,
): string | undefined {
  const index = codes.indexOf(code);
  return index < 0 ? undefined : params[index];
}

type Texts = string | readonly string[];
const listOf = (texts: Texts) => (typeof texts === 'string' ? texts.split(';') : texts);

/** Attributes from a column of names and one of values. */
export function attributes(names: Texts, values: Texts): Attribute[] {
  return AttributeModel.instance.formatPropertyArr(listOf(names), listOf(values));
}

export function attributeMap(names: Texts, values: Texts): Record<string, number> {
  return AttributeModel.instance.formatPropertyObj(listOf(names), listOf(values));
}

/** For display: minimum and maximum in one row. */
export function merged(list: readonly Attribute[]): ShownAttribute[] {
  return AttributeModel.instance.mergeMaxMinPropertys(list);
}

/** What a step adds to the one before it; nothing of what it leaves as it was. */
export const gainOver = (before: readonly Attribute[], after: readonly Attribute[]): Attribute[] =>
  AttributeModel.instance.gains(before, after).filter(({ value }) => value > 0);

export function powerOf(list: readonly Attribute[]): number {
  return AttributeModel.instance.getPowerByAttarr(list);
}

/** Reward codes and their parameters as items. */
export function rewards(codes: readonly string[], params: readonly (readonly string[])[]): ItemInfo[] {
  return Global.model.props.formatReward(codes, params);
}

interface WithAttributes {
  readonly magicName: string;
  readonly magicPar: string;
}

const attributesOf = (row: WithAttributes) => (row.magicName ? attributes(row.magicName, row.magicPar) : []);
/** For records with these columns. */
export const derivedAttributes = {
  propertys: attributesOf,
  mergePropertys: (row: WithAttributes) => merged(attributesOf(row)),
};
