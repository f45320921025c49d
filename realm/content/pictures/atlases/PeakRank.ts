import { banner } from '../banners/banner';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

const honours = {
  R10001: '登峰造极',
  R10002: '天下无双',
  R10004: '神威盖世',
  R10006: '武林至尊',
  R10007: '势如破竹',
};

export const pictures: Pictures = {
  'bigImage/PeakRank/stage.png': banner(420, 580, {
    colours: 'night',
    motif: ['rays', 'palace', 'clouds'],
    edge: 'soft',
  }),
  ...Object.fromEntries(
    Object.entries(honours).map(([name, words]) => [`assets/ui/module/Rank/${name}.png`, caption(words, 46)]),
  ),
};

export const titles = { PeakRank: ['战力排行', '等级排行', '竞技排行', '试炼排行', '神威排行'] };
