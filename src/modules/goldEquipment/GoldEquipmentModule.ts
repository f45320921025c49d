import { UIModule } from '../../ui/frame/UIModule';
import { UIEnum } from '../../ui/UIEnum';
import { UiModel } from '../../ui/UiModel';
import type { WindowLoader } from '../../ui/windows';

/** Shown with a gold body's type, which a link may hand on as a text. */
export class GoldEquipmentModule extends UIModule {
  protected override readonly pages: WindowLoader[] = [
    async () => (await import('./GoldEquipmentMediator')).GoldEquipmentMediator,
  ];
  /** It may be open already, on another type. */
  protected override readonly turnsOnShow = true;
  protected override _loadAssets = [`${UiModel.UI_PATH}${UIEnum.BAG}.atlas`];

  protected override pageParams(): number {
    return Number(this._params) || 0;
  }

  override titleOf(): number {
    return this.pageParams();
  }
}
