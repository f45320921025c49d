/*
 * Loads the page of the box window on demand, and asks before closing while a box is still under
 * way.
 */
import { Global } from '../../core/Global';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIModule } from '../../ui/frame/UIModule';
import { BoxState } from './MagicBoxModel';

const TIP_REALLY_CLOSE = 388;

export class MagicBoxModule extends UIModule {
  protected override readonly pages = [async () => (await import('./MagicBoxMediator')).MagicBoxMediator];

  protected override initMdr() {
    super.initMdr();
    this._view.btn_close.offAllCaller(this);
    new CloseHandle(this, this._view.btn_close, this.onChenkCloseHandler);
  }

  private onChenkCloseHandler() {
    const { magicBox, tips } = Global.model;
    // A state of undefined, before any box was opened, counts as settled, so the window hides at
    // once; at 0, 1 or 2 it hides only after a yes.
    if ((magicBox.curState ?? BoxState.SETTLED) === BoxState.SETTLED) this.hide();
    else tips.showTip(TIP_REALLY_CLOSE, (yes) => yes && this.hide());
  }
}
