import type { Player } from '../Player';
import { isResident } from './residents';

/** Whom a player knows, by their ids. */
export const relationsOf = (player: Player) =>
  player.keep('friends', () => ({
    friends: [] as string[],
    blacklist: [] as string[],
    /** Who asks to be his friend. */
    applicants: [] as string[],
    /** Until when he was last there. His character may have stayed for a while. */
    leftAt: 0,
  }));

/**
 * He has the other on his blacklist. Whatever that one asks of him doesn't reach him: a friendship, a team, a guild, a trade, a
 * private line. The other isn't told so: it is as if nobody answered.
 */
export const shuns = (player: Player, other: Player) => relationsOf(player).blacklist.includes(other.id);

/** The realm's own people never log in, and are always about. */
export const isAbout = (player: Player) => player.isOnline || isResident(player);
