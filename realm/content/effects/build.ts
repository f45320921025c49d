// Paints the frame animations that windows play on buttons, items and signs.
import type { AtlasFile } from '../../../src/kit/stage/AtlasFile';
import type { WriteFile } from '../build';
import { encode } from '../pictures/encode';
import { pack } from '../pictures/pack';
import { picture } from '../pictures/Picture';
import { effects } from './effects';

export async function build(write: WriteFile) {
  for (const [name, { w, h, frames, interval, paint }] of Object.entries(effects)) {
    const pictures = Object.fromEntries(
      Array.from({ length: frames }, (_, frame) => [
        `${String(frame).padStart(2, '0')}.png`,
        picture(w, h, (g) => paint(g, w, h, frame / frames)),
      ]),
    );
    const { file, pages } = pack(name, pictures, { format: 'webp' });
    write(`assets/effect_ui/${name}.atlas`, JSON.stringify({ ...file, interval } satisfies AtlasFile));
    for (const [i, page] of pages.entries()) {
      const path = `assets/effect_ui/${file.pages[i]}`;
      write(path, await encode(page, path));
    }
  }
}
