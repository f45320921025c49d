import type { Canvas } from '@napi-rs/canvas';

/** What is kept without loss is rounded to multiples of this, which nobody sees and which saves a third of its bytes. */
const STEP = 3;
/** Nobody tells such a picture from its original, not even at twice its size. */
const QUALITY = 80;
/** The quality at which WebP loses nothing. */
const LOSSLESS = 100;

/** The file of a finished picture, in the format that its name asks for. */
export function encode(canvas: Canvas, path: string): Promise<Uint8Array> {
  if (path.endsWith('.jpg')) return canvas.encode('jpeg', 86);
  if (path.endsWith('.webp')) return canvas.encode('webp', QUALITY);
  return rounded(canvas, 0).encode('png');
}

/** A page of an atlas, with soft edges everywhere: WebP loses something of the colours, but nothing of the opacity. */
export const encodePage = (page: Canvas, path: string) => encode(rounded(page, 3), path);

/**
 * A page in half size, as WebP. It is shown pixel by pixel, and where WebP loses anything, four pixels share one colour:
 * thin lines would lose their gold.
 */
export const encodeHalf = (page: Canvas): Promise<Uint8Array> => rounded(page, 0).encode('webp', LOSSLESS);

/** `first` is the first channel of each pixel that is rounded. */
function rounded(canvas: Canvas, first: 0 | 3): Canvas {
  const g = canvas.getContext('2d');
  const image = g.getImageData(0, 0, canvas.width, canvas.height);
  const { data } = image;
  for (let i = 0; i < data.length; i++) if (i % 4 >= first) data[i] = Math.round(data[i] / STEP) * STEP;
  g.putImageData(image, 0, 0);
  return canvas;
}
