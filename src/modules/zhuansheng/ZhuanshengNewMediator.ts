/*
 * Shows the page that fits the model's `zhuanshengStep`, inside an empty node that serves as this
 * view. Opening and the step event run the same method, which hides the start and task pages and
 * then shows at most one view. The view of the last step is shown without the node and is not
 * among those hidden here.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Node } from '../../kit/display/Node';
import { AppModule } from '../../ui/AppModule';
import { UIBase } from '../../ui/UIBase';
import { RebirthStep } from './tables';
import { ZhuanshengOverMediator } from './ZhuanshengOverMediator';
import { ZhuanshengStartMediator } from './ZhuanshengStartMediator';
import { ZhuanshengTaskMediator } from './ZhuanshengTaskMediator';

/** Holds the page of the step that the run is at. */
export class ZhuanshengNewMediator extends UIBase {
  override get mdrName() {
    return 'ZhuanshengNewMediator';
  }

  protected override initMdr() {
    this._view = new Node();
  }

  protected override registerN() {
    this.subscribe(EventEnum.ZHUAN_SHENG_STEP, this.opened);
  }

  protected override opened() {
    const app = AppModule.getInstance();
    const step = Global.model.zhuansheng.zhuanshengStep;
    // Hidden first, so that two pages never share the node; WAITING and UNKNOWN match no branch
    // below and leave it empty.
    this.hidePages();
    if (step === RebirthStep.START) app.showView(ZhuanshengStartMediator, [this._view]);
    else if (step === RebirthStep.TASKS) app.showView(ZhuanshengTaskMediator, [this._view]);
    else if (step === RebirthStep.FINAL) app.showView(ZhuanshengOverMediator);
  }

  private hidePages() {
    AppModule.getInstance().hideView(ZhuanshengStartMediator);
    AppModule.getInstance().hideView(ZhuanshengTaskMediator);
  }

  override hide() {
    this.hidePages();
    super.hide();
  }
}
