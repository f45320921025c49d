/*
 * Puts the offers together as the tabs of one window, two of them lent by other features and two
 * loaded from here when needed.
 */
import { Global } from '../../core/Global';
import { ActivityModule } from '../../ui/activity/ActivityModule';
import { lentPage } from '../../ui/windows';
import { PET_LIMIT } from './terms';

/** Four offers that are each bought once, by a top-up. */
export class PetLimitModule extends ActivityModule {
  /**
   * The order is fixed: `PetLimitModel` builds its red dot keys from these positions, such as `_1`
   * for the pet's lease and `_2` for the elves' gift.
   */
  protected override readonly pages = [
    lentPage('SkillsGiftBagMediator'),
    async () => (await import('./PetLimitBuyMediator')).PetLimitBuyMediator,
    async () => (await import('./LCGiftLimitBuyMediator')).LCGiftLimitBuyMediator,
    lentPage('ShenbingGiftBagMediator'),
  ];

  protected override get firstPage(): number {
    return 0;
  }

  protected override showView() {
    const { petLimit, systemPrem } = Global.model;
    this.getCommonModule().useSameTitle = true;
    if (petLimit.hasPetLease) systemPrem.setTargetClick(`${PET_LIMIT}_1`);
    super.showView();
  }
}
