/*
 * Fills each numbered message of the generated schemas with sample values, encodes it with the
 * library and expects `readMessage` to give back the same. `filled` and `sample` call each other
 * to reach nested messages. The other tests check the id names, and how empty lists and absent
 * fields arrive.
 */
import type { DescField, DescFile, DescMessage, Message } from '@bufbuild/protobuf';
import { create, ScalarType, toBinary } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { SC180_CopyInsideInfoSchema } from '#proto/copymap';
import { SC905_NoticeFamilyInfoChangeSchema } from '#proto/family';
import { SC2_PlayerLoginSchema } from '#proto/login';
import { ProtoIDEnums } from './ProtoIDEnums';
import { readMessage } from './readMessage';

const modules = import.meta.glob<Record<string, { kind?: string }>>('../../proto/gen/*_pb.ts', {
  eager: true,
});
const messages = Object.values(modules)
  .flatMap((module) => Object.values(module))
  .filter((each): each is DescFile => each.kind === 'file')
  .flatMap((file) => file.messages);
/**
 * Messages without a number are tested only as fields of these.
 */
const numbered = messages.filter((message) => /^(CS|SC)\d+_/.test(message.name));

/**
 * Values that a careless reader would spoil: text with more bytes than letters, a negative number,
 * which takes ten bytes as a varint, and a double with a fraction beyond 32 bits. A scalar type
 * that is not listed gives undefined and fails in `filled`.
 */
const scalars: Partial<Record<ScalarType, unknown>> = {
  [ScalarType.STRING]: '屠龙;1,2',
  [ScalarType.INT32]: -2_147_483_648,
  [ScalarType.DOUBLE]: 1_893_456_000_000.25,
  [ScalarType.BOOL]: true,
};

function sample(field: DescField): unknown {
  if (field.message) return filled(field.message);
  if (field.enum) return field.enum.values.at(-1)?.number;
  return scalars[field.scalar as ScalarType];
}

/**
 * A schema that contains itself would make this recurse without end.
 */
function filled(schema: DescMessage): Message {
  const message = create(schema);
  for (const field of schema.fields) {
    const value = sample(field);
    expect(value, `${schema.typeName}.${field.name} has a type that no other field has`).toBeDefined();
    // The key is the schema's own name. If the generated code called the field otherwise, the
    // value would not be encoded and the comparison would fail. Lists get two entries, so that a
    // reader which keeps only one is noticed.
    Object.assign(message, { [field.name]: field.fieldKind === 'list' ? [value, sample(field)] : value });
  }
  return message;
}

test('every message arrives as it was sent, under the field names of the schema', () => {
  // If the glob matched nothing, the loop below would pass without testing anything.
  expect(numbered.length).toBeGreaterThan(800);
  for (const schema of numbered) {
    const message = filled(schema);
    expect(readMessage(schema, toBinary(schema, message)), schema.typeName).toEqual(message);
  }
});

test('every id name leads to a message', () => {
  const ids = new Set(numbered.map((message) => Number(/\d+/.exec(message.name)?.[0])));
  // One direction only: a message may lack an id name. A failure lists the names that lead
  // nowhere.
  expect(Object.entries(ProtoIDEnums).filter(([, id]) => !ids.has(id))).toEqual([]);
});

test('empty lists arrive as lists of their own, which code may change', () => {
  const [first, second] = [0, 1].map(() => readMessage(SC2_PlayerLoginSchema, new Uint8Array()));
  first!.sysPushId.push(7);
  expect(second!.sysPushId).toEqual([]);
});

test('where only a field that is set counts, 0 is set and absent is not', () => {
  const copy = (endTime?: number) =>
    readMessage(
      SC180_CopyInsideInfoSchema,
      toBinary(SC180_CopyInsideInfoSchema, create(SC180_CopyInsideInfoSchema, { endTime })),
    );
  expect(copy(0).endTime).toBe(0);
  expect(copy().endTime).toBeUndefined();
  expect(create(SC905_NoticeFamilyInfoChangeSchema).info).toBeUndefined();
});
