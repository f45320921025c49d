/*
 * Adds two people to map 1001, one who buys back gear and one who keeps the storehouse, each with
 * its own link.
 */
import type { Places } from '../Places';

const TOWN = '1001';

export default {
  npcs: {
    [TOWN]: [
      {
        id: 1001,
        name: '收甲人老钱',
        role: 'armourBuyer',
        at: [3310, 3400],
        dir: 6,
        row: { title: '装备回收', link: 'link,5121' },
      },
      {
        id: 1014,
        name: '库房管事',
        role: 'warehouse',
        at: [3660, 3270],
        dir: 6,
        row: { title: '仓库', link: 'link,5117' },
      },
    ],
  },
} satisfies Places;
