import { createCanvas } from '@napi-rs/canvas';
import { noise2 } from '../maps/noise';
import type { Rgb } from './landscapes';

export const shaded = (colour: Rgb, by: number): Rgb => [colour[0] * by, colour[1] * by, colour[2] * by];

/** A square PNG; `colourAt` gets the middles of its pixels, from 0 to 1. */
export function paint(side: number, colourAt: (u: number, v: number) => Rgb): Uint8Array {
  const canvas = createCanvas(side, side);
  const ctx = canvas.getContext('2d');
  const pixels = ctx.createImageData(side, side);
  for (let i = 0; i < side * side; i++) {
    pixels.data.set(
      [...colourAt(((i % side) + 0.5) / side, (Math.floor(i / side) + 0.5) / side), 255],
      i * 4,
    );
  }
  ctx.putImageData(pixels, 0, 0);
  return canvas.toBuffer('image/png');
}

/** Four pictures, two by two. */
const quarters = (side: number, colourAt: (quarter: number, u: number, v: number) => Rgb) =>
  paint(side, (u, v) => colourAt(Math.floor(u * 2) + 2 * Math.floor(v * 2), (u * 2) % 1, (v * 2) % 1));

/** The grain is so fine that no seam shows where a picture repeats. */
export const groundAtlas = (colours: readonly Rgb[]) =>
  quarters(128, (quarter, u, v) => shaded(colours[quarter], 1 + 0.1 * noise2(u * 22 + quarter * 40, v * 22)));

/** Plaster between beams with a window, roof tiles, bark and leaves. */
export const buildingAtlas = () =>
  quarters(256, (quarter, u, v) => {
    const grain = 1 + 0.14 * noise2(u * 16, v * 16);
    const [fromMiddle, fromSill] = [Math.abs(u - 0.5), Math.abs(v - 0.42)];
    if (quarter === 1) return shaded([74, 92, 108], grain * (0.85 + 0.2 * Math.sin(u * 60)));
    if (quarter > 1) return shaded(quarter === 2 ? [96, 68, 46] : [58, 110, 60], grain);
    if (fromMiddle > 0.4 || v < 0.16) return [132, 44, 34];
    return fromMiddle < 0.16 && fromSill < 0.13 ? [52, 38, 30] : [226, 216, 194];
  });
