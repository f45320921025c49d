import { Global } from '../../core/Global';

/** What a schedule is judged by, in ms of server time. Client and realm each bring their own. */
export interface Calendar {
  readonly now: number;
  readonly serverOpenTime: number;
  /** 0 on a server that never merged. */
  readonly hefuTime: number;
}

export function clientCalendar(): Calendar {
  const { serverOpenTime = 0, hefuTime = 0 } = Global.model.user.userData ?? {};
  return { now: Global.serverTime, serverOpenTime, hefuTime };
}

/** What the server's days count from. */
export const firstDayOf = ({ serverOpenTime, hefuTime }: Calendar) =>
  hefuTime > 0 ? hefuTime : serverOpenTime;
