/*
 * Places npcs and monsters on maps by map id and defines no map of its own. Every monster row goes
 * through lord, which takes a tuple describing the monster and then its point on the map, in that
 * order.
 */
import type { Places } from '../Places';
import { lord } from './dream';

export default {
  npcs: {
    1002: [
      {
        id: 1207,
        name: '货郎阿福',
        role: 'pedlar',
        at: [5660, 4640],
        dir: 7,
      },
    ],
    F400: [{ id: 1113, name: '学徒小锤', role: 'apprentice', at: [1460, 940], dir: 5 }],
  },
  monsters: {
    // Where nobody comes by who is new to the place.
    1002: [lord(['20144', 'lameWolf', '三足老狼', 154, 0.85], [2100, 5200])],
    1003: [lord(['20141', 'lamplighter', '点灯人', 96, 1], [5300, 1330])],
    1004: [
      lord(['20142', 'coldGeneral', '寒石敌将', 113, 1], [1000, 3900]),
      lord(['20143', 'grudge', '记仇山彘', 138, 0.9], [3460, 5260]),
      lord(['20146', 'urger', '催更鬼', 184, 0.66], [4100, 2250]),
      lord(['20145', 'hushed', '闷声怪', 170, 0.76], [5980, 2040]),
    ],
  },
} satisfies Places;
