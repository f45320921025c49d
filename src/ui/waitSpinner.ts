import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { timer } from '../kit/time/Timer';
import { AppModule } from './AppModule';
import { UILoadingMediator } from './UILoadingMediator';

/** Milliseconds after which a wait for a window is felt. */
const patience = 250;

export const waitSpinner = {
  shown: false,
  /** What loads in a fight has mostly come by itself, and the hero must be seen. The main screen tells. */
  isInTheWay: () => false,
  show() {
    const app = AppModule.getInstance();
    // Somebody else's spinner stays theirs.
    if (app.isShow(UILoadingMediator)) return;
    this.shown = !!app.showView(UILoadingMediator);
  },
  hide() {
    timer.clear(this, this.show);
    if (this.shown) AppModule.getInstance().hideView(UILoadingMediator);
    this.shown = false;
  },
};

MessageManager.on(EventEnum.WINDOWS_LOADING, waitSpinner, (waiting: number) => {
  if (!waiting) waitSpinner.hide();
  else if (!waitSpinner.shown && !waitSpinner.isInTheWay())
    timer.once(patience, waitSpinner, waitSpinner.show);
});
