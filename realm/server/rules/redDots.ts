import { SC19_NoticeOperateSchema } from '#proto/common';
import type { Player } from '../Player';
import { isOpen, systemsBehind } from './systems';

/** By the server's key in "noticeOperate_1": how many wait to be taken, since one more calls him again; or whether it is lit. */
export type RedDots = Record<string, number | boolean>;

declare module '../feature' {
  interface Feature {
    /** What waits for the player. Asked after every change of his, so it is quick and changes nothing. */
    redDots?(player: Player): RedDots;
  }
}

/** Milliseconds: what a player does in so long is looked at once. */
export const GATHERED = 200;

/** What the client shows, nothing until it has asked; and whether that may be outdated. */
const shownTo = (player: Player) =>
  player.visit<{ dots?: Map<string, number>; isDue?: boolean }>('redDots', () => ({}));

/** What he cannot get at yet stays dark. */
const redDotsOf = (player: Player) => player.game.look(() => workOutRedDots(player));

function workOutRedDots(player: Player): Map<string, number> {
  const dots = new Map<string, number>();
  for (const redDots of player.game.hooks('redDots')) {
    for (const [key, value] of Object.entries(redDots(player))) {
      const isLit = value && systemsBehind(key).every((system) => isOpen(player, system));
      dots.set(key, (dots.get(key) ?? 0) + (isLit ? Number(value) : 0));
    }
  }
  return dots;
}

const pairs = (dots: Iterable<[string, number]>) => Array.from(dots, ([key, value]) => ({ key, value }));

/** Sends them all, the dark ones too: after a reconnect the client may still show some. */
export function sendRedDots(player: Player) {
  const dots = redDotsOf(player);
  Object.assign(shownTo(player), { dots, isDue: false });
  player.send(SC19_NoticeOperateSchema, { data: pairs(dots) });
}

/** They may have changed. To work them out costs more than most changes, so it is done once for many of these. */
export function noteRedDots(player: Player) {
  const shown = shownTo(player);
  if (!shown.dots || shown.isDue) return;
  shown.isDue = true;
  player.game.clock.after(GATHERED, () => settleRedDots(player));
}

/** Sends those that have changed. */
export function settleRedDots(player: Player) {
  const { dots: before, isDue } = shownTo(player);
  if (!before || !isDue) return;
  const dots = redDotsOf(player);
  Object.assign(shownTo(player), { dots, isDue: false });
  for (const key of before.keys()) if (!dots.has(key)) dots.set(key, 0);
  const news = [...dots].filter(([key, value]) => value !== (before.get(key) ?? 0));
  if (news.length) player.send(SC19_NoticeOperateSchema, { data: pairs(news) });
}
