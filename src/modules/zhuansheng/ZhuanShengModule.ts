/*
 * Opens the rebirth window in two steps: `show` only asks the server, and `onInfo` decides once
 * the answer is there. Below the final step the window itself opens; from there on
 * `ZhuanshengOverMediator` is shown instead.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { AppModule } from '../../ui/AppModule';
import { ModuleTemplate } from '../../ui/frame/ModuleTemplate';
import { UIModule } from '../../ui/frame/UIModule';
import { layers } from '../../ui/layers';
import { RebirthStep } from './tables';
import { ZhuanshengOverMediator } from './ZhuanshengOverMediator';

/** The run towards the next rebirth. It opens only when the server has told how far that is. */
export class ZhuanShengModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./ZhuanshengNewMediator')).ZhuanshengNewMediator,
  ];

  constructor() {
    super(layers.layUiContainer, ModuleTemplate.ZHUANSHENG);
  }

  override show() {
    // Asking twice before the answer must leave one listener, not two.
    MessageManager.off(EventEnum.ZHUAN_SHENG_INFO, this, this.onInfo);
    MessageManager.once(EventEnum.ZHUAN_SHENG_INFO, this, this.onInfo);
    Global.model.zhuanshengProxy.send210_ZhuanShengInfo();
  }

  private onInfo() {
    // `super.show` is the real opening; `this.show` would only ask the server again.
    if (Global.model.zhuansheng.zhuanshengStep < RebirthStep.FINAL) return super.show();
    this._jumpPage = -1;
    AppModule.getInstance().showView(ZhuanshengOverMediator);
  }

  override hide() {
    // An answer that arrives after hiding must not open the window.
    MessageManager.off(EventEnum.ZHUAN_SHENG_INFO, this, this.onInfo);
    super.hide();
  }
}
