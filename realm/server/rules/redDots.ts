import { SC19_NoticeOperateSchema } from '#proto/common';
import type { Player } from '../Player';
import { isOpen, systemsBehind } from './systems';

/** By the server's key in "noticeOperate_1": a count, or whether it is lit. */
export type RedDots = Record<string, number | boolean>;

declare module '../feature' {
  interface Feature {
    /** What waits for the player. Asked after every change of his, so it is quick and changes nothing. */
    redDots?(player: Player): RedDots;
  }
}

/** What the client shows; nothing until it has asked. */
const shownTo = (player: Player) => player.visit<{ dots?: Map<string, number> }>('redDots', () => ({}));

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
  const dots = (shownTo(player).dots = redDotsOf(player));
  player.send(SC19_NoticeOperateSchema, { data: pairs(dots) });
}

/** A new day lights them anew, also those that his window has put out by itself. */
export function renewRedDots(player: Player) {
  if (shownTo(player).dots) sendRedDots(player);
}

/** Sends those that have changed. */
export function settleRedDots(player: Player) {
  const shown = shownTo(player);
  const before = shown.dots;
  if (!before) return;
  const dots = (shown.dots = redDotsOf(player));
  for (const key of before.keys()) if (!dots.has(key)) dots.set(key, 0);
  const news = [...dots].filter(([key, value]) => value !== (before.get(key) ?? 0));
  if (news.length) player.send(SC19_NoticeOperateSchema, { data: pairs(news) });
}
