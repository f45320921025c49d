/*
 * Holds `readMessage` against the library's own decoder for each generated message type, then
 * tries repeated texts and a truncated body. The schemas are collected from the generated modules,
 * so a new message type is covered without a change here.
 */
import {
  create,
  type DescField,
  type DescFile,
  type DescMessage,
  fromBinary,
  type Message,
  ScalarType,
  toBinary,
} from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { CS202_ChatSchema } from '#proto/chat';
import { readMessage } from './readMessage';

const files = import.meta.glob<Record<string, DescFile | DescMessage>>('/proto/gen/*_pb.ts', { eager: true });

const valuesOf = (field: DescField, depth: number): unknown[] => {
  // A list takes both values, a single field the first. The empty, false and default ones matter
  // in lists, where they still have to be counted as items.
  if (field.message) return [filled(field.message, depth - 1), create(field.message)];
  if (field.scalar === ScalarType.STRING) return ['侠客', ''];
  if (field.scalar === ScalarType.BOOL) return [true, false];
  if (field.scalar === ScalarType.DOUBLE) return [-1.5, 2 ** 40];
  return [-3, 300];
};

/** A message with a value in each field, down to some depth. */
function filled(schema: DescMessage, depth: number): Message {
  // At depth 0 the fields that hold messages are left out, which ends the recursion for types that
  // contain themselves.
  const fields = depth > 0 ? schema.fields : schema.fields.filter((field) => !field.message);
  return create(
    schema,
    Object.fromEntries(
      fields.map((field) => {
        const values = valuesOf(field, depth);
        return [field.localName, field.fieldKind === 'list' ? values : values[0]];
      }),
    ),
  );
}

test('every message is read as the library reads it', () => {
  const all = Object.values(files).flatMap((file) => Object.values(file));
  const schemas = all.filter((one): one is DescMessage => one.kind === 'message');
  // Without this, a pattern that matches no file would let the test pass with nothing compared.
  expect(schemas.length).toBeGreaterThan(0);
  for (const schema of schemas) {
    for (const depth of [0, 3]) {
      const body = toBinary(schema, filled(schema, depth));
      expect({ ...readMessage(schema, body) }, schema.typeName).toEqual({ ...fromBinary(schema, body) });
    }
  }
});

test('texts that come again stay what they are, whatever was read between them', () => {
  // "Ã©" has the two letters whose codes are the bytes of "é".
  const letters = ['a', 'b', '1', 'é', 'Ã', '©', '侠', ''];
  const texts = letters.flatMap((a) => letters.flatMap((b) => letters.map((c) => a + b + c)));
  texts.push('长'.repeat(20), 'x'.repeat(300));
  // The second pass runs backwards, so the texts return with different neighbours before them.
  for (const content of [...texts, ...texts.toReversed()]) {
    const body = toBinary(CS202_ChatSchema, create(CS202_ChatSchema, { content }));
    expect(readMessage(CS202_ChatSchema, body).content).toBe(content);
  }
});

test('a body that breaks off is refused', () => {
  // The text's length still says 6 after the cut, but only five of its bytes are left.
  const body = toBinary(CS202_ChatSchema, create(CS202_ChatSchema, { content: 'abcdef' }));
  expect(() => readMessage(CS202_ChatSchema, body.subarray(0, -1))).toThrow(RangeError);
});
