import { hackles, horns } from '../beasts/regalia';
import { stormWings } from '../beasts/stormWings';
import type { Variant } from '../Sculptor';

/** What is hunted through the first rebirths: of the kinds that a beginner meets, but none of them looks like his. */
export default [
  {
    id: 'wudeng',
    of: 'guihuo',
    name: '无灯怨魂',
    dye: 'grayscale(0.75) brightness(0.7)',
    dyeSkin: true,
    adorn: horns('#a8b8ff', { size: 0.8 }),
  },
  {
    id: 'zhimeng',
    of: 'jingbeizhu',
    name: '织梦妖蛛',
    dye: 'sepia(1) saturate(2.2) hue-rotate(110deg) brightness(0.9)',
    dyeSkin: true,
    adorn: horns('#b8ffe8', { size: 1 }),
  },
  {
    id: 'shoumengwei',
    of: 'shimo',
    name: '守梦石卫',
    dye: 'sepia(0.8) saturate(1.3) hue-rotate(95deg) brightness(0.8)',
    dyeSkin: true,
    adorn: horns('#8affc8', { size: 1.2, shift: [0, -8, -8] }),
  },
  // Pale as who walks in his sleep.
  {
    id: 'mimeng',
    of: 'shanzeitou',
    name: '迷梦悍匪',
    dye: 'grayscale(0.7) sepia(0.3) hue-rotate(190deg) brightness(1.1)',
    dyeSkin: true,
  },
  {
    id: 'xuanwen',
    of: 'bilinshe',
    name: '玄纹妖蟒',
    dye: 'grayscale(1) sepia(0.35) brightness(0.6) contrast(1.3)',
    dyeSkin: true,
    adorn: horns('#ffe08a', { size: 0.7 }),
  },
  {
    id: 'tunyue',
    of: 'shuanglang',
    name: '吞月妖狼',
    dye: 'sepia(1) saturate(2.4) hue-rotate(190deg) brightness(0.62)',
    dyeSkin: true,
    adorn: hackles('#fff2b0'),
  },
  {
    id: 'liekong',
    of: 'dongxuefu',
    name: '裂空妖蝠',
    dye: 'sepia(1) saturate(2.4) hue-rotate(200deg) brightness(0.8)',
    dyeSkin: true,
    adorn: stormWings('#7af0ff', '#5a6cb8'),
  },
  {
    id: 'taixuwei',
    of: 'shimo',
    name: '太虚石卫',
    dye: 'grayscale(0.7) brightness(1.4)',
    dyeSkin: true,
    adorn: horns('#ffe08a', { size: 1.2, shift: [0, -8, -8] }),
  },
] satisfies Variant[];
