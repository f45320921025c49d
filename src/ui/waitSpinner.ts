import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { timer } from '../kit/time/Timer';
import { AppModule } from './AppModule';
import { UILoadingMediator } from './UILoadingMediator';

/** Milliseconds after which a wait for a window is felt. */
const patience = 250;
/** So many milliseconds after a press it may still be its answer that loads. What comes by itself, nobody waits for. */
const memory = 3000;

export const waitSpinner = {
  shown: false,
  pressedAt: -Infinity,
  /** When what is still on its way has begun to load; `-Infinity` while nothing is. */
  since: -Infinity,
  /** What loads in a fight has mostly come by itself, and the hero must be seen. The main screen tells. */
  isInTheWay: () => false,
  show() {
    const app = AppModule.getInstance();
    // Somebody else's spinner stays theirs.
    if (timer.now() - this.pressedAt > memory || app.isShow(UILoadingMediator)) return;
    this.shown = !!app.showView(UILoadingMediator);
  },
  hide() {
    timer.clear(this, this.show);
    if (this.shown) AppModule.getInstance().hideView(UILoadingMediator);
    this.shown = false;
  },
};

MessageManager.on(EventEnum.CLICK_TARGET, waitSpinner, () => void (waitSpinner.pressedAt = timer.now()));
const waits = new Map<string, number>();
for (const what of [EventEnum.WINDOWS_LOADING, EventEnum.WINDOWS_ASKING] as const) {
  MessageManager.on(what, waitSpinner, (waiting: number) => {
    waits.set(what, waiting);
    const isWaiting = [...waits.values()].some(Boolean);
    const isBegun = waitSpinner.since > -Infinity;
    if (isWaiting !== isBegun) waitSpinner.since = isWaiting ? timer.now() : -Infinity;
    if (!isWaiting) waitSpinner.hide();
    else if (!waitSpinner.shown && !waitSpinner.isInTheWay())
      timer.once(patience, waitSpinner, waitSpinner.show);
  });
}
