/*
 * Turns a request for a picture into a Picture, or into undefined when the request says too
 * little. imagine() splits the file name into lower-case words and bundles them with size and
 * request as a Subject. Plain facts go first: a sheet of digits, a button control, a given text.
 * Only then are the rules tried from top to bottom. The drawing functions read that Subject, fill
 * in a default size where none is given, and leave the painting mostly to the parts.
 */
import { board } from './paint/board';
import { textWidth } from './paint/lettering';
import { landscape } from './paintings/landscape';
import { fill, field, scrollKnob, scrollTrack, spark, trough } from './parts/bars';
import type { FaceName } from './parts/buttons';
import { row, selection, slot, veil } from './parts/cells';
import { digits } from './parts/digits';
import { innerPanel, paperPanel, titlePlate, windowFrame } from './parts/frames';
import { caption, closer, plate, sized, tab } from './parts/makers';
import { arrow, chevrons, divider, minus, padlock, plus, redDot, ribbon, star, tick } from './parts/marks';
import { type Grid, type Picture, picture } from './Picture';
import type { PictureRequest } from './requests';

// Draws a picture that nobody has drawn by hand yet, from its name, its size and the control that shows it.
// Names are English or written in pinyin; the first rule that knows a part of the name wins. What a sign
// shows and what lettering says is never guessed.

interface Subject {
  name: string;
  words: Set<string>;
  w?: number;
  h?: number;
  request: PictureRequest;
}

/**
 * Words are separated by spaces. A draw that returns undefined still ends the search, because
 * imagine() returns its result as it is.
 */
type Rule = [words: string, draw: (s: Subject) => Picture | undefined];

/** A number that stays the same for one name, to tell pictures of one kind apart. */
function pick(name: string, count: number): number {
  let hash = 7;
  // The shift keeps the hash an unsigned 32-bit number, so the remainder is never negative. For
  // the name "a" it is 7 * 31 + 97 = 314.
  for (const char of name) hash = (hash * 31 + char.charCodeAt(0)) >>> 0;
  return hash % count;
}

/**
 * Digits and signs only separate words: "LevelFont01.png" gives level and font, "HPBar" gives hp
 * and bar. The splits at capitals must run before lower-casing. Pinyin written together stays one
 * word, so "jiahaoyou" does not count as "jia".
 */
function wordsOf(path: string): Set<string> {
  const words = path
    .replace(/\.\w+$/, '')
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .replace(/([A-Z]+)([A-Z][a-z])/g, '$1 $2')
    .toLowerCase()
    .split(/[^a-z]+/)
    .filter(Boolean);
  return new Set(words);
}

function faceOf(words: Set<string>): FaceName {
  if (words.has('blue') || words.has('lan')) return 'blue';
  if (words.has('yellow') || words.has('huangse') || words.has('gold') || words.has('huang')) return 'yellow';
  if (words.has('green') || words.has('lv')) return 'green';
  if (words.has('gray') || words.has('grey') || words.has('hui')) return 'dark';
  return 'red';
}

/**
 * The first match decides, and a bar without a known colour word is filled red.
 */
function tintOf(words: Set<string>): string {
  if (words.has('blue') || words.has('mp') || words.has('lan')) return '#3d8fe0';
  if (words.has('green') || words.has('lv')) return '#4fb35a';
  if (words.has('exp') || words.has('yellow') || words.has('gold')) return '#e8a83a';
  if (words.has('violet') || words.has('purple') || words.has('zi')) return '#a355e6';
  return '#d8402c';
}

const grid = (s: Subject, edge: number): Grid | undefined =>
  s.request.sliced ? [edge, edge, edge, edge] : undefined;

/**
 * A 60 x 60 button without text gets no picture, since 60 is less than 69 and not above 120. One
 * of 130 x 46 gets a plate, since 130 is not below 69.
 */
function button(s: Subject): Picture | undefined {
  const { w = 130, h = 46, words } = s;
  const states = s.request.states ?? 3;
  const text = s.request.text ?? '';
  // Must come before the check for round buttons, which would turn away a 48 x 48 closer.
  if (words.has('close') || words.has('guanbi')) return closer(Math.min(w, h), states);
  // A round button without words needs a sign.
  if (w < h * 1.5 && w <= 120 && !text) return undefined;
  // Without slicing or text, the undefined spread last removes any grid that plate() has set.
  return {
    ...plate(w, h, faceOf(words), text, states),
    ...(s.request.sliced || text ? {} : { grid: undefined }),
  };
}

