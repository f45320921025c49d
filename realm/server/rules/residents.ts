import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

/** Nobody can register it, so nobody logs in as one of them. */
export const RESIDENTS = '*residents';

export const isResident = ({ character }: Player) => character.account === RESIDENTS;

/** The realm's own people: characters like others, who fill its streets, ranks, guilds and market. */
export const residentsOf = (game: GameServer): Player[] =>
  game.store.charactersOf(RESIDENTS).map(({ id }) => game.character(id)!);
