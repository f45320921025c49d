import type { Places } from '../Places';

export default {
  npcs: {
    1002: [
      {
        id: 1207,
        name: '货郎阿福',
        role: 'pedlar',
        at: [5660, 4640],
        dir: 7,
        row: { talk: '大难不死，必有后福。等回了镇上，我再也不抄近路了。' },
      },
    ],
  },
} satisfies Places;
