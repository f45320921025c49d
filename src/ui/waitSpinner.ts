import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { timer } from '../kit/time/Timer';
import { AppModule } from './AppModule';
import { Turns } from './Turns';
import { UILoadingMediator } from './UILoadingMediator';

/** Milliseconds after which a wait for a window is felt. */
const patience = 250;

const spinner = {
  shown: false,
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

MessageManager.on(EventEnum.WINDOWS_LOADING, spinner, (waiting: number) => {
  if (!waiting) spinner.hide();
  // What loads in a fight has mostly come by itself, and the hero must be seen.
  else if (!spinner.shown && !Turns.isFighting()) timer.once(patience, spinner, spinner.show);
});
