import type { Player } from '../Player';

/**
 * What players do that other features may count. A feature adds its own kinds from its own file:
 * `declare module '../rules/deeds' { interface Deeds { forge: { lv: number } } }`
 */
export interface Deeds {
  /** Every login, also a second one on the same day. */
  login: object;
  /** Told once, however many levels were gained. */
  level: { lv: number; from: number };
  power: { power: number };
  /** Items or money have come to be, or are used up. Money has the id of its stand-in (`standIns`). */
  gain: { id: string; count: number };
  spend: { id: string; count: number };
  /** An item came from another player, as by the market: it isn't a new one. */
  receive: { id: string };
  /** Items of a template were used from the bag. */
  use: { id: string; count: number };
  /** A piece of that template was put on or taken off. */
  outfit: { id: string };
  /** `monsterId` is its template. */
  kill: { monsterId: string; mapId: string };
  /** A boss has left these for him, on the ground or as a reward. */
  loot: { monsterId: string; itemIds: string[] };
  /** `count` times a row of a shop. */
  purchase: { shopId: string; count: number };
  /** A row of the top-up table, and the gold that it counts for. */
  topUp: { giftId: string; gold: number };
  /** A card that grants something for some days runs, or runs longer. */
  card: object;
  /** A dungeon was won. */
  dungeon: { mapId: string };
}

export type Deed = { [K in keyof Deeds]: { kind: K } & Deeds[K] }[keyof Deeds];

declare module '../feature' {
  interface Feature {
    /** Hears of every deed, also of who is away. */
    happened?(player: Player, deed: Deed): void;
  }
}

/** Tells every feature, once the request under way is done. Nobody hears of a deed in a transaction that fails. */
export function did(player: Player, deed: Deed) {
  const { game } = player;
  game.turn.later(() => {
    game.callHooks('happened', (happened) => happened(player, deed));
    player.changed();
  });
}
