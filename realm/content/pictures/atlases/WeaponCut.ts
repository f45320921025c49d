/*
 * Supplies the pictures for cutting and bone work: backgrounds, mottos, digits, name captions and
 * icons. The names come from two tables, and each becomes a glowing caption numbered by its place.
 * The two lists differ in prefix and glow, so they can be merged without one replacing the other.
 */
import { boneNames, cuttingNames } from '../../tables/bladeLooks';
import { banner } from '../banners/banner';
import { digits } from '../parts/digits';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';
import type { ItemIcons, SystemIcons, TintedIcons } from '../PictureList';

/**
 * Returns pairs of path and picture, ready for Object.fromEntries. The first cutting name becomes
 * Name1.png and the first bone name Tigu1.png, so the tables' order fixes the files.
 */
const names = (prefix: string, list: string[], glow: string) =>
  list.map((name, i) => [
    `assets/ui/module/shenbing/${prefix}${i + 1}.png`,
    caption(name, 40, { glow, spacing: 8 }),
  ]);

/**
 * The two BuffFont captions are halves of one sentence with a gap for a number between them, and
 * the digits include a point for fractions.
 */
export const pictures: Pictures = {
  'bigImage/WeaponCut/bg.jpg': banner(591, 580, { colours: 'ember', motif: ['rays', 'war'] }),
  'bigImage/WeaponCut/boneBg.jpg': banner(591, 580, { colours: 'violet', motif: ['rays', 'clouds'] }),
  'bigImage/WeaponCut/adFont01.png': caption('剔尽凡骨方成仙', 30, { vertical: true }),
  'bigImage/WeaponCut/adFont02.png': caption('剑气所至血见底', 30, { vertical: true }),
  'boneMotto.png': banner(420, 130, {
    emblem: { shape: 'skeletal-hand', of: ['bone'] },
    colours: 'moss',
    motif: 'clouds',
    title: '脱胎换骨',
    motto: '十星圆满，骨相一新',
  }),
  'shuzi.png': digits('0123456789.', { size: 32, material: 'amber' }),
  'BuffFont01.png': caption('攻击有几率切割，造成', 24, { material: 'ruby' }),
  'BuffFont02.png': caption('倍伤害', 24, { material: 'ruby' }),
  'skillTitle.png': caption('神兵技能', 28),
  ...Object.fromEntries([...names('Name', cuttingNames, '#ff6a2a'), ...names('Tigu', boneNames, '#5fd0c0')]),
};

export const titles = { WeaponCut: ['切割', '剔骨'] };

export const systemIcons: SystemIcons = {
  weaponCut: { shape: 'saber-slash', of: ['steel', 'flame'], text: '神兵' },
};

export const itemIcons: ItemIcons = {
  whetstone: { shape: 'sword-mold', of: ['steel', 'amber'] },
  dragonMarrow: { shape: 'backbone-shell', of: ['bone', 'jade'] },
};

export const skillIcons: TintedIcons = {
  pojun: { shape: 'slashed-shield', of: ['gold'], tint: '#b8501c' },
  qisha: { shape: 'crossed-slashes', of: ['silver'], tint: '#a02030' },
  tanlang: { shape: 'saber-tooth', of: ['frost'], tint: '#4f4fb0' },
};
