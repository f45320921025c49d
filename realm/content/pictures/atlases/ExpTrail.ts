/*
 * Declares the pictures of the experience trial, along with its system, item and buff icons in
 * tables of their own. The banner and the system icon carry the same title and the same hourglass.
 * The three hint captions and the three item icons speak of the same sources of bonus: first
 * top-up, weekly gift and card. Their percentages are plain text in the pictures, so a changed
 * bonus needs a changed caption too.
 */
import { banner } from '../banners/banner';
import { veil } from '../parts/cells';
import { digits } from '../parts/digits';
import { caption, sized } from '../parts/makers';
import { seal } from '../parts/marks';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons, TintedIcons } from '../PictureList';
import { colour } from '../theme';

/**
 * The twelve characters of stages.png are enough to spell a stage up to 第九十九层; 第十二层, for one,
 * takes 第, 十, 二 and 层.
 */
export const pictures: Pictures = {
  'banner.png': banner(620, 580, {
    emblem: { shape: 'hourglass', of: ['gold', 'amber'] },
    colours: 'jade',
    motif: ['rays', 'trigrams', 'clouds'],
    setting: 'lotus',
    title: '经验试炼',
    motto: '日积月累，水到渠成',
  }),
  'stages.png': digits('一二三四五六七八九十第层', { size: 54, step: 1.04 }),
  'bonusTitle.png': caption('经验加成', 28),
  'yijihuo.png': sized(104, 66, (g, w, h) => seal(g, w, h, '已激活')),
  'veil.png': sized(520, 52, (g, w, h) => veil(g, w, h, colour.ink, 0.8)),
  'hintTopUp.png': caption('完成首充，经验+15%', 22),
  'hintGift.png': caption('购买每周礼包，经验+50%', 22),
  'hintCard.png': caption('开通王者特权，经验+30%', 22),
};

export const systemIcons: SystemIcons = {
  expTrail: { shape: 'hourglass', of: ['gold', 'jade'], text: '经验试炼' },
};

export const itemIcons: ItemIcons = {
  expByCard: { shape: 'crown', of: ['gold', 'ruby'] },
  expByTopUp: { shape: 'open-treasure-chest', of: ['wood', 'gold'] },
  expByGift: { shape: 'present', of: ['silk', 'gold'] },
};

export const buffIcons: TintedIcons = { expBonus: { shape: 'upgrade', of: ['gold'], tint: '#2f7f5a' } };
