/*
 * Paints the banner of each chapter from a list of looks, and a crest for a finished task. Every
 * look becomes a banner of 640 by 150 with a soft edge, and is then given a taller frame. The type
 * of the list leaves the edge out because it is set in one place, when the banners are built. The
 * order of the list decides the file names.
 */
import { banner, type BannerLook, crest } from '../banners/banner';
import type { Picture, Pictures } from '../Picture';

/** The story's, by their numbers. */
const chapters: Omit<BannerLook, 'edge'>[] = [
  {
    motto: '第一回',
    title: '西山风起',
    emblem: { shape: 'pagoda', of: ['gold'] },
    colours: 'gold',
    motif: ['palace', 'clouds'],
  },
  {
    motto: '第二回',
    title: '青野寻踪',
    emblem: { shape: 'wolf-howl', of: ['jade'] },
    colours: 'moss',
    motif: ['peaks', 'bamboo'],
  },
  {
    motto: '第三回',
    title: '幽洞封魔',
    emblem: { shape: 'lantern-flame', of: ['gold', 'flame'] },
    colours: 'violet',
    motif: ['trigrams', 'storm'],
  },
  {
    motto: '第四回',
    title: '江湖初程',
    emblem: { shape: 'crossed-swords', of: ['gold'] },
    colours: 'vermilion',
    motif: ['war', 'clouds'],
  },
  {
    motto: '第五回',
    title: '灯中旧梦',
    emblem: { shape: 'lantern-flame', of: ['jade', 'flame'] },
    colours: 'night',
    motif: ['stars', 'bamboo'],
  },
  {
    motto: '第六回',
    title: '七侠镇魔',
    emblem: { shape: 'rock-golem', of: ['gold'] },
    colours: 'ember',
    motif: ['flames', 'trigrams'],
  },
  {
    motto: '尾声',
    title: '三百年后',
    emblem: { shape: 'teapot-leaves', of: ['jade', 'gold'] },
    colours: 'moss',
    motif: ['blossoms', 'peaks'],
  },
  {
    motto: '第一碗茶',
    title: '听雨的书',
    emblem: { shape: 'open-book', of: ['gold'] },
    colours: 'moss',
    motif: ['blossoms', 'bamboo'],
  },
  {
    motto: '第二碗茶',
    title: '敢当的拳',
    emblem: { shape: 'fist', of: ['gold', 'flame'] },
    colours: 'ember',
    motif: ['war', 'peaks'],
  },
  {
    motto: '第三碗茶',
    title: '不留的方',
    emblem: { shape: 'herbs-bundle', of: ['jade', 'gold'] },
    colours: 'moss',
    motif: ['bamboo', 'clouds'],
  },
  {
    motto: '第四碗茶',
    title: '十三的箭',
    emblem: { shape: 'moon', of: ['gold', 'paper'] },
    colours: 'night',
    motif: ['stars', 'peaks'],
  },
  {
    motto: '第五碗茶',
    title: '清风的错',
    emblem: { shape: 'yin-yang', of: ['paper', 'gold'] },
    colours: 'violet',
    motif: ['trigrams', 'clouds'],
  },
  {
    motto: '第七碗茶',
    title: '长风与幽兰',
    emblem: { shape: 'teapot-leaves', of: ['jade', 'gold'] },
    colours: 'vermilion',
    motif: ['blossoms', 'stars'],
  },
];

/** The client centres a chapter's picture on the hero: with so much height, its banner hangs above his name. */
const HUNG = 400;
/**
 * Keeps all else of the picture and raises only its stated height. A banner 150 high thus reports
 * 400, is painted in the top 150 and leaves the 250 below it empty.
 */
const hung = (one: Picture): Picture => ({
  ...one,
  h: HUNG,
  // The height handed in is the raised one and is dropped on purpose: passing it on would stretch
  // the banner's layout over all 400. The width and the state go through unchanged.
  paint: (g, w, _h, state) => one.paint(g, w, one.h, state),
});

/**
 * A chapter's number is its place in the list plus one, whatever its motto says: 第一碗茶 is the
 * eighth entry and becomes chapter8.png. An entry put in the middle would rename all the pictures
 * after it, so new ones belong at the end.
 */
export const pictures: Pictures = {
  'done.png': crest(174, {
    emblem: { shape: 'scroll-quill', of: ['paper', 'gold'] },
    colours: 'vermilion',
    setting: 'sun',
  }),
  ...Object.fromEntries(
    chapters.map((chapter, i) => [
      `assets/ui/module/task/chapter${i + 1}.png`,
      hung(banner(640, 150, { ...chapter, edge: 'soft' })),
    ]),
  ),
};

export const captions = { awardTitle: '任务完成' };
