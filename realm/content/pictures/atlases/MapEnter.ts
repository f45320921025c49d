import { banner } from '../banners/banner';
import { cave } from '../paintings/cave';
import { windowFrame } from '../parts/frames';
import { caption, sized } from '../parts/makers';
import type { Pictures } from '../Picture';

/** Pixels of a window's border. */
const BORDER = 19;

export const pictures: Pictures = {
  'beijingbian.png': sized(547, 343, (g, w, h) => {
    windowFrame(g, w, h, { corner: 30 });
    g.clearRect(BORDER, BORDER, w - 2 * BORDER, h - 2 * BORDER);
  }),

  // Each row of "map_enterLgf_1" has these two, named by its `titlePar`.
  'assets/ui/module/ToMap/name/youdong.png': caption('幽洞', 30, { spacing: 8 }),
  'assets/ui/module/ToMap/image/youdong.png': sized(521, 317, cave),
  'assets/ui/module/ToMap/name/kuangdong.png': caption('灵石矿洞', 30, { spacing: 6 }),
  'assets/ui/module/ToMap/image/kuangdong.png': banner(521, 317, {
    emblem: { shape: 'crystal-cluster', of: ['frost', 'sapphire'] },
    colours: 'frost',
    motif: 'peaks',
    setting: 'none',
    edge: 'none',
  }),

  // Each row of "map_public_3" has one, named by its `mapSkin`.
  'adviceTitle.png': caption('前方凶险', 28),
  'assets/ui/module/ToMap/abyss.png': banner(520, 210, {
    emblem: { shape: 'daemon-skull', of: ['silver', 'amethyst'] },
    colours: 'violet',
    motif: ['storm', 'peaks'],
    title: '幽洞深渊',
    motto: '群魔环伺 有去难回',
  }),
};
