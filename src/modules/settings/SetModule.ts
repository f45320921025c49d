import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';

/** The settings. There is nothing to confirm: each control stores its own change. */
export class SetModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./pages/MainSetMediator')).MainSetMediator,
    async () => (await import('./pages/BattleSetMediator')).BattleSetMediator,
    async () => (await import('./pages/DisplaySetMediator')).DisplaySetMediator,
  ];

  override hide() {
    super.hide();
    Global.model.settings.resetHongDian();
  }
}
