/*
 * Declares the pictures of the forge: the stages behind the piece being worked on, the notices of
 * success or refusal, small marks and buttons, and the tabs of the recipe book. Most stages are
 * banners without words, with tools or stones set beside the middle. Two item icons follow in a
 * table of their own.
 */
import { banner, type BannerLook } from '../banners/banner';
import { type Emblem, emblem } from '../parts/emblems';
import { innerPanel } from '../parts/frames';
import { caption, plate, sized, tab } from '../parts/makers';
import { arrow, star } from '../parts/marks';
import type { Pictures } from '../Picture';
import type { ItemIcons } from '../PictureList';

/**
 * Three stages share this width and differ in height, 286 or 300; the others are sized on their
 * own.
 */
const STAGE_WIDTH = 440;
const stage = (height: number, look: BannerLook) => banner(STAGE_WIDTH, height, look);

/** What stands to the left and the right of the piece. */
const twice = (thing: Emblem): [Emblem, Emblem] => [thing, thing];
/**
 * Serves both as the pair on the luck stage and, at 26 units, as the small luck mark, so the two
 * stay alike.
 */
const clover: Emblem = { shape: 'clover', of: ['jade'] };

/** The pages of the book of recipes, by their names in the table. */
const recipePages = ['道具', '材料', '装备'];

/**
 * The stages are JPEG files except bg_success, which has the soft edge: JPEG cannot hold
 * transparency. The recipe tabs at the end use each page name twice, as the file name and as the
 * lettering, so 材料 gives 材料.png. Renaming a page in the list therefore renames its file as well.
 */
export const pictures: Pictures = {
  'bigImage/Forging/bg_strengthen.jpg': stage(286, {
    colours: 'ember',
    motif: ['rays', 'flames'],
    beside: [
      { shape: 'flat-hammer', of: ['steel', 'gold'] },
      { shape: 'anvil-impact', of: ['steel', 'flame'] },
    ],
  }),
  'bigImage/Forging/bg_castingSoul.jpg': stage(286, {
    colours: 'violet',
    motif: ['storm', 'trigrams'],
    beside: twice({ shape: 'floating-crystal', of: ['amethyst'] }),
  }),
  'bigImage/Forging/bg_upstar.jpg': stage(300, { colours: 'night', motif: ['stars', 'clouds'] }),
  'bigImage/Forging/bg_luck01.jpg': banner(684, 388, {
    colours: 'jade',
    motif: ['rays', 'blossoms', 'clouds'],
    beside: twice(clover),
  }),
  'bigImage/Forging/bg_mixture.jpg': banner(481, 464, {
    colours: 'vermilion',
    motif: ['brocade', 'trigrams'],
  }),
  'bigImage/Forging/bg_upstarSuper.jpg': banner(270, 290, { colours: 'rose', motif: ['rays', 'stars'] }),
  'bigImage/Forging/bg_success.png': banner(850, 320, {
    colours: 'ember',
    motif: ['rays', 'clouds'],
    edge: 'soft',
  }),
  'bigImage/Common/tzjh.png': caption('套装激活', 52),
  'bigImage/Forging/sxcg.png': caption('升星成功', 52),
  'bigImage/Forging/xyclcg.png': caption('幸运淬炼成功', 52),

  'capped.png': caption('已达本转上限', 30),
  'luckiest.png': caption('幸运已至圆满', 30),
  'topStar.png': caption('已达最高星级', 30),
  'img_noEquip.png': caption('该部位未穿戴装备', 28),
  'img_needCs.png': caption('橙色及以上装备方可升星', 28),
  'img_needZs.png': caption('紫色及以上装备方可升星', 28),
  'title.png': caption('神话升星', 28),
  'subtitleFont01.png': caption('基础属性', 20),
  'subtitleFont02.png': caption('升星属性', 20),
  'titleFont02us.png': caption('消耗材料', 20),
  'tipFont01.png': caption('请先提升普通星级', 30),
  'tipFont02.png': caption('已达最高神话星级', 30),
  'moreFont.png': caption('更多材料', 20),
  'new.png': caption('新', 18, { material: 'jade' }),

  'luck.png': sized(26, 26, (g, w, h) => emblem(g, clover, w / 2, h / 2, w)),
  'star.png': sized(20, 20, (g, w, h) => star(g, w, h, true, 'ruby')),
  'jt.png': sized(16, 18, (g, w, h) => arrow(g, w, h, 'up', 'jade')),
  'btnMore.png': plate(62, 62, 'blue', '更多'),
  'moreBg.png': sized(72, 72, (g, w, h) => innerPanel(g, w, h, { alpha: 1 }), [20, 20, 20, 20]),
  ...Object.fromEntries(recipePages.map((name) => [`${name}.png`, tab(88, 44, name)])),
};

/**
 * The soul stone has the same shape and material as the pair on the bg_castingSoul stage, but the
 * two are written out separately; to keep them matched, change both.
 */
export const itemIcons: ItemIcons = {
  soulStone: { shape: 'floating-crystal', of: ['amethyst'] },
  holyStarStone: { shape: 'star-prominences', of: ['ruby', 'gold'] },
};
