import { create, toBinary } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { CS202_ChatSchema } from '#proto/chat';
import { readMessage } from './readMessage';

test('texts that come again stay what they are, whatever was read between them', () => {
  // "Ã©" has the two letters whose codes are the bytes of "é".
  const letters = ['a', 'b', '1', 'é', 'Ã', '©', '侠', ''];
  const texts = letters.flatMap((a) => letters.flatMap((b) => letters.map((c) => a + b + c)));
  texts.push('长'.repeat(20), 'x'.repeat(300));
  for (const content of [...texts, ...texts.toReversed()]) {
    const body = toBinary(CS202_ChatSchema, create(CS202_ChatSchema, { content }));
    expect(readMessage(CS202_ChatSchema, body).content).toBe(content);
  }
});

test('a body that breaks off is refused', () => {
  const body = toBinary(CS202_ChatSchema, create(CS202_ChatSchema, { content: 'abcdef' }));
  expect(() => readMessage(CS202_ChatSchema, body.subarray(0, -1))).toThrow(RangeError);
});
