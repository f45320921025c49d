import { type DescMessage, ScalarType } from '@bufbuild/protobuf';
import { mainRows } from '../activities/schedule';
import { allFeatures } from '../testRealm';

const requests = allFeatures.flatMap(({ messages = [] }) => messages.map(({ schema }) => schema));

/** They ask how things stand, and change nothing. */
export const questions = requests.filter(
  ({ fields, name }) => !fields.length && /Info|Show|Panel|List|Card$|CangBaoTu$/.test(name),
);

/** Kinds, days and pages are numbered from 0 or 1. */
const FIRST_NUMBERS = Array.from({ length: 13 }, (_, i) => i);

function valuesOf({ fields: [field], name }: DescMessage): readonly (number | string)[] {
  if (field.fieldKind === 'enum') return field.enum.values.map(({ number }) => number);
  if (field.scalar === ScalarType.INT32) return FIRST_NUMBERS;
  return name === 'CS816_OpenPanel' ? mainRows().map(({ id }) => id) : [];
}

/** So do these, of one thing among several. */
export const questionsOfOne = requests
  .filter(
    ({ fields, name }) => fields.length === 1 && /(Info|Panel|List|Ids|Rank|Ranking|Record)$/.test(name),
  )
  .flatMap((schema) =>
    valuesOf(schema).map((value) => ({ schema, fields: { [schema.fields[0].localName]: value } })),
  );
