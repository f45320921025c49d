/*
 * Turns each honour into two pictures, a caption with its words and a tall soft-edged banner.
 */
import { banner, type BannerLook } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

const honours: Record<string, BannerLook & { words: string }> = {
  R10001: { words: '登峰造极', colours: 'jade', motif: ['peaks', 'clouds'] },
  R10002: { words: '天下无双', colours: 'gold', motif: ['rays', 'palace'] },
  R10004: { words: '神威盖世', colours: 'violet', motif: ['stars', 'storm'] },
  R10006: { words: '武林至尊', colours: 'vermilion', motif: 'war' },
  R10007: { words: '势如破竹', colours: 'moss', motif: 'bamboo' },
};

/**
 * `R10006` gives `Rank/R10006.png` with the words and `PeakRank/R10006.png` with the war motif.
 * `words` is taken out first, so the banner gets just its look.
 */
export const pictures: Pictures = Object.fromEntries(
  Object.entries(honours).flatMap(([name, { words, ...look }]) => [
    [`assets/ui/module/Rank/${name}.png`, caption(words, 46)],
    [`bigImage/PeakRank/${name}.png`, banner(420, 580, { ...look, edge: 'soft' })],
  ]),
);

export const titles = { PeakRank: ['战力排行', '等级排行', '竞技排行', '试炼排行', '神威排行'] };
