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
      },
    ],
  },
} satisfies Places;
