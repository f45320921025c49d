import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import { UIEnum } from '../../ui/UIEnum';

export class GodPowerModule extends UIModule {
  protected override readonly pages = [async () => (await import('./GodPowerMediator')).GodPowerMediator];

  protected override opened() {
    Global.model.godPower.isOther = false;
  }
}

/** Shows `godPower.curPlayerInfo`. */
export class OtherGodPowerModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./OtherGodPowerMediator')).OtherGodPowerMediator,
  ];

  constructor() {
    super();
    this.otherName = UIEnum.GOD_POWER;
  }

  protected override opened() {
    Global.model.godPower.isOther = true;
  }

  override hide() {
    super.hide();
    Global.model.godPower.isOther = false;
  }
}
