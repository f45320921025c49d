/*
 * Declares the pictures for helping fellow members: two notice icons, the banners of the help
 * page, the titles of its dialogs, and the thank-you letter. Most entries are a single call to a
 * shared maker. The letter is composed here from two parts, and the list control has an arrow and
 * a panel of its own.
 */
import { banner } from '../banners/banner';
import type { Emblem } from '../parts/emblems';
import { innerPanel, paperPanel, watermark } from '../parts/frames';
import { noticeIcon } from '../parts/hudBottom';
import { caption, sized } from '../parts/makers';
import { arrow } from '../parts/marks';
import type { Pictures } from '../Picture';
import { colour, fade } from '../theme';

const swords: Emblem = { shape: 'crossed-swords', of: ['silver', 'gold'] };
/**
 * Ends in a slash because the file names are joined on directly.
 */
const notices = 'assets/ui/module/noticeButton/';

export const pictures: Pictures = {
  [`${notices}familyThanks_mobile.png`]: noticeIcon({ shape: 'hearts', of: ['ruby'] }, '致谢'),
  [`${notices}familyLetter_mobile.png`]: noticeIcon(
    { shape: 'love-letter', of: ['paper', 'cinnabar'] },
    '谢函',
  ),

  'bigImage/FamilyHelp/head.jpg': banner(1051, 132, {
    emblem: swords,
    colours: 'ember',
    motif: ['peaks', 'war'],
    title: '同门有难',
    motto: '拔剑相助，不耗挑战次数',
  }),
  'bigImage/FamilyHelp/helpers.jpg': banner(730, 228, {
    colours: { dark: '#140806', main: '#3a1810', light: '#6a3a20' },
    motif: 'clouds',
  }),
  'alertTitle.png': caption('协助提示', 28),
  'thanksTitle.png': caption('感谢同门', 28),
  'letterTitle.png': caption('感谢信', 28),
  'letter.png': sized(400, 346, (g, w, h) => {
    // The paper must come first: the watermark is a faint tint, at 0.1, that would vanish under
    // it.
    paperPanel(g, w, h);
    watermark(g, 'three-friends', w / 2, h / 2, 220, fade(colour.goldDark, 0.1));
  }),
  'unfold.png': sized(24, 24, (g, w, h) => arrow(g, w, h, 'down')),
  'choice.png': sized(380, 44, (g, w, h) => innerPanel(g, w, h, { fill: colour.lacquer, alpha: 1 })),
};
