/*
 * Paints the banners of the opening events and four pictures for each gift pack. The events are
 * written out one by one, while the packs go through a table that is turned into pairs of path and
 * picture and spread into the same map. The window titles and system icons stand apart from the
 * pictures and refer to them by no key.
 */
import { giftPackNames } from '../../tables/giftPacks';
import { banner, type BannerLook, crest } from '../banners/banner';
import { eventBanner, eventHead, sign } from '../banners/eventBanners';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

/**
 * A backdrop without words or emblem. Its types are borrowed from `BannerLook`, so a wrong colour
 * or motif fails to compile.
 */
const stage = (colours: BannerLook['colours'], motif: BannerLook['motif']) =>
  banner(500, 580, { colours, motif });

/**
 * `as const` keeps the names literal, so the painters accept them as colours and motifs.
 */
const packs = {
  forge: { emblem: sign('anvil-impact', 'steel', 'flame'), colours: 'ember', scenery: 'flames' },
  pet: { emblem: sign('fox-head', 'amber', 'bone'), colours: 'rose', scenery: 'blossoms' },
  luck: { emblem: sign('clover', 'jade', 'gold'), colours: 'jade', scenery: 'clouds' },
  star: { emblem: sign('falling-star', 'frost', 'gold'), colours: 'night', scenery: 'stars' },
  wealth: { emblem: sign('coins', 'gold'), colours: 'vermilion', scenery: 'palace' },
} as const;

/**
 * `Object.keys` returns plain strings, hence the cast. Five packs of four pictures give twenty
 * pairs.
 */
const packPictures = (Object.keys(packs) as (keyof typeof packs)[]).flatMap((name) => {
  // A new pack needs a name under the same key in `giftPackNames`, since the banner and the
  // caption both print it.
  const title = giftPackNames[name];
  // `scenery` is set apart because it belongs to the stage alone. The pack's own banner has
  // brocade instead, and the crest gets just emblem and colours.
  const { scenery, ...look } = packs[name];
  return [
    [
      `assets/ui/module/GiftPackage/GiftPack/${name}.png`,
      banner(250, 110, { ...look, motif: 'brocade', title, place: 'left' }),
    ],
    [`assets/ui/module/GiftPackage/RewardIcon/${name}.png`, crest(280, look)],
    [
      `assets/ui/module/GiftPackage/Stage/${name}.jpg`,
      banner(793, 370, { colours: look.colours, motif: ['rays', scenery] }),
    ],
    [`assets/ui/module/GiftPackage/RewardFont/${name}.png`, caption(title, 52, { spacing: 6 })],
  ] as const;
});

export const pictures: Pictures = {
  'bigImage/GameActivity/login.jpg': eventHead(
    '开服七日',
    '初入江湖，日日有赏',
    sign('sunrise', 'gold', 'flame'),
    'gold',
    ['peaks', 'rays'],
  ),
  'bigImage/GameActivity/petLease.jpg': eventBanner(
    543,
    190,
    '萌宠来客',
    '蓝尾灵狐伴你同行',
    sign('paw-print', 'frost', 'sapphire'),
    'frost',
    'clouds',
  ),
  'bigImage/GameActivity/petLeaseStage.jpg': stage('frost', ['peaks', 'blossoms']),
  'bigImage/GameActivity/genius.jpg': eventBanner(
    543,
    190,
    '龙灵献宝',
    '精灵专属礼包',
    sign('sea-dragon', 'jade', 'gold'),
    'jade',
    'waves',
  ),
  'bigImage/GameActivity/geniusStage.jpg': stage('jade', ['waves', 'clouds']),
  'bigImage/GameActivity/weaponGift.jpg': eventBanner(
    543,
    190,
    '破军礼包',
    '神兵在手，所向无敌',
    sign('broadsword', 'steel', 'ruby'),
    'ember',
    'war',
  ),
  'bigImage/GameActivity/weaponGiftStage.jpg': stage('ember', ['storm', 'flames']),
  'bigImage/OpenActivity/special.jpg': eventBanner(
    820,
    270,
    '限时折扣',
    '天天有折扣，还有免费好礼',
    sign('price-tag', 'cinnabar', 'gold'),
    'rose',
    'brocade',
  ),
  'bigImage/OpenActivity/siege.jpg': eventBanner(
    820,
    270,
    '问鼎王城',
    '群雄逐鹿，谁主沉浮',
    sign('castle', 'bronze', 'gold'),
    'vermilion',
    ['storm', 'war'],
  ),
  ...Object.fromEntries(packPictures),
};

/**
 * An entry is either one string or, where tab and head differ, an object with both.
 */
export const titles = {
  OpenActivity: ['七日登录', '灵宠租借', '累计消费', '累计充值'],
  // All its pages show the head of the first.
  PetLimit: [{ tab: '灵宠礼包', head: '灵宠特惠' }, '灵宠租借', '精灵礼包', '破军礼包'],
};

export const systemIcons: SystemIcons = {
  openServer: { ...sign('sunrise', 'gold', 'flame'), text: '开服活动' },
  petOffers: { ...sign('paw-print', 'frost', 'sapphire'), text: '灵宠特惠' },
};
