import { clamp } from '../random';
import type { Mood } from './Mood';

/** Brings linear light to the screen: exposure, film curve, colour mood. Answers RGBA bytes. */
export function grade(lit: Float32Array, mood: Mood, bytes = new Uint8ClampedArray((lit.length / 3) * 4)) {
  const { exposure, contrast, saturation, shadows, highlights } = mood;
  for (let at = 0, to = 0; at < lit.length; at += 3, to += 4) {
    let r = film(lit[at] * exposure);
    let g = film(lit[at + 1] * exposure);
    let b = film(lit[at + 2] * exposure);
    const grey = r * 0.3 + g * 0.59 + b * 0.11;
    const dark = (1 - grey) * (1 - grey);
    const bright = grey * grey;
    r = grey + (r - grey) * saturation + shadows[0] * dark + highlights[0] * bright;
    g = grey + (g - grey) * saturation + shadows[1] * dark + highlights[1] * bright;
    b = grey + (b - grey) * saturation + shadows[2] * dark + highlights[2] * bright;
    bytes[to] = curve(r, contrast);
    bytes[to + 1] = curve(g, contrast);
    bytes[to + 2] = curve(b, contrast);
    bytes[to + 3] = 255;
  }
  return bytes;
}

const CURVE = 2048;
const table = Float32Array.from({ length: CURVE + 1 }, (_, i) => {
  // A film's response: soft shoulder, slight toe. Already in display values.
  const x = (i / CURVE) ** 2 * 8;
  const y = (x * (2.51 * x + 0.03)) / (x * (2.43 * x + 0.59) + 0.14);
  return Math.pow(clamp(y), 1 / 2.2);
});

function film(light: number) {
  const at = Math.sqrt(Math.max(0, light) / 8) * CURVE;
  return table[at < CURVE ? at | 0 : CURVE];
}

/** Bends the middle tones; 0 leaves them. */
function curve(value: number, contrast: number) {
  const v = clamp(value);
  return (v + contrast * (v * v * (3 - 2 * v) - v)) * 255;
}
