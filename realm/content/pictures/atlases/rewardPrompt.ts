/*
 * Draws the parts of a prompt with shared painters: a dark panel, a written title, a labelled icon
 * and two list stripes.
 */
import { veil } from '../parts/cells';
import { innerPanel } from '../parts/frames';
import { noticeIcon } from '../parts/hudBottom';
import { caption, sized } from '../parts/makers';
import type { Pictures } from '../Picture';

/**
 * Both stripes share size and opacity, and differ only in tint.
 */
const stripe = (tint: string) => sized(258, 56, (g, w, h) => veil(g, w, h, tint, 0.9, false));

export const pictures: Pictures = {
  'bg.png': sized(
    80,
    80,
    (g, w, h) => innerPanel(g, w, h, { fill: '#120c0a', alpha: 0.96 }),
    [20, 20, 20, 20],
  ),
  'titleFont.png': caption('奖励提示', 24),
  'assets/ui/module/noticeButton/reward_mobile.png': noticeIcon({ shape: 'checklist', of: ['gold'] }, '提示'),
  'listBg01.png': stripe('#3a2318'),
  'listBg02.png': stripe('#21140f'),
};
