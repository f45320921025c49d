/*
 * Draws the notice buttons, each an emblem with a short caption, and keys them by full path. A
 * helper builds the paths, so that folder and suffix stand in one place.
 */
import { noticeIcon } from '../parts/hudBottom';
import type { Pictures } from '../Picture';

/**
 * Turns `trade` into `assets/ui/module/noticeButton/trade_mobile.png`. Capitals are kept as given,
 * as in `luckBox`.
 */
const file = (icon: string) => `assets/ui/module/noticeButton/${icon}_mobile.png`;

/** The notice buttons. The chat bar itself is in the atlas `NewGameMain`. */
export const pictures: Pictures = {
  [file('trade')]: noticeIcon({ shape: 'trade', of: ['gold', 'jade'] }, '交易'),
  [file('team')]: noticeIcon({ shape: 'three-friends', of: ['jade', 'gold'] }, '组队'),
  [file('family')]: noticeIcon({ shape: 'vertical-banner', of: ['silk', 'gold'] }, '邀请'),
  [file('elf')]: noticeIcon({ shape: 'fairy', of: ['frost', 'gold'] }, '体验'),
  [file('privilege')]: noticeIcon({ shape: 'hourglass', of: ['gold', 'frost'] }, '续期'),
  [file('waiting')]: noticeIcon({ shape: 'ringing-bell', of: ['gold', 'amber'] }, '新变化'),
  [file('bounty')]: noticeIcon({ shape: 'tied-scroll', of: ['paper', 'cinnabar'] }, '悬赏'),
  [file('luckBox')]: noticeIcon({ shape: 'locked-chest', of: ['amethyst', 'gold'] }, '宝箱'),
};
