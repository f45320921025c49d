import { expect, test } from 'vitest';
import { layoutText, type Run } from './layoutText';

const face = { lineHeight: 10, ascent: 8, glyph: () => ({ advance: 1 }) };

test.each([
  ['一二三四五', ['一二三四', '五']],
  ['一二三四。五', ['一二三', '四。五']],
  ['一二 abc', ['一二 ', 'abc']],
])('%s breaks into %j', (text, expected) => {
  const lines = layoutText([{ text, face, color: 0 } as unknown as Run], 4);
  expect(lines.map(({ pieces }) => pieces.map((piece) => piece.text).join(''))).toEqual(expected);
});
