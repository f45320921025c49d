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
  /** The player has had all of it that a day allows: it isn't offered to him any more. */
  isDone?(): boolean;
}

declare module '../../core/contributions' {
  interface Contributions {
    /** By the activity's id. */
    activityRules: Record<string, ActivityRule>;
  }
}

export const activityRule = (id: string): ActivityRule => contributions.activityRules?.[id] ?? {};