function lettering(s: Subject, text: string): Picture {
  const { w, h } = s;
  // A missing or zero side leaves nothing to fit into, so the size of the letters is fixed.
  if (!w || !h) return caption(text, s.request.path.startsWith('bigImage/') ? 44 : 24);
  const upright = h > w * 1.4 && text.length > 1;
  // Width of the text per unit of its size, so that w * 0.94 / long is the size at which it fills
  // 94 % of the width.
  const long = textWidth(board(1, 1), { text, size: 100, spacing: 6 }) / 100;
  // Three letters in 40 x 120 stand upright, as 120 is above 56, and get the smaller of 28 and
  // 35.7.
  const size = upright ? Math.min(w * 0.7, h / (text.length * 1.12)) : Math.min(h * 0.72, (w * 0.94) / long);
  return caption(text, size, { w, h, vertical: upright });
}

function ground(s: Subject): Picture {
  const { words, request } = s;
  const scenic = request.path.endsWith('.jpg');
  const big = request.path.startsWith('bigImage/');
  // Without a size of its own a scenic ground fills the page of a tabbed window.
  const { w = scenic ? 1051 : big ? 480 : 240, h = scenic ? 580 : big ? 320 : 120 } = s;
  // The default 1051 x 580 passes easily; a small .jpg falls through to the panels below. The seed
  // comes from the path, so a picture keeps it from run to run.
  if (scenic && w * h > 90000)
    return picture(w, h, (g) => {
      landscape(g, w, h, { seed: pick(request.path, 900), dim: 0.45 });
    });
  if (words.has('paper') || words.has('zhi')) return sized(w, h, (g) => paperPanel(g, w, h), grid(s, 22));
  // The default 480 x 320 of a big image is 153600 and just makes a window frame.
  if (w * h > 150000) return sized(w, h, (g) => windowFrame(g, w, h), grid(s, 70));
  // Has to precede the row, whose test every such strip would pass too: 400 x 40 is a veil, 300 x
  // 60 a row.
  if (h <= 44 && w > h * 4) return sized(w, h, (g) => veil(g, w, h), grid(s, 10));
  if (h <= 150 && w > h * 1.6) return sized(w, h, (g) => row(g, w, h), grid(s, 14));
  return sized(w, h, (g) => innerPanel(g, w, h), grid(s, 20));
}

/**
 * Order matters where a name holds words of several rules. Grounds come last, so that "bar_bg"
 * reaches bar() and "title_bg" a title plate; arrows precede buttons, so "btn_arrow" is an arrow
 * unless its control is a button.
 */
const rules: Rule[] = [
  ['close guanbi', (s) => closer(Math.min(s.w ?? 48, s.h ?? 48), s.request.states ?? 3)],
  ['redpoint hongdian reddot', (s) => sized(s.w ?? 20, s.h ?? 20, redDot)],
  ['mask black heidi', (s) => veilOver(s)],
  ['select xuanzhong xuanzhongkuang pick', (s) => sized(s.w ?? 72, s.h ?? 72, selection, [22, 22, 22, 22])],
  ['arrow jiantou pointer', (s) => sized(s.w ?? 34, s.h ?? 34, (g, w, h) => arrow(g, w, h, turnOf(s)))],
  ['next prev page fanye', (s) => sized(s.w ?? 34, s.h ?? 34, (g, w, h) => chevrons(g, w, h, turnOf(s)))],
  [
    'star xingxing xing',
    (s) => sized(s.w ?? 30, s.h ?? 30, (g, w, h) => star(g, w, h, !/bg|di$|0$/i.test(s.name))),
  ],
  ['lock suo', (s) => sized(s.w ?? 36, s.h ?? 40, padlock)],
  ['gou duigou check tick', (s) => sized(s.w ?? 28, s.h ?? 28, (g, w, h) => tick(g, w, h))],
  ['add jia plus', (s) => sized(s.w ?? 30, s.h ?? 30, (g, w, h) => plus(g, w, h))],
  ['minus jian reduce', (s) => sized(s.w ?? 30, s.h ?? 30, (g, w, h) => minus(g, w, h))],
  ['vscroll hscroll scroll', (s) => scroll(s)],
  ['tab biaoqian yeqian', (s) => tab(s.w ?? 120, s.h ?? 40, s.request.text, (s.h ?? 0) > (s.w ?? 1) * 1.3)],
  ['btn button anniu but', button],
  ['input shuru', (s) => sized(s.w ?? 160, s.h ?? 36, field, [10, 10, 10, 10])],
  ['line fenge fengexian qiegexian xian', (s) => sized(s.w ?? 300, s.h ?? 8, divider)],
  ['light guang guangxiao', (s) => sized(s.w ?? 64, s.h ?? 40, (g, w, h) => spark(g, w, h))],
  ['bar progress jindu jindutiao xuetiao tiao', (s) => bar(s)],
  [
    'num shuzi sz digit',
    (s) => digits(s.request.sheet ?? '0123456789', { size: Math.round((s.h ?? 34) / 1.24) }),
  ],
  [
    'cell slot gezi kuang jinengkuang touxiangdi wupindi',
    (s) => sized(s.w ?? 70, s.h ?? 70, slot, grid(s, 10)),
  ],
  ['ribbon label jiaobiao discount', (s) => sized(s.w ?? 60, s.h ?? 26, (g, w, h) => ribbon(g, w, h, ''))],
  ['title biaoti subhead fontbg moneybg', (s) => sized(s.w ?? 320, s.h ?? 64, titlePlate, grid(s, 20))],
  ['bg di ditu beijing panel frame listbg back background dikuang', ground],
];

