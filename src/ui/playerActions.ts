import type { OptPlayerData } from '../core/FriendsEnum';

/** Another player. A line of the chat tells no more of him than these three; the server knows the rest. */
export type PlayerAtHand = Pick<OptPlayerData, 'id' | 'name' | 'lv'> & Partial<OptPlayerData>;

declare module '../core/contributions' {
  interface Contributions {
    /** What can be done with another player. `modules/checkPlayer` has the rows of the menu at a chat head. */
    playerActions: Record<string, (player: PlayerAtHand) => void>;
  }
}
