import { type Canvas, createCanvas } from '@napi-rs/canvas';
import type { AtlasFile, AtlasFrame } from '../../../src/kit/stage/AtlasFile';
import { board, reduce } from './paint/board';
import { pathOf, type Picture, type Pictures } from './Picture';

/** Widest and highest page, in pixels of the file. */
const largestPage = 2048;
/** One pixel of repeated edge and one of air, so that linear filtering never meets a neighbour. */
const padding = 2;

/** The finished picture, its states below one another; `scale` times as large as it is shown. */
export function render(picture: Picture, scale = 1): Canvas {
  const { w, h, states = 1 } = picture;
  const sheet = createCanvas(w * scale, h * states * scale);
  const g = sheet.getContext('2d');
  for (let state = 0; state < states; state++) {
    const b = board(w, h);
    // Of two states the second is the chosen one, which the painters know as the last of three.
    picture.paint(b, w, h, states === 2 && state ? 2 : state);
    g.drawImage(reduce(b.canvas, w * scale, h * scale), 0, h * scale * state);
  }
  return sheet;
}

interface Box {
  name: string;
  sheet: Canvas;
  w: number;
  h: number;
  page: number;
  x: number;
  y: number;
}

/** Places boxes as low as they go over the skyline of those before; returns the used size of each page. */
function place(boxes: Box[], width: number, pageSize: number): { w: number; h: number }[] {
  const pages: { sky: Int32Array; w: number; h: number }[] = [];
  for (const box of boxes) {
    for (let page = 0; ; page++) {
      const target = (pages[page] ??= { sky: new Int32Array(width), w: 0, h: 0 });
      let best = pageSize + 1;
      let at = 0;
      for (let x = 0; x + box.w <= width; x += 2) {
        let y = 0;
        for (let i = x; i < x + box.w && y < best; i++) if (target.sky[i] > y) y = target.sky[i];
        if (y < best) {
          best = y;
          at = x;
        }
      }
      if (best + box.h > pageSize) continue;
      box.page = page;
      box.x = at;
      box.y = best;
      target.sky.fill(best + box.h, at, at + box.w);
      target.w = Math.max(target.w, at + box.w);
      target.h = Math.max(target.h, best + box.h);
      break;
    }
  }
  return pages.map(({ w, h }) => ({ w, h }));
}

export interface PackOptions {
  /** Pixels of the pages for each of the stage. */
  scale?: number;
  /** Ending of the pages' names. */
  format?: 'png' | 'webp';
  /** Beginning of the pages' names, if it is not the atlas's. */
  file?: string;
}

/** Paints an atlas: its description and its pages as canvases. */
export function pack(
  atlas: string,
  pictures: Pictures,
  { scale = 1, format = 'png', file: address = atlas }: PackOptions = {},
): { file: AtlasFile; pages: Canvas[] } {
  const pageSize = largestPage / scale;
  const boxes = Object.entries(pictures)
    .map(([name, picture]): Box => {
      const { w, h, states = 1 } = picture;
      return {
        name,
        sheet: render(picture, scale),
        w: w + padding * 2,
        h: h * states + padding * 2,
        page: 0,
        x: 0,
        y: 0,
      };
    })
    .sort((a, b) => b.h - a.h || b.w - a.w);
  const area = boxes.reduce((sum, box) => sum + box.w * box.h, 0);
  const widest = Math.max(...boxes.map((box) => box.w), 1);
  if (widest > pageSize) throw new Error(`${atlas} has a picture wider than a page`);
  const width = Math.min(pageSize, Math.max(widest, Math.ceil(Math.sqrt(area * 1.12))));
  const pages = place(boxes, width, pageSize).map(({ w, h }) => createCanvas(w * scale, h * scale));
  const frames: Record<string, AtlasFrame> = {};
  for (const { name, sheet, page, x, y } of boxes) {
    const { w, h, states, grid } = pictures[name];
    const g = pages[page].getContext('2d');
    const [left, top] = [(x + padding) * scale, (y + padding) * scale];
    const { width: sw, height: sh } = sheet;
    g.drawImage(sheet, left, top);
    g.drawImage(sheet, 0, 0, 1, sh, left - scale, top, scale, sh);
    g.drawImage(sheet, sw - 1, 0, 1, sh, left + sw, top, scale, sh);
    g.drawImage(sheet, 0, 0, sw, 1, left, top - scale, sw, scale);
    g.drawImage(sheet, 0, sh - 1, sw, 1, left, top + sh, sw, scale);
    frames[pathOf(atlas, name)] = {
      page,
      x: x + padding,
      y: y + padding,
      w,
      h,
      ...(states && { states }),
      ...(grid && { grid }),
    };
  }
  const file: AtlasFile = {
    pages: pages.map((_, i) => `${address}${i ? i + 1 : ''}.${format}`),
    ...(scale !== 1 && { scale }),
    frames: sorted(frames),
  };
  return { file, pages };
}

function sorted<T>(record: Record<string, T>): Record<string, T> {
  return Object.fromEntries(Object.entries(record).sort(([a], [b]) => (a < b ? -1 : 1)));
}
