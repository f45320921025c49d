import { EventEnum } from '../../../core/EventEnum';
import { MessageManager } from '../../../core/MessageManager';

/** Keeps the notice buttons that features ask for before the row of buttons stands. */
export class NoticeButtonManager {
  private readonly _early = new Set<number>();

  init() {
    MessageManager.on(EventEnum.NOTICE_BUTTON_CHANGE, this, this.request);
  }

  private request(isShown: boolean, kind: number) {
    if (isShown) this._early.add(kind);
    else this._early.delete(kind);
  }

  /** Once, for the row: from then on it hears each request by itself. */
  takeEarlyRequests(): number[] {
    MessageManager.off(EventEnum.NOTICE_BUTTON_CHANGE, this, this.request);
    return [...this._early];
  }
}
