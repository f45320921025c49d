/** Whether the player has done what a guide asks of him, by the number that the guide's row gives. */
export interface GuideGoals {
  /** He has a pet at least this far. */
  pet(id: number): boolean;
  /** His bounty has left this status. */
  bounty(status: number): boolean;
  /** His rank asks for other monsters than this type. */
  rankKills(type: number): boolean;
  rankOpen(): boolean;
  treasureMap(): boolean;
  /** The trials before this one are passed. */
  trial(id: number): boolean;
}

declare module '../core/contributions' {
  interface Contributions {
    guideGoals: Partial<GuideGoals>;
    /** Tasks besides the main one that guides lead through. */
    guidedTasks: readonly (() => readonly { readonly id: number | string; readonly status: number }[])[];
  }
}
