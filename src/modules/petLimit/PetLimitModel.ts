import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { timer } from '../../kit/time/Timer';
import { isClaimed, timedEvents } from '../../ui/activity/claims';
import { GiftPack, MainId } from '../../ui/activity/terms';
import { HongdianManager, ONCE_HONGDIAN } from '../../ui/hongdian/HongdianManager';
import { GENIUS_LEASE, ID_SKILLS_GIFT_BAG, PET_LEASE, PET_LIMIT } from './terms';

const PET_LIMIT_DELAY = 2000;

/** Which of the four offers are still to be had. */
export class PetLimitModel {
  private _isPetLimitChecked = false;

  /** The elves' gift has been bought. */
  get hasGeniusLease(): boolean {
    return isClaimed(timedEvents().getActivityPanelInfoByMainId(MainId.GENIUS_LEASE).subActivityInfo[0]);
  }

  get hasPetLease(): boolean {
    return timedEvents().getActivityPanelInfoByMainId(MainId.PET_LEASE).count > 0;
  }

  /** A gift that is bought needs no tab. */
  showGeniusTab() {
    Global.model.systemPrem.setSysBtn(GENIUS_LEASE, !this.hasGeniusLease);
  }

  /** Once in a visit, the tabs of the pet offers that he can still buy get a red dot. */
  checkPetLimitHongdian() {
    if (this._isPetLimitChecked) return;
    this._isPetLimitChecked = true;
    const { pet, systemPrem, tabBase, user } = Global.model;
    const lacks = (pack: number) => {
      const row = tabBase.tbPetSkillsGiftBagBuyData[tabBase.tbPetSkillsGiftBagBaseData[pack]?.buyID];
      const notForSale = [...user.skillGiftBagKeys, ...user.uselessGiftBags];
      return !!row && !notForSale.includes(String(row.id));
    };
    const offers = [
      { tab: 3, system: GameEnum.ID_ShenbingGiftBag, isLeft: lacks(GiftPack.WEAPON) },
      { tab: 0, system: ID_SKILLS_GIFT_BAG, isLeft: lacks(GiftPack.SKILLS) },
      { tab: 2, system: GENIUS_LEASE, isLeft: pet.curElves.isActivation && !this.hasGeniusLease },
      { tab: 1, system: PET_LEASE, isLeft: pet.checkHasActivePet() && !this.hasPetLease },
    ];
    const dots = offers
      .filter(({ system, isLeft }) => isLeft && systemPrem.checkSysOpen(system))
      .map(({ tab }) => ({ key: `${PET_LIMIT}_${tab}`, value: 1 }));
    HongdianManager.instance.updateHongdianList(dots, false, ONCE_HONGDIAN);
  }

  /** A burst of replies ends in one check. */
  delayCheckPetLimitHongdian() {
    if (!this._isPetLimitChecked) timer.once(PET_LIMIT_DELAY, this, this.checkPetLimitHongdian);
  }
}
