import { UIEnum } from '../../ui/UIEnum';
import { GoldEquipmentModule } from './GoldEquipmentModule';

/** The gold bodies of the player whose record was asked for last. */
export class OtherGoldEquipmentModule extends GoldEquipmentModule {
  protected override readonly pages = [
    async () => (await import('./OtherGoldEquipmentMediator')).OtherGoldEquipmentMediator,
  ];
  protected override _loadAssets = [];

  constructor() {
    super();
    this.otherName = UIEnum.GOLD_EQUIPMENT;
  }
}
