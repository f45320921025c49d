import type { Face } from './GlyphAtlas';

/** A stretch of text in one look. */
export interface Run {
  text: string;
  face: Face;
  color: number;
  /** Its colour. */
  underline?: number;
  letterSpacing?: number;
  /** What a click on it delivers. */
  href?: string;
  /** Alignment of the lines it stands on, where it differs from the text's. */
  align?: 'left' | 'center' | 'right';
  /** Pixels below its lines, where they differ from the text's. */
  leading?: number;
  /** A picture in place of the text, which is then a single character. */
  picture?: { src: string; width: number; height: number };
}

/** The part of a run that stands on one line. */
export interface Piece {
  run: Run;
  text: string;
  x: number;
  width: number;
}

export interface Line {
  pieces: Piece[];
  width: number;
  height: number;
  /** From the top of the line. */
  baseline: number;
}

const OPENING = '[“‘（《〈「『【]*';
const CLOSING = '[，。、；：！？）》〉」』】”’]*';
/** Whatever no line divides in Chinese: a pair of dots or dashes, else a character. */
const SIGN = String.raw`(?:……|——|\S)`;

/** Latin letters and digits stay together; anything else may end a line, but no opening mark does, and no closing one begins one. */
const words = new RegExp(String.raw`${OPENING}(?:[\w'’.,:;!?%()[\]/+-]+|${SIGN}|\s)${CLOSING}`, 'gu');
/** A single sign, with its marks. */
const single = new RegExp(`^${OPENING}${SIGN}${CLOSING}$`, 'u');

/** What no line divides: usually of one run, of several where a colour or a picture ends within it. */
interface Word {
  parts: Pick<Piece, 'run' | 'text' | 'width'>[];
  text: string;
  width: number;
}

/**
 * Splits runs into lines: at line feeds, and where a line is full, between any two Chinese characters or around
 * words; a last line gets no single character. A `wrapWidth` of 0 breaks only at line feeds.
 */
export function layoutText(runs: readonly Run[], wrapWidth: number): Line[] {
  const lines: Line[] = [];
  let line: Line = { pieces: [], width: 0, height: 0, baseline: 0 };
  const finish = () => {
    lines.push(line);
    line = { pieces: [], width: 0, height: 0, baseline: 0 };
  };
  const put = (run: Run, text: string, width: number) => {
    const last = line.pieces.at(-1);
    if (last?.run === run) {
      last.text += text;
      last.width += width;
    } else if (text) {
      line.pieces.push({ run, text, x: line.width, width });
    }
    line.width += width;
    const extra = run.picture ? Math.max(0, run.picture.height - run.face.lineHeight) : 0;
    line.height = Math.max(line.height, run.face.lineHeight + extra);
    line.baseline = Math.max(line.baseline, run.face.ascent + extra);
  };
  const wrap = ({ parts, text, width }: Word, next?: Word) => {
    // The last character takes the one before it along, if that leaves more than it takes.
    const both = width + (next && single.test(next.text) ? next.width : 0);
    const isFull = line.width + (both <= Math.min(line.width, wrapWidth) ? both : width) > wrapWidth;
    if (isFull && width <= wrapWidth) {
      if (line.width) finish();
      if (text === ' ') return;
    }
    for (const part of parts) {
      if (width <= wrapWidth) {
        put(part.run, part.text, part.width);
        continue;
      }
      for (const char of part.text) {
        const one = widthOf(part.run, char);
        if (line.width && line.width + one > wrapWidth) finish();
        put(part.run, char, one);
      }
    }
  };

  let paragraph: Pick<Piece, 'run' | 'text'>[] = [];
  const endParagraph = () => {
    const all = wordsOf(paragraph);
    all.forEach((word, index) => wrap(word, index === all.length - 2 ? all[index + 1] : undefined));
    paragraph = [];
  };
  for (const run of runs) {
    run.text.split('\n').forEach((text, index) => {
      if (index) {
        endParagraph();
        finish();
      }
      if (!wrapWidth) put(run, text, widthOf(run, text));
      else if (text) paragraph.push({ run, text });
      else put(run, '', 0);
    });
  }
  endParagraph();
  finish();
  return lines;
}

function wordsOf(paragraph: readonly Pick<Piece, 'run' | 'text'>[]): Word[] {
  let index = 0;
  let from = 0;
  const whole = paragraph.map(({ text }) => text).join('');
  return (whole.match(words) ?? []).map((text) => {
    const word: Word = { parts: [], text, width: 0 };
    for (let left = text.length; left;) {
      const { run, text: all } = paragraph[index];
      const part = all.slice(from, from + left);
      const width = widthOf(run, part);
      word.parts.push({ run, text: part, width });
      word.width += width;
      left -= part.length;
      from += part.length;
      if (from === all.length) {
        index++;
        from = 0;
      }
    }
    return word;
  });
}

/** Keeps so many lines; "…" ends the last one where more would follow. A `wrapWidth` of 0 leaves it as long as it is. */
export function shorten(lines: Line[], most: number, wrapWidth: number): Line[] {
  if (lines.length <= most) return lines;
  const kept = lines.slice(0, most);
  const line = kept[most - 1];
  const { pieces } = line;
  const run = pieces.findLast((piece) => !piece.run.picture)?.run;
  if (!run) return kept;
  const dots = widthOf(run, '…');
  for (let last = pieces.at(-1); last && wrapWidth && line.width + dots > wrapWidth; last = pieces.at(-1)) {
    const width = widthOf(last.run, last.text.at(-1)!);
    last.text = last.text.slice(0, -1);
    last.width -= width;
    line.width -= width;
    if (!last.text) pieces.pop();
  }
  pieces.push({ run: { ...run, underline: undefined }, text: '…', x: line.width, width: dots });
  line.width += dots;
  return kept;
}

function widthOf(run: Run, text: string) {
  if (run.picture) return text ? run.picture.width : 0;
  let width = 0;
  for (const char of text) width += run.face.glyph(char).advance + (run.letterSpacing ?? 0);
  return width;
}
