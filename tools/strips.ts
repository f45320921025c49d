// `npm run strips -- out.png fire,ice --ground grass,cave`: rows of frames of the effects with such names.
import { writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { openPage } from '../bench/openPage';
import type { EffectsPage } from '../src/kv3d/page/effects';

declare const effectsPage: EffectsPage;

const option = (otherwise: string) => ({ type: 'string', default: otherwise }) as const;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    ground: option('grass'),
    frames: option('7'),
    cell: option('300'),
    time: option('0'),
    scale: option('1'),
    turn: option('135'),
    role: option(''),
    action: option(''),
    socket: option(''),
  },
});
const [file = 'build/strips.png', names = ''] = positionals;
const { frames, cell, time, scale, turn } = values;
/**
 * The numbers stand behind the spread and so replace the strings that parseArgs gives; ground,
 * role, action and socket stay text.
 */
const options = { ...values, names, frames: +frames, cell: +cell, time: +time, scale: +scale, turn: +turn };

const picture = await openPage(
  '../src/kv3d/effects.html?still',
  ({ page }) => {
    page.on(
      'console',
      (message) =>
        message.type() === 'warning' && !message.text().includes('GPU stall') && console.warn(message.text()),
    );
    // The inner function runs in the page, where nothing of this process can be reached, so the
    // options go along as its argument.
    return page.evaluate((options) => effectsPage.strips(options), options);
  },
  'effectsPage',
);
// The picture comes as a data URL; what follows its first comma is the file in base64.
writeFileSync(file, Buffer.from(picture.slice(picture.indexOf(',') + 1), 'base64'));
console.log(file);
