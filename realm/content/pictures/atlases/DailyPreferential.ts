/*
 * Draws the caption and head banner of a daily offers page and gives two icons. The same jade and
 * gold ticket is written out for the banner, the system icon and the coupon, so a new look must be
 * set three times.
 */
import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'title.png': caption('每日特惠', 28),
  'bigImage/DailyPreferential/head.png': banner(840, 140, {
    title: '日日有惠',
    motto: '小礼不断，积券换宝',
    emblem: { shape: 'ticket', of: ['jade', 'gold'] },
    colours: 'moss',
    motif: 'bamboo',
  }),
};
export const systemIcons: SystemIcons = {
  dailyOffers: { shape: 'ticket', of: ['jade', 'gold'], text: '每日特惠' },
};
export const itemIcons: ItemIcons = { coupon: { shape: 'ticket', of: ['jade', 'gold'] } };
