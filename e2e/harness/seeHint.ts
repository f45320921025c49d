import type { Player } from '../Player';

/** Waits for an arrow of the guide in that window. Some hints run downwards, a character to a line. */
export const seeHint = (player: Player, window: string, words: string) =>
  player.see(`${window} > GuideView > lb_info`, new RegExp([...words].join('\\s*')));
