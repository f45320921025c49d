import type { BallHead } from '../files/effectKinds';

const TEXELS = 128;

/** The RGBA bytes of a gradient through some stops, worked out without a canvas. Without stops it is clear. */
export function getImageData(stops: BallHead['randomColors']) {
  const bytes = new Uint8ClampedArray(TEXELS * 4);
  const sorted = stops.toSorted((a, b) => a.pos - b.pos);
  for (let texel = 0; texel < TEXELS && sorted.length; texel++) {
    const pos = ((texel + 0.5) / TEXELS) * 255;
    const from = sorted.findLast((stop) => stop.pos <= pos) ?? sorted[0]!;
    const to = sorted.find((stop) => stop.pos > pos) ?? from;
    const share = to === from ? 0 : (pos - from.pos) / (to.pos - from.pos);
    const mix = (a: number, b: number) => a + (b - a) * share;
    const channels = [16, 8, 0].map((shift) => mix((from.color >> shift) & 255, (to.color >> shift) & 255));
    bytes.set([...channels, mix(from.alpha, to.alpha) * 255], texel * 4);
  }
  return bytes;
}
