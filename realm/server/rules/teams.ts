import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

export interface Team {
  readonly id: string;
  /** The captain first. */
  members: string[];
  /** Who has asked to join, and whom the captain has asked. */
  applicants: string[];
  invited: string[];
  recruitedAt: number;
  /** The captain has become so while his line was lost, and hasn't been told yet. */
  isLedUnknown?: boolean;
  /** One of the realm's own people, which stays when no player is in it. */
  readonly isStanding?: boolean;
}

/** Ids count on over restarts, so that an old link in the chat leads to no stranger's team. */
export const teamsOf = (game: GameServer) =>
  game.keep('teams', () => ({ byId: {} as Record<string, Team | undefined>, lastId: 0 }));

export function teamById(game: GameServer, id: string): Team | undefined {
  const { byId } = teamsOf(game);
  return Object.hasOwn(byId, id) ? byId[id] : undefined;
}

export const teamOf = ({ game, data }: Player) => (data.teamId ? teamById(game, data.teamId) : undefined);

export const membersOf = (game: GameServer, { members }: Team) => game.findCharacters(members);
