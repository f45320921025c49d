/*
 * Declares the first top-up pictures: a title under two names, two banners and two sets of
 * lettered captions.
 */
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

/**
 * Turns a map of names to words into captions of one size, each with its full path: qilin in
 * font02 becomes assets/ui/FirstTopUp/font02/qilin.png. The keys are thus file names, and renaming
 * one moves the picture.
 */
const lettered = (folder: string, size: number, words: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(words).map(([name, text]) => [
      `assets/ui/FirstTopUp/${folder}/${name}.png`,
      caption(text, size),
    ]),
  );

export const pictures: Pictures = {
  'title.png': caption('首充豪礼', 28),
  'bigImage/FirstCharge/title.png': caption('首充豪礼', 28),
  'bigImage/FirstCharge/stage.png': banner(400, 486, { colours: 'vermilion', motif: ['rays', 'clouds'] }),
  'bigImage/FirstCharge/tiers.png': banner(860, 240, {
    emblem: { shape: 'coins', of: ['gold'] },
    colours: 'ember',
    motif: 'palace',
    title: '首充双倍',
    motto: '任选一档，豪礼相送',
    place: 'middle',
  }),
  ...lettered('font02', 36, { qilin: '霜角麒麟', panda: '翠竹熊猫', chest: '鎏金宝匣', gift: '每日心意' }),
  ...lettered('font01', 44, {
    first: '首充六券 豪礼到手',
    free: '首充之后 天天有礼',
    extra: '今日再充 加赠豪礼',
  }),
};
