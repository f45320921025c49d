/** What a kind of map says to who dies there. */
export interface ReviveRule {
  /** In place of who killed him. */
  readonly html: string;
  /** The gold that reviving on the spot takes. */
  readonly cost: number;
  /** He goes back to the revive point after a moment, without a choice. */
  readonly hasNoChoice: boolean;
}

declare module '../../core/contributions' {
  interface Contributions {
    /** By one of `MAP_COPY_TYPE_…` in `GameEnum`. */
    reviveRules: Record<number, () => ReviveRule>;
  }
}
