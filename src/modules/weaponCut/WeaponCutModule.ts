import { Global } from '../../core/Global';
import { stepKey } from '../../core/helpers/ladderKeys';
import { storage } from '../../kit/host/Storage';
import { UIModule } from '../../ui/frame/UIModule';
import { UIManager } from '../../ui/UIManager';
import { LINK_WEAPON_GIFT } from './tables';

const GUIDE = 'ShenbingGiftBagGuide';

export class WeaponCutModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./WeaponCutMediator')).WeaponCutMediator,
    async () => (await import('./BoneMediator')).BoneMediator,
  ];

  protected override get firstPage() {
    return this.redPointIndex;
  }

  override hide() {
    const wasShown = this.isShow;
    super.hide();
    // Not beside the window that has taken its place.
    if (wasShown && !UIManager.mainParts.isCovered) this.offerGift();
  }

  /** Once for each player who has not bought it, when he leaves the window at the step that the setting names. */
  private offerGift() {
    const { weaponCut, user, assist } = Global.model;
    const position = weaponCut.weaponinfo;
    if (!position || weaponCut.isActivate?.length) return;
    const [level, star] = (user.getGameSetVo(GUIDE)?.value ?? '').split(',').map(Number);
    const key = `${user.data.commonData.id}_${GUIDE}`;
    if (stepKey(position) !== stepKey({ level, star }) || storage.get(key)) return;
    storage.set(key, '1');
    assist.toLink(LINK_WEAPON_GIFT);
  }
}
