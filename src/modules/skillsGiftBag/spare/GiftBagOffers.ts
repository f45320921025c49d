import { Global } from '../../../core/Global';
import type { TbPetSkillsGiftBagBase } from '../TbPetSkillsGiftBagBase';

/** Which skill gift pack the main screen offers. */
export class GiftBagOffers {
  /** Systems whose opening changes which one shows. */
  showIconNeedSysIDS: number[] = [];
  private _giftBags?: { icons: TbPetSkillsGiftBagBase[]; notices: TbPetSkillsGiftBagBase[] };

  /** The pack to offer by a button; 0 for none. */
  get curSkillGiftBagSysID(): number {
    return this.nextGiftBag(this.giftBags.icons);
  }

  /** The pack to offer by a notice; 0 for none. */
  get curSkillGiftBagNoticeID(): number {
    return this.nextGiftBag(this.giftBags.notices);
  }

  private get giftBags() {
    if (!this._giftBags) {
      const packs = Object.values(Global.model.tabBase.tbPetSkillsGiftBagBaseData);
      this._giftBags = {
        icons: packs.filter((one) => one.sysIcon && one.sysSort > 0).sort((a, b) => a.sysSort - b.sysSort),
        notices: packs
          .filter((one) => one.noticeID > 0 && one.noticeSort > 0)
          .sort((a, b) => a.noticeSort - b.noticeSort),
      };
    }
    return this._giftBags;
  }

  private nextGiftBag(packs: readonly TbPetSkillsGiftBagBase[]): number {
    const pack = packs.find(({ sysKey }) => !Global.model.user.skillGiftBagKeys.includes(sysKey));
    const link = pack?.link ? Global.model.user.linkVos[pack.link] : undefined;
    if (link && !link.checkOpen()) {
      this.showIconNeedSysIDS.push(link.sysID);
      return 0;
    }
    return pack?.id ?? 0;
  }
}
