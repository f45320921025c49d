import { contributions } from '../../core/contributions';

/** What sets a timed activity apart from the others. */
export interface ActivityRule {
  /** Who asks for it while it is closed is told so. */
  readonly tellsWhenClosed?: boolean;
  readonly isForGuilds?: boolean;
  /** So many minutes after its start nobody is admitted any more. */
  readonly lateMinutes?: number;
  /** Nothing on the main screen leads to it. */
  readonly hasNoButton?: boolean;
  /** How often the player may still take part today, if a day allows only so many. */
  left?(): number;
}

declare module '../../core/contributions' {
  interface Contributions {
    /** By the activity's id. */
    activityRules: Record<string, ActivityRule>;
  }
}

export const activityRule = (id: string): ActivityRule => contributions.activityRules?.[id] ?? {};

/** Endless for most activities. */
export const timesLeftOf = (id: string): number => activityRule(id).left?.() ?? Infinity;
