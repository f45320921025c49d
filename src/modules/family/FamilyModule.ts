/*
 * Runs the guild window: its pages are given as functions that yield a mediator when called, and
 * it stays open just while the user's data holds a family id. That id is tested on opening and
 * again at each `FAMILY_ATTRIBUTE` event, which leads either to the first page or to hiding.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { lentPage } from '../../ui/windows';

const hasFamily = () => !!Global.model.user.data.commonData.familyId;

/** The window of a guild's member. Who has no guild does not stay in it. */
export class FamilyModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./home/FamilyFunctionMediator')).FamilyFunctionMediator,
    async () => (await import('./xinfa/FamilyXinfaMediator')).FamilyXinfaMediator,
    lentPage('FamilyActiveMediator'),
    async () => (await import('./task/FamilyTaskMediator')).FamilyTaskMediator,
  ];
  protected override readonly paramsForOnePage = true;

  protected override get firstPage(): number {
    return this.redPointIndex;
  }

  override show(params?: unknown) {
    // Tested before anything is hidden, so that a player without a guild does not lose
    // `FAMILYNOIN`.
    if (!hasFamily()) return this.hide();
    UIManager.hide(UIEnum.FAMILYNOIN);
    super.show(params);
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_ATTRIBUTE, this.updateView);
  }

  private updateView() {
    if (hasFamily()) this.openFirstPage();
    else this.hide();
  }
}
