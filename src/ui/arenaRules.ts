/** What features have to say to a fight in the arena. */
export interface ArenaRules {
  /** The player is to be matched: ends what he can't take along. */
  leaveOthers(): void;
  /** How many challenges he may buy in a day. */
  purchases(): number;
  /** He may have fights decided without playing them. */
  isQuickAllowed(): boolean;
}

declare module '../core/contributions' {
  interface Contributions {
    arenaRules: Partial<ArenaRules>;
  }
}
