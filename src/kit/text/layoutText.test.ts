import { expect, test } from 'vitest';
import { layoutText, type Run, shorten } from './layoutText';

const face = { lineHeight: 10, ascent: 8, glyph: () => ({ advance: 1 }) };

test.each([
  ['一二三四五', ['一二三四', '五'], '一二三…'],
  ['一二三四。五', ['一二三', '四。五'], '一二三…'],
  ['一二 abc', ['一二 ', 'abc'], '一二 …'],
  ['一二三四', ['一二三四'], '一二三四'],
])('%s breaks into %j; one line says %s', (text, expected, short) => {
  const lines = layoutText([{ text, face, color: 0 } as unknown as Run], 4);
  const texts = (some: typeof lines) => some.map(({ pieces }) => pieces.map((piece) => piece.text).join(''));
  expect(texts(lines)).toEqual(expected);
  expect(texts(shorten(lines, 1, 4))).toEqual([short]);
});
