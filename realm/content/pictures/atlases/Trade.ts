import { banner } from '../banners/banner';
import { rounded } from '../paint/ornaments';
import { caption, sized } from '../parts/makers';
import { arrow, padlock } from '../parts/marks';
import type { Pictures } from '../Picture';
import { colour, fade } from '../theme';

export const pictures: Pictures = {
  'headOther.png': banner(300, 136, { colours: 'frost', motif: 'peaks', seed: 3 }),
  'headMine.png': banner(300, 136, { colours: 'jade', motif: 'bamboo' }),
  'jiantou.png': sized(60, 76, (g) => {
    g.translate(12, 0);
    arrow(g, 36, 36, 'right');
    g.translate(0, 40);
    arrow(g, 36, 36, 'left');
  }),
  'bigImage/Trade/Mask.png': sized(268, 406, (g, w, h) => {
    rounded(g, 1, 1, w - 2, h - 2, 6);
    g.fillStyle = fade(colour.gold, 0.14);
    g.fill();
    g.strokeStyle = colour.gold;
    g.lineWidth = 2;
    g.stroke();
    g.translate(w - 62, h - 72);
    padlock(g, 50, 56);
  }),
  'suoding.png': caption('锁 定', 26),
  'yisuoding.png': caption('已锁定', 26),
  'querenjiaoyi.png': caption('确认交易', 26),
};
