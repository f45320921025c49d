/*
 * Collects the banners of a server-merge event, together with its tab titles and two system icons.
 * Most banners come from the event makers, which take their arguments by position: title, motto,
 * sign, colours, motif. One entry belongs to the folder of another activity.
 */
import { banner } from '../banners/banner';
import { eventHead, eventPoster, sign } from '../banners/eventBanners';
import type { Pictures } from '../Picture';
import type { SystemIcons } from '../PictureList';

export const pictures: Pictures = {
  'bigImage/HefuActivity/login.jpg': eventHead(
    '百川归海',
    '新朋旧友，共聚一堂',
    sign('linked-rings', 'jade', 'gold'),
    'frost',
    'waves',
  ),
  'bigImage/HefuActivity/reset.jpg': eventPoster(
    '万象更新',
    '首充厚礼，再来一次',
    sign('present', 'ruby', 'gold'),
    'jade',
    ['peaks', 'rays'],
  ),
  'bigImage/HefuActivity/charge.jpg': eventHead(
    '合服连充',
    '三档好礼，日日可领',
    sign('coins', 'gold'),
    'rose',
    'clouds',
  ),
  'bigImage/HefuActivity/shop.jpg': eventHead(
    '合服商店',
    '同心令在手，珍宝任你挑',
    sign('shop', 'silk', 'gold'),
    'moss',
    'palace',
  ),
  'bigImage/HefuActivity/rank.jpg': eventHead(
    '富甲天下',
    '谁是新服第一豪客',
    sign('laurel-crown', 'gold', 'jade'),
    'violet',
    'rays',
  ),
  'bigImage/HefuActivity/champion.jpg': banner(320, 386, { colours: 'violet', motif: ['palace', 'stars'] }),
  'bigImage/DoubleTreasureActivity/merge.jpg': eventHead(
    '合服寻宝',
    '两库合一，满载而归',
    sign('key', 'gold', 'ruby'),
    'ember',
    'brocade',
  ),
};

export const titles = { HefuActivity: ['登录有礼', '首充再享', '合服充值', '累计充值', '投资'] };

/**
 * These repeat the signs of the login and rank banners with their arguments written out again, so
 * a change to a sign there has to be made here too. The spread puts the text beside the sign's own
 * fields.
 */
export const systemIcons: SystemIcons = {
  merge: { ...sign('linked-rings', 'jade', 'gold'), text: '合服活动' },
  mergeSports: { ...sign('laurel-crown', 'gold', 'jade'), text: '合服竞技' },
};
