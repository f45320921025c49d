import type { Node } from '../../kit/display/Node';

/** What the `linkID` of a notice button can name beside a link. */
export const NoticeAction = {
  BOUNTY: 100_001,
  LUCK_BOXES: 100_002,
  REWARD_PROMPTS: 100_003,
  EXPIRED_PRIVILEGE: 100_004,
  /** Brings what waits for its turn. */
  WAITING: 100_005,
} as const;

/** The notice button that stands while something waits for its turn. Kinds of the common table are below 50,000. */
export const WAITING_NOTICE = 50_032;

/** The count-down below a notice button. */
export interface NoticeClock {
  /** The server time at which it ends. */
  end(): number;
  /** At its end there is something to take: the button's mark waits until then. Else something runs out. */
  readonly isWait?: boolean;
}

declare module '../../core/contributions' {
  interface Contributions {
    /** What a tap does where the row names no link: by its `NoticeAction`, or without one by its kind. */
    noticeActions: Record<number, (button: Node) => void>;
    /** By kind. */
    noticeClocks: Record<number, NoticeClock>;
  }
}
