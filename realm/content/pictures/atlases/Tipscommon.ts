/*
 * Supplies the pictures of tooltips: panels, dividers, rows, titles, button words and heads. Most
 * are single entries, but two groups are generated. The button words come from a table keyed by
 * action number, and the heads from the theme's quality colours, one for each. Both groups take
 * their file names from those keys or places, so a change in the enum or the theme changes the
 * names here too.
 */
import { GameEnum } from '../../../../src/core/GameEnum';
import { crest } from '../banners/banner';
import { rounded } from '../paint/ornaments';
import { row, veil } from '../parts/cells';
import { innerPanel } from '../parts/frames';
import { caption, sized } from '../parts/makers';
import { divider, ribbon, seal } from '../parts/marks';
import { damask } from '../parts/surfaces';
import type { Pictures } from '../Picture';
import { quality } from '../theme';
import { fade, mix } from '../theme';

/** The head of an item's tooltip, in the colour of its quality. */
const head = (tint: string) =>
  sized(
    330,
    108,
    (g, w, h) => {
      // Runs from left to right: the opacity falls from 0.96 to 0.5 while the share of near-black
      // in the mix goes from 0.46 to 0.86. The quality colour is therefore strongest at the left.
      const ground = g.createLinearGradient(0, 0, w, 0);
      ground.addColorStop(0, fade(mix(tint, '#0c0706', 0.46), 0.96));
      ground.addColorStop(1, fade(mix(tint, '#0c0706', 0.86), 0.5));
      g.fillStyle = ground;
      // One outline serves twice, first for the fill and then for the clip, so nothing may begin
      // another path between the two.
      rounded(g, 0, 0, w, h, 4);
      g.fill();
      // Saved so that the clip can be taken off again; a canvas clip can otherwise only be
      // narrowed.
      g.save();
      g.clip();
      damask(g, w, h, fade(mix(tint, '#ffffff', 0.5), 0.1), 40, 8);
      // Laid over the pattern from top to bottom: a pale sheen at the top, clear at 0.4 of the
      // height (about 43 of 108), then darkening towards the foot.
      const shade = g.createLinearGradient(0, 0, 0, h);
      shade.addColorStop(0, 'rgba(255,240,210,0.14)');
      shade.addColorStop(0.4, 'rgba(0,0,0,0)');
      shade.addColorStop(1, 'rgba(0,0,0,0.42)');
      g.fillStyle = shade;
      g.fillRect(0, 0, w, h);
      // Lifts the clip, so the thin line below runs the full width and is not cut by the rounded
      // corners.
      g.restore();
      g.fillStyle = fade(mix(tint, '#ffffff', 0.3), 0.7);
      // With a height of 108 the line covers 106.8 to 108, flush with the lower edge.
      g.fillRect(0, h - 1.2, w, 1.2);
    },
    [20, 30, 20, 30],
  );

/** The words on the buttons of tooltips, by the number of what they do. */
const actions: Record<number, string> = {
  [GameEnum.ITEM_TIP_SHIYONG]: '使用',
  [GameEnum.ITEM_TIP_PLSHIYONG]: '批量使用',
  [GameEnum.ITEM_TIP_HECHENG]: '合成',
  [GameEnum.ITEM_TIP_ZHANSHI]: '展示',
  [GameEnum.ITEM_TIP_CUNRU]: '存入',
  [GameEnum.ITEM_TIP_QUCHU]: '取出',
  [GameEnum.ITEM_TIP_PAGEUP]: '上一页',
  [GameEnum.ITEM_TIP_PAGEDW]: '下一页',
  [GameEnum.ITEM_TIP_SALE]: '上架',
  [GameEnum.ITEM_TIP_SALES]: '出售',
  [GameEnum.ITEM_TIP_GOUMAI]: '购买',
  [GameEnum.ITEM_TIP_TRADE_IN]: '放入',
  [GameEnum.ITEM_TIP_TRADE_OUT]: '取回',
  [GameEnum.ITEM_TIP_DIUQI]: '丢弃',
  [GameEnum.ITEM_TIP_XIAOHUI]: '销毁',
  [GameEnum.EQUIP_TIP_CHUANDAI]: '穿戴',
  [GameEnum.EQUIP_TIP_XIEXIA]: '卸下',
};

/**
 * Each action's file is named by the bare number of its enum value, so two actions with one number
 * would leave only the later text. The heads count from zero in the order of the theme's
 * qualities: the first is SpecialColorBg00.png. Putting a quality in the middle would shift the
 * colours of those after it.
 */
export const pictures: Pictures = {
  'Bg.png': sized(
    80,
    80,
    (g, w, h) => innerPanel(g, w, h, { fill: '#120c0a', alpha: 0.96 }),
    [20, 20, 20, 20],
  ),
  'fengexian.png': sized(300, 8, divider),
  'qiegexian.png': sized(300, 8, divider),
  'fontBg01.png': sized(300, 28, (g, w, h) => veil(g, w, h, '#3a2318', 0.9)),
  'fontBg02.png': sized(300, 28, (g, w, h) => veil(g, w, h, '#3a2318', 0.9, false)),
  'row.png': sized(80, 32, (g, w, h) => row(g, w, h), [10, 10, 10, 10]),
  'yibangding.png': sized(72, 44, (g, w, h) => seal(g, w, h, '已绑定', '#b8874a')),
  'fastBuyTitle.png': caption('快捷购买', 28),
  'waysTitle.png': caption('获取物品', 28),
  'buyCountTitle.png': caption('购买次数', 28),
  'exchangeTitle.png': caption('快捷兑换', 28),
  'lowHealthTitle.png': caption('生命垂危', 28),
  'skillTitle.png': caption('技能详情', 28),
  'useItemTitle.png': caption('使用道具', 28),
  'rateUpTitle.png': caption('成功率提示', 28),
  'swordTitle.png': caption('解锁神剑', 28),
  'cardTitle.png': caption('图鉴', 28),
  'suitTitle.png': caption('套装属性', 22),
  'bountyTitle.png': caption('首领悬赏', 22),
  'lowHealth.png': crest(120, { emblem: { shape: 'bleeding-heart', of: ['ruby'] }, colours: 'vermilion' }),
  'recommend.png': sized(48, 22, (g, w, h) => ribbon(g, w, h, '推荐')),
  'btnFont_wjxx.png': caption('玩家信息', 18),
  ...Object.fromEntries(
    Object.entries(actions).map(([action, text]) => [`${action}.png`, caption(text, 20)]),
  ),
  ...Object.fromEntries(Object.values(quality).map((tint, i) => [`SpecialColorBg0${i}.png`, head(tint)])),
};
