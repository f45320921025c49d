/*
 * Draws two tall banners of equal size, one for bounties and one for recycling, and supplies the
 * matching titles and system icon. The tied scroll is written out in both the banner and the icon,
 * so change them together.
 */
import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'bounty.png': banner(264, 580, {
    emblem: { shape: 'tied-scroll', of: ['paper', 'cinnabar'] },
    colours: 'vermilion',
    motif: 'war',
    setting: 'octagon',
    title: '悬赏榜',
    motto: '揭榜除妖 论功行赏',
  }),
  'recycle.png': banner(264, 580, {
    emblem: { shape: 'anvil-impact', of: ['steel', 'flame'] },
    colours: 'ember',
    motif: 'flames',
    setting: 'sun',
    title: '百炼坊',
    motto: '残甲断刃 皆可成钢',
  }),
};

export const captions = { trackTitle: '悬赏任务' };
export const titles = { BountyTask: ['悬赏任务', '回收任务'] };

export const systemIcons: SystemIcons = {
  bounty: { shape: 'tied-scroll', of: ['paper', 'cinnabar'], text: '悬赏' },
};
