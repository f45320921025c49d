import { banner, crest } from '../banners/banner';
import type { Pictures } from '../Picture';

export const pictures: Pictures = {
  'done.png': crest(174, {
    emblem: { shape: 'scroll-quill', of: ['paper', 'gold'] },
    colours: 'vermilion',
    setting: 'sun',
  }),
  'assets/ui/module/task/chapter1.png': banner(640, 150, {
    emblem: { shape: 'pagoda', of: ['gold'] },
    title: '西山风起',
    motto: '第一回',
    colours: 'gold',
    motif: ['palace', 'clouds'],
    edge: 'soft',
  }),
  'assets/ui/module/task/chapter2.png': banner(640, 150, {
    emblem: { shape: 'wolf-howl', of: ['jade'] },
    title: '青野寻踪',
    motto: '第二回',
    colours: 'moss',
    motif: ['peaks', 'bamboo'],
    edge: 'soft',
  }),
  'assets/ui/module/task/chapter3.png': banner(640, 150, {
    emblem: { shape: 'lantern-flame', of: ['gold', 'flame'] },
    title: '幽洞封魔',
    motto: '第三回',
    colours: 'violet',
    motif: ['trigrams', 'storm'],
    edge: 'soft',
  }),
  'assets/ui/module/task/chapter4.png': banner(640, 150, {
    emblem: { shape: 'crossed-swords', of: ['gold'] },
    title: '江湖初程',
    motto: '第四回',
    colours: 'vermilion',
    motif: ['war', 'clouds'],
    edge: 'soft',
  }),
  'assets/ui/module/task/chapter5.png': banner(640, 150, {
    emblem: { shape: 'lantern-flame', of: ['jade', 'flame'] },
    title: '灯中旧梦',
    motto: '第五回',
    colours: 'night',
    motif: ['stars', 'bamboo'],
    edge: 'soft',
  }),
  'assets/ui/module/task/chapter6.png': banner(640, 150, {
    emblem: { shape: 'rock-golem', of: ['gold'] },
    title: '七侠镇魔',
    motto: '第六回',
    colours: 'ember',
    motif: ['flames', 'trigrams'],
    edge: 'soft',
  }),
  'assets/ui/module/task/chapter7.png': banner(640, 150, {
    emblem: { shape: 'teapot-leaves', of: ['jade', 'gold'] },
    title: '三百年后',
    motto: '尾声',
    colours: 'moss',
    motif: ['blossoms', 'peaks'],
    edge: 'soft',
  }),
};

export const captions = { awardTitle: '任务完成' };
