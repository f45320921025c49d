/*
 * Paints the heads, posters and small pictures of the recurring events, and supplies the titles
 * and icons that go with them. Pictures from one folder are kept in `own` under short names and
 * get their path when the exported map is built; the crests of the rebate tiers are numbered from
 * their list. Pictures for other folders are written straight into the map with their full path.
 */
import { banner, crest } from '../banners/banner';
import { eventHead, eventPoster, sign } from '../banners/eventBanners';
import { caption, sized } from '../parts/makers';
import { ribbon } from '../parts/marks';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons } from '../PictureList';

/**
 * From the least to the greatest, since the place gives the file: the bag at index 0 becomes
 * `tier1.png`, the open chest `tier4.png`. The motto of `rebate.jpg` speaks of four chests, so
 * another tier would need new words there too.
 */
const rebateTiers = [
  { emblem: sign('swap-bag', 'leather', 'gold'), colours: 'moss', setting: 'octagon' },
  { emblem: sign('present', 'sapphire', 'gold'), colours: 'frost', setting: 'lozenge' },
  { emblem: sign('locked-chest', 'amethyst', 'gold'), colours: 'violet', setting: 'lotus' },
  { emblem: sign('open-treasure-chest', 'cinnabar', 'gold'), colours: 'gold', setting: 'sun' },
] as const;

/**
 * The keys are file names without a folder, and the extension is part of them. For example,
 * `koi.jpg` ends up as `bigImage/OperationActivity/koi.jpg`. A path written in full here would get
 * the folder twice.
 */
const own = {
  'dailyCharge.jpg': eventPoster('日进斗金', '每日一充，好礼即送', sign('coins', 'gold'), 'vermilion', [
    'palace',
    'rays',
  ]),
  'rebateItem.jpg': eventPoster(
    '金鼠衔财',
    '多充多得，上不封顶',
    sign('seated-mouse', 'gold', 'ruby'),
    'gold',
    ['brocade', 'clouds'],
  ),
  'thanks.jpg': eventPoster('感恩讨伐', '为民除害，自有厚报', sign('daemon-skull', 'bone', 'flame'), 'moss', [
    'peaks',
    'war',
  ]),
  'consume.jpg': eventHead('一掷千金', '千金散尽还复来', sign('two-coins', 'gold'), 'violet', 'brocade'),
  'rebate.jpg': eventHead(
    '充值回馈',
    '四重宝箱，层层加码',
    sign('locked-chest', 'wood', 'gold'),
    'ember',
    'rays',
  ),
  'back.jpg': eventHead('财源回流', '今日消费，明日返还', sign('cycle', 'jade', 'gold'), 'jade', 'waves'),
  'koi.jpg': eventHead('天降锦鲤', '鱼跃龙门，好运连连', sign('circling-fish', 'cinnabar', 'gold'), 'frost', [
    'waves',
    'blossoms',
  ]),
  'koiPool.jpg': banner(347, 386, { colours: 'vermilion', motif: ['rays', 'waves'] }),
  'login.jpg': eventHead(
    '登录有礼',
    '每周相见，礼不缺席',
    sign('calendar', 'paper', 'silk'),
    'moss',
    'bamboo',
  ),
  'rank.jpg': eventHead(
    '积分争锋',
    '独占鳌头，名扬天下',
    sign('podium-winner', 'gold', 'ruby'),
    'vermilion',
    'war',
  ),
  'points.jpg': eventHead(
    '积分兑换',
    '点滴积累，皆成好礼',
    sign('abacus', 'wood', 'gold'),
    'frost',
    'trigrams',
  ),
  'mystery.jpg': eventHead('神秘商店', '云游商人，奇货可居', sign('hood', 'indigo', 'gold'), 'night', [
    'stars',
    'clouds',
  ]),
  'bags.jpg': eventHead(
    '超值福袋',
    '福气满袋，限量开抢',
    sign('swap-bag', 'cinnabar', 'gold'),
    'rose',
    'blossoms',
  ),
  'exchange.jpg': eventHead(
    '鼠令兑换',
    '金银双令，各换其宝',
    sign('trade', 'gold', 'silver'),
    'gold',
    'palace',
  ),
  'Head03.png': crest(130, {
    emblem: sign('circling-fish', 'cinnabar', 'gold'),
    colours: 'frost',
    setting: 'moon',
  }),
  // As high as the seal that takes its place once nothing is left.
  'limited.png': sized(54, 36, (g, w) => ribbon(g, w, 24, '限购')),
  'exchangeTitle.png': caption('积分兑换', 28),
};

/**
 * Later entries win where two paths are equal, so a full path below that repeats one from `own`
 * would silently replace its picture.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(
    Object.entries(own).map(([name, picture]) => [`bigImage/OperationActivity/${name}`, picture]),
  ),
  ...Object.fromEntries(
    rebateTiers.map((look, i) => [`bigImage/RechargeRebate/tier${i + 1}.png`, crest(140, look)]),
  ),
  'bigImage/GameActivity/festival.jpg': eventHead(
    '七日庆典',
    '张灯结彩，普天同庆',
    sign('asian-lantern', 'cinnabar', 'gold'),
    'vermilion',
    ['palace', 'stars'],
  ),
  'bigImage/BefallZodiac/Bg.jpg': banner(1051, 340, {
    title: '生肖降临',
    emblem: sign('tiger-head', 'amber', 'gold'),
    colours: 'night',
    motif: ['stars', 'trigrams'],
    place: 'left',
  }),
  'bigImage/DoubleTreasureActivity/hunt.jpg': eventHead(
    '秘境寻宝',
    '宝阁大开，珍品尽出',
    sign('treasure-map', 'paper', 'cinnabar'),
    'violet',
    ['peaks', 'stars'],
  ),
  'bigImage/DoubleTreasureActivity/shrine.jpg': banner(390, 386, {
    colours: 'gold',
    motif: ['rays', 'clouds'],
  }),
};

/** By the kind of page; the first is for a window without any. */
export const titles = {
  OperationActivity: [
    '精彩活动',
    '每日充值',
    '登录有礼',
    '积分排行',
    '积分兑换',
    '充值返利',
    '消费有礼',
    '神秘商店',
    '秘境寻宝',
    '感恩讨伐',
    '祈福',
    '七日庆典',
    '生肖降临',
    '超值福袋',
    '充值回馈',
    '天降锦鲤',
    '消费返还',
    '鼠令兑换',
  ],
};

/**
 * The emblems are built anew here, not shared with the heads above. The lantern of `festival`
 * matches the one in `festival.jpg` just because both are spelt alike, so a new look has to be
 * entered twice.
 */
export const systemIcons: SystemIcons = {
  rebates: { ...sign('two-coins', 'gold', 'ruby'), text: '充值豪礼' },
  festival: { ...sign('asian-lantern', 'cinnabar', 'gold'), text: '节日庆典' },
  fair: { ...sign('swap-bag', 'silk', 'gold'), text: '活动集市' },
};

/**
 * The two mouse tokens share a shape and differ in materials alone, gold with ruby against silver
 * with sapphire, so it is the colour that tells a player which one he holds.
 */
export const itemIcons: ItemIcons = {
  goldToken: sign('seated-mouse', 'gold', 'ruby'),
  silverToken: sign('seated-mouse', 'silver', 'sapphire'),
  thanksCoin: sign('crowned-heart', 'ruby', 'gold'),
  mergeToken: sign('linked-rings', 'jade', 'gold'),
};
