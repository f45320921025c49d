/*
 * Draws a few signs through systemIcon under fixed file names; those in funcBtn spell out their
 * looks here instead of taking them from the table.
 */
import { systemIcons } from '../icons';
import { systemIcon } from '../parts/icons';
import type { Pictures } from '../Picture';

export { systemIcons };

/**
 * The keys more and moreGifts must stay in systemIcons: its type accepts any string, so the type
 * check need not notice a missing one.
 */
export const pictures: Pictures = {
  'assets/ui/sysIconMobile/gengduo.png': systemIcon(systemIcons.more),
  'assets/ui/sysIconMobile/gengduo2.png': systemIcon(systemIcons.moreGifts),
  'assets/ui/funcBtn/quit.png': systemIcon({ shape: 'exit-door', of: ['wood', 'gold'], text: '退出' }),
  'assets/ui/funcBtn/icon1.png': systemIcon({ shape: 'help', of: ['gold'], text: '规则' }),
  'assets/ui/funcBtn/icon2.png': systemIcon({ shape: 'upgrade', of: ['amber', 'gold'], text: '加成' }),
  'assets/ui/funcBtn/icon3.png': systemIcon({ shape: 'broken-shield', of: ['steel', 'gold'], text: '破盾' }),
};
