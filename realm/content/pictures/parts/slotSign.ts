import { stamp } from '../paint/ornaments';
import { colour } from '../theme';
import { sized } from './makers';

/** What an empty slot shows of the piece that belongs there. */
export const slotSign = (shape: string) =>
  sized(46, 46, (g, w, h) => {
    g.fillStyle = colour.gold;
    stamp(g, shape, w / 2, h / 2, w - 2);
  });
