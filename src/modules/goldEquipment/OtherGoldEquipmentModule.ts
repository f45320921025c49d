import { GoldEquipmentModule } from './GoldEquipmentModule';
import { GOLD_EQUIPMENT } from './terms';

/** The gold bodies of the player whose record was asked for last. */
export class OtherGoldEquipmentModule extends GoldEquipmentModule {
  protected override readonly pages = [
    async () => (await import('./OtherGoldEquipmentMediator')).OtherGoldEquipmentMediator,
  ];
  protected override _loadAssets = [];

  constructor() {
    super();
    this.otherName = GOLD_EQUIPMENT;
  }
}
