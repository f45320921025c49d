/*
 * Sets up the carnival window as four pages, two imported from this folder on demand and two lent
 * by other features, each with the choice it opens on.
 */
import { GameEnum } from '../../core/GameEnum';
import { ActivityModule } from '../../ui/activity/ActivityModule';
import { MainId } from '../../ui/activity/terms';
import { lentPage } from '../../ui/windows';
import { CARNIVAL_GIFTS_PANEL, CarnivalTab } from './terms';

/** The carnival of a server's first days. */
export class CarnivalTargetModule extends ActivityModule {
  protected override readonly pages = [
    async () => (await import('./CarnivalTargetMediator')).CarnivalTargetMediator,
    async () => (await import('./CarnivalTargetRechargeAwardMediator')).CarnivalTargetRechargeAwardMediator,
    lentPage('CumulativeChargeMediator'),
    lentPage('DiscountGiftMediator'),
  ];
  /**
   * Matches `pages` place by place. The targets page needs no choice, as it finds its rows itself;
   * two others share a tab type and differ by panel.
   */
  protected override readonly choices = [
    undefined,
    { tabType: CarnivalTab.RECHARGE, panelType: GameEnum.OPEN_CARNIVAL_TARGET },
    MainId.CARNIVAL_CHARGE,
    { tabType: CarnivalTab.RECHARGE, panelType: CARNIVAL_GIFTS_PANEL },
  ];
  protected override readonly keepsLateJump = true;
}
