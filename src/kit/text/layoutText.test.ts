/*
 * Checks where lines break, how they are shortened and how pieces are measured. The fake face
 * gives each character an advance of 1, so without letter spacing a width is simply a count of
 * characters.
 */
import { expect, test } from 'vitest';
import { layoutText, type Run, shorten } from './layoutText';

const face = { lineHeight: 10, ascent: 8, glyph: () => ({ advance: 1 }) };

test.each([
  ['一二三四五', ['一二三', '四五'], '一二三…'],
  ['一二三四五。', ['一二三', '四五。'], '一二三…'],
  ['一二三四。五', ['一二三', '四。五'], '一二三…'],
  ['一二三\n四五六七八', ['一二三', '四五六', '七八'], '一二三…'],
  ['一二 abc', ['一二 ', 'abc'], '一二 …'],
  ['一二三四', ['一二三四'], '一二三四'],
  ['一二三……四五', ['一二三', '……四五'], '一二三…'],
  ['一二三——四五', ['一二三', '——四五'], '一二三…'],
  ['一二：“三四”', ['一二：', '“三四”'], '一二：…'],
  ['一二三（四）。', ['一二三', '（四）。'], '一二三…'],
])('%s breaks into %j; one line says %s', (text, expected, short) => {
  // Four characters fit, yet 一二三四五 breaks after three: 四 goes down with 五, which would otherwise
  // stand alone.
  const lines = layoutText([{ text, face, color: 0 } as unknown as Run], 4);
  const texts = (some: typeof lines) => some.map(({ pieces }) => pieces.map((piece) => piece.text).join(''));
  expect(texts(lines)).toEqual(expected);
  // Must come after the check of the full lines, as `shorten` cuts the pieces of the lines it is
  // given.
  expect(texts(shorten(lines, 1, 4))).toEqual([short]);
});

test('a mark stays with its word, whatever the colours', () => {
  const runs = ['一二三', '四', '。'].map((text) => ({ text, face, color: 0 }) as unknown as Run);
  const lines = layoutText(runs, 4).map(({ pieces }) => pieces.map((piece) => piece.text));
  expect(lines).toEqual([['一二三'], ['四', '。']]);
});

// The picture is 6 higher than the line's 10, so height becomes 16 and baseline 8 + 6 = 14. With
// spacing, 四 and the dots take 2 each: dropping 四 brings the width from 9 to 7, where the dots
// begin.
test('a picture raises its line, and the dots take the place of as much as they need', () => {
  const picture = { src: 'face', width: 3, height: 16 };
  const runs = [
    { text: '一二', face, color: 0 },
    { text: '\ufffc', face, color: 0, picture },
    { text: '三四五六', face, color: 0, letterSpacing: 1 },
  ] as unknown as Run[];
  const tell = (lines: ReturnType<typeof layoutText>) =>
    lines.map(({ pieces, width, height, baseline }) => ({
      size: [width, height, baseline],
      pieces: pieces.map(({ text, x }) => `${text} at ${x}`),
    }));
  expect(tell(layoutText(runs, 9))).toEqual([
    { size: [9, 16, 14], pieces: ['一二 at 0', '\ufffc at 2', '三四 at 5'] },
    { size: [4, 10, 8], pieces: ['五六 at 0'] },
  ]);
  expect(tell(shorten(layoutText(runs, 9), 1, 9))).toEqual([
    { size: [9, 16, 14], pieces: ['一二 at 0', '\ufffc at 2', '三 at 5', '… at 7'] },
  ]);
});
