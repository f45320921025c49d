/*
 * Draws the numbers and words of a fight, with colour, size and slant to tell them apart. The
 * picture names are then split in two: a short list names the late ones, and the rest are early. A
 * new picture is therefore early until it is listed as late.
 */
import { digits } from '../parts/digits';
import { caption } from '../parts/makers';
import type { Pictures } from '../Picture';

/**
 * A character added here goes into each set of digits that uses this string. The experience set
 * appends its own, and `num_multiple.png` has a dot but no signs.
 */
const glyphs = '0123456789+-';

/** Numbers and words that fly up in a fight. */
export const pictures: Pictures = {
  'num_red.png': digits(glyphs, { size: 38, material: 'ruby', rim: '#2a0503', slant: 0.16 }),
  'num_yellow.png': digits(glyphs, { size: 42, material: 'amber', rim: '#3a1202', slant: 0.16 }),
  'num_green.png': digits(glyphs, { size: 34, material: 'jade', rim: '#03221a', slant: 0.16 }),
  'num_white.png': digits(glyphs, { size: 34, material: 'silver', rim: '#14141c', slant: 0.16 }),
  'num_blue.png': digits(glyphs, { size: 34, material: 'frost', rim: '#06182c', slant: 0.16 }),
  'num_violet.png': digits(glyphs, { size: 42, material: 'amethyst', rim: '#16052b', slant: 0.16 }),
  'num_experience.png': digits(`${glyphs}()%.`, { size: 30, material: 'jade', rim: '#03221a' }),
  'critical.png': caption('暴击', 46, { material: 'amber', glow: '#ff5a1c' }),
  'miss.png': caption('闪避', 36, { material: 'silver' }),
  'block.png': caption('格挡', 36, { material: 'steel' }),
  'immune.png': caption('免疫', 36, { material: 'amber' }),
  'absorb.png': caption('吸收', 36, { material: 'frost' }),
  'cut.png': caption('倍切割', 46, { material: 'ruby', glow: '#ff3a1c' }),
  'num_multiple.png': digits('0123456789.', { size: 46, material: 'amber' }),
  'deadly.png': caption('会心一击', 46, { material: 'ruby', glow: '#ff3a1c' }),
  'reflect.png': caption('反弹', 36, { material: 'amethyst' }),
  'experience.png': caption('经验', 30, { material: 'jade' }),
  'shuzi.png': digits(glyphs, { size: 28 }),
  'horseSuit.png': caption('级坐骑套装', 26),
};

/** Strokes of high levels, and what mounts bring. */
const late = [
  'absorb.png',
  'cut.png',
  'deadly.png',
  'horseSuit.png',
  'immune.png',
  'num_multiple.png',
  'reflect.png',
  'shuzi.png',
];

/**
 * Of 19 pictures, 8 are late and 11 remain. A name in `late` has to match its key exactly, or the
 * picture stays early.
 */
export const early = Object.keys(pictures).filter((name) => !late.includes(name));
