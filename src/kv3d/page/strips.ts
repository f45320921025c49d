import { Scene_data } from '../base/Scene_data';
import type { Showing } from './Exhibit';
import type { Showcase } from './Showcase';

export interface StripOptions extends Showing {
  /** Parts of names, and grounds; commas part them. */
  names: string;
  ground: string;
  frames: number;
  /** The side of one frame in pixels. */
  cell: number;
  /** Milliseconds that a strip covers; with 0 the effect's length. */
  time: number;
}

/** What is shown of an effect that lasts, in milliseconds. */
const LASTING_TIME = 1600;
const LOADING_TIME = 30_000;

/** A PNG, as a data address, with a row of frames for each effect and ground. */
export async function strips(showcase: Showcase, options: StripOptions) {
  const { frames, cell } = options;
  const names = await showcase.names(options.names);
  if (!names.length) throw new Error(`No effect is named like "${options.names}"`);
  const rows = names.flatMap((name) => options.ground.split(',').map((ground) => ({ name, ground })));
  const sheet = Object.assign(document.createElement('canvas'), {
    width: frames * cell,
    height: rows.length * cell,
  });
  const g = sheet.getContext('2d', { willReadFrequently: true })!;
  g.fillStyle = '#fff';
  g.font = '12px sans-serif';
  for (const [row, { name, ground }] of rows.entries()) {
    await showcase.ground.load(ground);
    showcase.show([name], options, { columns: 1, cell });
    const exhibit = showcase.exhibits[0]!;
    for (
      const giveUp = Date.now() + LOADING_TIME;
      !exhibit.ready;
      showcase.frame(Scene_data.frameTime, true)
    ) {
      if (Date.now() > giveUp) throw new Error(`${name} doesn't get ready`);
      await new Promise((done) => setTimeout(done, 10));
    }
    exhibit.replay();
    const time = options.time || (exhibit.lasting ? LASTING_TIME : exhibit.effect.maxTime);
    for (let frame = 0; frame < frames; frame++) {
      // Closer together at the start, where most happens.
      const moment = time * ((frame + 1) / (frames + 0.5)) ** 1.4;
      while (exhibit.age + Scene_data.frameTime < moment) showcase.frame(Scene_data.frameTime, true);
      showcase.frame(Scene_data.frameTime);
      g.drawImage(showcase.canvas, frame * cell, row * cell);
      g.fillText(
        `${frame ? '' : `${name}  `}${Math.round(exhibit.age)} ms`,
        frame * cell + 4,
        row * cell + 14,
      );
    }
  }
  return sheet.toDataURL();
}
