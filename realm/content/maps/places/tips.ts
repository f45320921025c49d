import type { Places } from '../Places';

const TOWN = '1001';

/** A hunting ground that recommends a gift pack before it is entered, from the level on which that is sold, and the two who lead there and back. */
export const ABYSS = { id: '6115', enterTipId: 1, linkThere: 6115, linkBack: 6116 } as const;

export default {
  maps: [
    {
      id: ABYSS.id,
      name: '幽洞深渊',
      ground: 'youdong',
      rules: { enterTipId: ABYSS.enterTipId, enterCheckFunc: 'checkLv', enterCheckParam: '36' },
      npcs: [
        {
          id: 6116,
          name: '守渊人',
          role: 'miner',
          at: [1130, 3830],
          dir: 5,
          row: { title: '返回西山', link: `link,${ABYSS.linkBack}` },
        },
      ],
      monsters: [
        { id: '26115', kind: 'ghost', name: '深渊怨魂', level: 40, count: 6, at: [4300, 2700], radius: 240 },
        { id: '26116', kind: 'spider', name: '噬魂蛛', level: 36, count: 8, at: [1250, 2850], radius: 520 },
      ],
    },
  ],
  npcs: {
    [TOWN]: [
      {
        id: 6115,
        name: '引渊人',
        role: 'scout',
        at: [3560, 4640],
        dir: 6,
        row: { title: '幽洞深渊', link: `link,${ABYSS.linkThere}` },
      },
    ],
  },
} satisfies Places;
