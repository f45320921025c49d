/*
 * Builds the head banner and the system icon from one archery target, so the two keep the same
 * shape and materials.
 */
import { banner } from '../banners/banner';
import type { Emblem } from '../parts/emblems';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

const butt: Emblem = { shape: 'archery-target', of: ['gold', 'cinnabar'] };

export const pictures: Pictures = {
  'head.png': banner(864, 144, {
    emblem: butt,
    colours: 'night',
    motif: ['stars', 'clouds'],
    title: '七日闯江湖',
    motto: '每日开启新目标，达成即领好礼',
  }),
};

export const captions = { title: '七日目标' };

/**
 * The spread makes a copy, so the added text never reaches the banner's emblem.
 */
export const systemIcons: SystemIcons = { targets: { ...butt, text: '七日目标' } };
