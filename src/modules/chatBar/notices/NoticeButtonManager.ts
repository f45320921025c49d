import { EventEnum } from '../../../core/EventEnum';
import { MessageManager } from '../../../core/MessageManager';

/** Where features ask for their notice buttons, by the kinds of `GameEnum`. */
export class NoticeButtonManager {
  /** What was asked for before the row of buttons stood. */
  private _early: Set<number> | undefined = new Set();

  showNotice(kind: number) {
    this._early?.add(kind);
    MessageManager.event(EventEnum.NOTICE_BUTTON_CHANGE, true, kind);
  }

  hideNotice(kind: number) {
    this._early?.delete(kind);
    MessageManager.event(EventEnum.NOTICE_BUTTON_CHANGE, false, kind);
  }

  /** Once, for the row: from then on it hears each request by itself. */
  takeEarlyRequests(): number[] {
    const kinds = [...(this._early ?? [])];
    this._early = undefined;
    return kinds;
  }
}
