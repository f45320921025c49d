/*
 * Supplies two rose banners: a tall stage with rays and blossoms, and a wide head with title,
 * motto and paw print.
 */
import { banner } from '../banners/banner';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'bigImage/SkillsGiftBag/stage.png': banner(484, 580, { colours: 'rose', motif: ['rays', 'blossoms'] }),
  'bigImage/SkillsGiftBag/head.png': banner(551, 190, {
    title: '灵宠绝技',
    motto: '一击横扫群妖',
    emblem: { shape: 'paw-print', of: ['flame', 'gold'] },
    colours: 'rose',
    motif: 'flames',
  }),
};