function turnOf({ words, name }: Subject) {
  if (words.has('left') || words.has('prev') || words.has('zuo')) return 'left';
  if (words.has('up') || words.has('shang')) return 'up';
  if (words.has('down') || words.has('xia')) return 'down';
  // Catches "left" at the end of a longer word, as in "arrow_topleft". Whatever names no direction
  // points right.
  return /left$/i.test(name) ? 'left' : 'right';
}

function veilOver(s: Subject): Picture {
  return sized(s.w ?? 8, s.h ?? 8, (g, w, h) => {
    g.fillStyle = 'rgba(5,3,4,0.72)';
    g.fillRect(0, 0, w, h);
  });
}

function scroll(s: Subject): Picture {
  const flat = s.words.has('hscroll');
  // The dollar sign is literal: only a path containing "$bar" is the knob, all others are the
  // track.
  const knob = /\$bar/.test(s.request.path);
  const w = s.w ?? (flat ? 60 : 14);
  const h = s.h ?? (flat ? 14 : 60);
  const edges: Grid = flat ? [0, 10, 0, 10] : [10, 0, 10, 0];
  return knob
    ? sized(w, h, (g, _w, _h, state) => scrollKnob(g, w, h, state), edges, 3)
    : sized(w, h, scrollTrack, edges);
}

function bar(s: Subject): Picture {
  const { w = 160, h = 14, words } = s;
  // "xuetiao_di" is the empty trough, "bar_exp" the yellow filling.
  const empty = words.has('bg') || words.has('di') || words.has('ditu') || words.has('frame');
  return sized(w, h, (g) => (empty ? trough(g, w, h) : fill(g, w, h, tintOf(words))), grid(s, 5));
}

/** A fitting picture for a request that no list answers; nothing where its name doesn't tell enough. */
export function imagine(request: PictureRequest): Picture | undefined {
  const { path, text } = request;
  // All windows share these, so a name that nobody has drawn there is a slip of the pen.
  if (/^(bigImage\/)?Common\//.test(path) && !text) return undefined;
  // Words in folder names don't count. Without a slash the index is -1 + 1 = 0, which keeps the
  // whole path.
  const file = path.slice(path.lastIndexOf('/') + 1);
  const words = wordsOf(file);
  const subject: Subject = { name: file.replace(/\.\w+$/, ''), words, w: request.w, h: request.h, request };
  // Without a height the digits get size 27, from 34 / 1.24 rounded.
  if (request.sheet) return digits(request.sheet, { size: Math.round((request.h ?? 34) / 1.24) });
  // Comes before the lettering, so that a button's text lands on its plate instead of standing
  // alone.
  if (/button/i.test(request.control)) return button(subject);
  if (text) return lettering(subject, text);
  // Lettering whose words nobody has given
  if (words.has('font') && !words.has('bg') && !words.has('di')) return undefined;
  for (const [known, draw] of rules)
    if (known.split(' ').some((word) => words.has(word))) return draw(subject);
  return undefined;
}
