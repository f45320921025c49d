import { createCanvas, type SKRSContext2D } from '@napi-rs/canvas';
import { clamp } from '../models/core/vec';
import { EFFECT_FOLDER } from './effectUrl';

/** A point of a picture, all from 0 to 1. Pictures have no colour of their own: the effect gives it. */
export interface Texel {
  /** How much is there. */
  cover: number;
  /** White heat on top of the effect's colour. */
  core?: number;
  /** How much of the effect's colour it shows; less is darker. */
  lit?: number;
}

/** x runs from -1 at the left to 1, y from -1 at the bottom to 1; `moment` from 0 to below 1 over a sheet's cells. */
export type Painter = (x: number, y: number, moment: number) => Texel;

export interface Picture {
  name: string;
  /** Of one cell; powers of two. */
  size: readonly [number, number];
  /** A sprite sheet has several, side by side; a power of two. */
  cells?: number;
  /** Called once, when the picture is painted. */
  painter: () => Painter;
}

export const pictureUrl = ({ name }: Picture) => `${EFFECT_FOLDER}picture/${name}.webp`;

/** Values are rounded to multiples of this, which nobody sees and which saves a third of the bytes. */
const STEP = 3;
/** The quality from which on nothing is lost: the channels are numbers of their own, and would mix. */
const LOSSLESS = 100;

/** An opaque picture: red takes the effect's colour, green is white light, blue is the cover. */
export function paintPicture({ size: [width, height], cells = 1, painter }: Picture) {
  const canvas = createCanvas(width * cells, height);
  const g = canvas.getContext('2d');
  const image = g.createImageData(width * cells, height);
  const paint = painter();
  for (let row = 0, i = 0; row < height; row++) {
    for (let column = 0; column < width * cells; column++, i += 4) {
      const x = (((column % width) + 0.5) / width) * 2 - 1;
      const texel = paint(x, 1 - ((row + 0.5) / height) * 2, Math.floor(column / width) / cells);
      const cover = clamp(texel.cover);
      image.data.set(
        [cover * clamp(texel.lit ?? 1) * 255, clamp(texel.core ?? 0) * 255, cover * 255, 255],
        i,
      );
    }
  }
  for (let i = 0; i < image.data.length; i++) image.data[i] = Math.round(image.data[i]! / STEP) * STEP;
  g.putImageData(image, 0, 0);
  return canvas.encode('webp', LOSSLESS);
}

/** A square picture out of white lines that glow. `draw` works from -1 to 1, with y downwards. */
export function drawn(name: string, size: number, draw: (g: SKRSContext2D) => void): Picture {
  const layer = (blur: number) => {
    const g = createCanvas(size, size).getContext('2d');
    g.setTransform(size / 2, 0, 0, size / 2, size / 2, size / 2);
    g.strokeStyle = g.fillStyle = '#fff';
    g.lineCap = g.lineJoin = 'round';
    draw(g);
    const blurred = createCanvas(size, size).getContext('2d');
    if (blur) blurred.filter = `blur(${blur}px)`;
    blurred.drawImage(g.canvas, 0, 0);
    return blurred.getImageData(0, 0, size, size).data;
  };
  const painter = (): Painter => {
    const [sharp, halo] = [layer(0), layer(size / 64)];
    return (x, y) => {
      const alpha = (Math.floor(((1 - y) / 2) * size) * size + Math.floor(((x + 1) / 2) * size)) * 4 + 3;
      return { cover: (sharp[alpha] + halo[alpha] * 1.2) / 255, core: (sharp[alpha] / 255) ** 2 * 0.4 };
    };
  };
  return { name, size: [size, size], painter };
}
