// Luck. The realm's seed is kept with all else, so a draw that a transaction takes back comes out the same again.
import { randomInt } from 'node:crypto';
import type { GameServer } from '../GameServer';
import { inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { post } from './post';
import { type Terms, trade } from './trade';

const STATES = 2 ** 32;

export interface Weighted {
  readonly weight: number;
}

export interface Draw<P extends Weighted> {
  cost: Terms;
  prizes: readonly P[];
  rewardOf(prize: P): Terms;
  /** Of the mail that brings the prize when the bag is full. */
  title: string;
}

interface Pending {
  title: string;
  reward: Terms;
}

const luckOf = (game: GameServer) => game.keep('luck', () => ({ seed: randomInt(STATES) }));
const pendingOf = (player: Player) => player.keep<Record<string, Pending>>('pendingPrizes', () => ({}));

/** For tests: the same seed brings the same draws. */
export function seedDraws(game: GameServer, seed: number) {
  luckOf(game).seed = seed;
}

/** The realm's next number, from 0 to below 1. */
export function chance(game: GameServer): number {
  const luck = luckOf(game);
  // Mulberry32.
  let mixed = (luck.seed = (luck.seed + 0x6d2b79f5) >>> 0);
  mixed = Math.imul(mixed ^ (mixed >>> 15), mixed | 1);
  mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
  return ((mixed ^ (mixed >>> 14)) >>> 0) / STATES;
}

/** One of a list that is not empty, each as likely as another. */
export const oneOf = <T>(game: GameServer, list: readonly T[]): T =>
  list[Math.floor(chance(game) * list.length)];

/** One of them, each as often as its share of all weights; none if nothing has any. */
export function drawByWeight<P extends Weighted>(game: GameServer, prizes: readonly P[]): P | undefined {
  let left = chance(game) * prizes.reduce((sum, { weight }) => sum + weight, 0);
  return prizes.find(({ weight }) => (left -= weight) < 0);
}

/** So many different ones, or all that have any weight. */
export function drawSeveral<P extends Weighted>(game: GameServer, prizes: readonly P[], count: number): P[] {
  const drawn = count > 0 ? drawByWeight(game, prizes) : undefined;
  const others = prizes.filter((prize) => prize !== drawn);
  return drawn ? [drawn, ...drawSeveral(game, others, count - 1)] : [];
}

/**
 * Takes the cost and fixes the prize, which then waits under that name for `payPrize`. One that waits there still is
 * paid first. Nothing if the player cannot pay, which he is told.
 */
export function startDraw<P extends Weighted>(player: Player, name: string, draw: Draw<P>): P | undefined {
  payPrize(player, name);
  let prize: P | undefined;
  const isDrawn = inventoryOf(player).transaction(() => {
    prize = drawByWeight(player.game, draw.prizes);
    if (!prize || !trade(player, draw.cost)) return false;
    pendingOf(player)[name] = { title: draw.title, reward: structuredClone(draw.rewardOf(prize)) };
    player.game.turn.mustSave();
    return true;
  });
  return isDrawn ? prize : undefined;
}

/** Pays the prize that waits under that name, once; by mail if there is no room. False when none waits. */
export function payPrize(player: Player, name: string): boolean {
  const pending = pendingOf(player)[name];
  if (!pending) return false;
  player.game.turn.run(() => {
    delete pendingOf(player)[name];
    if (!trade(player, [], pending.reward)) post(player, { ...pending, content: '背包已满，奖品随信附上。' });
  });
  return true;
}

export function payAllPrizes(player: Player) {
  for (const name of Object.keys(pendingOf(player))) payPrize(player, name);
}
