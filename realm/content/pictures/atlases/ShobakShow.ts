/*
 * Makes the castle siege pictures: office titles, a vacant throne, banners and reward crests.
 * Three emblems are shared between the banners and the crests, so a change to one shows in both
 * places.
 */
import { banner, crest } from '../banners/banner';
import { type Emblem, emblem } from '../parts/emblems';
import { caption, medal } from '../parts/makers';
import { glow } from '../parts/surfaces';
import { picture, type Pictures } from '../Picture';

const castle: Emblem = { shape: 'castle', of: ['bronze', 'gold'] };
const crown: Emblem = { shape: 'crown', of: ['gold'] };
const swords: Emblem = { shape: 'crossed-swords', of: ['steel', 'gold'] };

/** By the position in the guild. */
const offices = ['城主', '副城主', '护城长老', '镇城堂主', '守城精英'];

/**
 * Index zero is falsy, which singles out the first entry twice: the first office is lettered at 36
 * and the rest at 28, and the first reward crest is gold while the others are vermilion. In the
 * crests' callback, emblem is the look and hides the painter of that name.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(offices.map((name, i) => [`title0${i + 1}.png`, caption(name, i ? 28 : 36)])),
  'vacant.png': picture(150, 190, (g, w, h) => {
    // The glow comes first so that the throne stands in front of it.
    glow(g, w / 2, h / 2, w / 2, '#ffc07a', 0.5);
    emblem(g, { shape: 'stone-throne', of: ['cinnabar', 'gold'] }, w / 2, h / 2, 150);
  }),
  'score.png': medal(36, 'castle', { states: 1 }),
  'bigImage/ShobakShow/palace.png': banner(1051, 400, { colours: 'vermilion', motif: ['palace', 'war'] }),
  'bigImage/ShobakShow/shop.png': banner(1051, 150, {
    emblem: swords,
    colours: 'ember',
    motif: 'war',
    title: '攻城商店',
    motto: '以战功换奇珍',
  }),
  'bigImage/ShobakShow/rewards.png': banner(1051, 150, {
    emblem: castle,
    colours: 'vermilion',
    motif: 'palace',
    title: '论功行赏',
    motto: '参战者皆有封赏',
  }),
  ...Object.fromEntries(
    [crown, castle, swords].map((emblem, i) => [
      `assets/ui/module/openactivity/RewardIcon0${i + 1}.png`,
      crest(110, { emblem, colours: i ? 'vermilion' : 'gold', setting: 'sun' }),
    ]),
  ),
};

export const titles = { ShobakShow: ['王城争霸', '攻城商店', '攻城奖励'] };
