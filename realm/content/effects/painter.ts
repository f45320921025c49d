/*
 * Turns each effect of an imported list into output files. Every frame is painted to a picture,
 * the pictures are packed into pages, and the atlas text with the frame interval goes out ahead of
 * the encoded pages it names.
 */
import { posix } from 'node:path';
import type { AtlasFile } from '../../../src/kit/stage/AtlasFile';
import type { Output } from '../building/Job';
import { encodePage } from '../pictures/encode';
import { pack } from '../pictures/pack';
import { picture } from '../pictures/Picture';
import type { Effect } from './looks';

/** Paints the effects of one list, by its file's address. */
export async function work(list: string): Promise<Output[]> {
  const { effects }: { effects: Record<string, Effect> } = await import(list);
  const outputs: Output[] = [];
  for (const [name, { w, h, frames, interval, paint, isOnMap, folder: own }] of Object.entries(effects)) {
    // Time is `frame / frames`, so 14 frames end at 13/14 and the loop does not show its first
    // moment twice. Two digits keep the names in order up to 100 frames.
    const pictures = Object.fromEntries(
      Array.from({ length: frames }, (_, frame) => [
        `${String(frame).padStart(2, '0')}.png`,
        picture(w, h, (g) => paint(g, w, h, frame / frames)),
      ]),
    );
    const { file, pages } = pack(posix.basename(name), pictures, { format: 'webp' });
    const folder = own ?? (isOnMap ? 'assets/effect' : 'assets/effect_ui');
    const text = JSON.stringify({ ...file, interval } satisfies AtlasFile);
    outputs.push({ path: `${folder}/${name}.atlas`, data: new TextEncoder().encode(text) });
    for (const [i, page] of pages.entries()) {
      // Beside its atlas, also where the name has a folder of its own.
      const path = posix.join(folder, posix.dirname(name), file.pages[i]);
      outputs.push({ path, data: await encodePage(page, path) });
    }
  }
  return outputs;
}
