/*
 * Shows the running events of one panel as tabs, with pages that change from panel to panel. A
 * link does not open the window directly: `show` sends a request, the proxy stores the reply in
 * `OperationActivityModel`, and then shows the window without a panel number. From there
 * `takeTabs` copies the model's lists into the window. The panel number lives in the model while
 * the window is open and in `_lastPanelType` after it has closed.
 */
import { Global } from '../../core/Global';
import type { TbMainActivity } from '../../core/tables/TbMainActivity';
import { build } from '../../kit/display/layout';
import { PageNumberedModule } from '../../ui/activity/ActivityModule';
import type { ActivityChoice } from '../../ui/activity/ActivityPage';
import { emptyNote } from '../../ui/widgets/EmptyNote';
import { lentPage, type WindowLoader } from '../../ui/windows';
import { OperationActivityViewType as Kind } from './terms';

/**
 * Keyed by the event's `viewType`, not by its page number. A kind without an entry leaves its page
 * undefined.
 */
const pageKinds: Record<number, WindowLoader | undefined> = {
  [Kind.DAILY_CHARGE]: async () => (await import('./rebates/OADailyChargeMediator')).OADailyChargeMediator,
  [Kind.CHARGE_REBATE_ITEM]: async () =>
    (await import('./rebates/OAChargeRebateItemMediator')).OAChargeRebateItemMediator,
  [Kind.CUMULATIVE_CONSUMPTION]: async () =>
    (await import('./rebates/OACumulativeConsumptionMediator')).OACumulativeConsumptionMediator,
  [Kind.RECHARGE_REBATE]: async () =>
    (await import('./rebates/OARechargeRebateMediator')).OARechargeRebateMediator,
  [Kind.DIAMOND_BACK]: async () => (await import('./rebates/OADiamondBackMediator')).OADiamondBackMediator,
  [Kind.LOGIN_REWARD]: async () => (await import('./loginPages')).OALoginRewardMediator,
  [Kind.SEVEN_DAYS_LOGIN]: async () => (await import('./loginPages')).OASevenDaysLoginMediator,
  [Kind.DISCOUNT_SHOP]: async () => (await import('./shops/OADiscountShopMediator')).OADiscountShopMediator,
  [Kind.FUDAI_SHOP]: async () => (await import('./shops/OAFudaiShopMediator')).OAFudaiShopMediator,
  [Kind.EXCHANGE_SHOP]: async () => (await import('./shops/OAExchangeShopMediator')).OAExchangeShopMediator,
  [Kind.INTEGRAL_SHOP]: async () => (await import('./shops/OAIntegralShopMediator')).OAIntegralShopMediator,
  [Kind.INTEGRAL_RANK]: async () => (await import('./shows/OAIntegralRankMediator')).OAIntegralRankMediator,
  [Kind.COMMON_TREASURE]: async () =>
    (await import('./shows/OACommonTreasureMediator')).OACommonTreasureMediator,
  [Kind.ACTIVITIES_1]: async () => (await import('./shows/OAActivities1Mediator')).OAActivities1Mediator,
  [Kind.ACTIVITIES_2]: async () => (await import('./shows/OAActivities2Mediator')).OAActivities2Mediator,
  [Kind.NEW_YEAR_KOI]: async () => (await import('./shows/OANewYearKoiMediator')).OANewYearKoiMediator,
  [Kind.BLESS]: lentPage('BlessMediator'),
};

/** The events behind one button of the menu. The number of a page is the `tabSkin` of its event. */
export class OperationActivityModule extends PageNumberedModule {
  /**
   * Indexed by `tabSkin`, so it can have gaps: a single event with `tabSkin` 7 fills only
   * `pages[7]`.
   */
  protected override readonly pages: (WindowLoader | undefined)[] = [];
  private _rows: readonly TbMainActivity[] = [];
  private _lastPanelType = 0;
  private readonly _note = build(emptyNote({ text: '活动已经结束，敬请期待下一次' }));

  /** A link names its panel. The server is asked for that, and the window opens with the answer. */
  override show(panelType?: unknown) {
    const { operationActivity: model, operationActivityProxy } = Global.model;
    // Without an argument `Number(undefined)` is NaN, which fails the test, and the window opens
    // with the lists at hand.
    if (Number(panelType) > 0) return operationActivityProxy.sendShowSubTab(Number(panelType));
    // `hide` has set the number to 0; without this, a window that comes back could not ask for its
    // tabs.
    model.curPanelType ||= this._lastPanelType;
    // Read before `super.show()`, which may change it. A window that was closed takes its tabs in
    // `showView`; only one already open has to be refilled here.
    const isOpen = this.isShow;
    super.show();
    if (!isOpen) return;
    this.takeTabs();
    this.getCommonModule().open();
    this.openFirstPage();
  }

  protected override showView() {
    this.takeTabs();
    super.showView();
  }

  /** While it was closed, for a top-up perhaps, no news of its tabs was taken. */
  protected override opened() {
    this.inquire(() => Global.model.operationActivityProxy.askTabs());
  }

  private takeTabs() {
    const { tbMainList, tabData } = Global.model.operationActivity;
    this._rows = tbMainList;
    this.dataArr = tabData;
    // Emptied in place, or loaders of the former panel would remain at numbers that the new one
    // does not use.
    this.pages.length = 0;
    tbMainList.forEach((row, i) => (this.pages[tabData[i]] = pageKinds[row.viewType]));
    // Closing takes out all that is beside the pages.
    this.getCommonModule().view.box_context.addChild(this._note).showIf(!tbMainList.length);
  }

  /** It stands behind several buttons. */
  protected override get dotKey(): string {
    const icon = Global.model.tabBase.tbActivityIconData[this._lastPanelType];
    return `${this.name}_${icon?.sysID}`;
  }

  protected override pageParams(page: number): ActivityChoice {
    // The page of kind `BLESS` gets undefined, as does a number that no row has.
    return this._rows.find((row) => Number(row.tabSkin) === page && row.viewType !== Kind.BLESS);
  }

  override hide() {
    const { operationActivity: model } = Global.model;
    // Saved before the number is cleared. A second `hide` finds 0 and keeps the value saved
    // earlier.
    this._lastPanelType = model.curPanelType || this._lastPanelType;
    // With 0 here the proxy ignores a reply that arrives after closing, since its panel no longer
    // matches.
    model.curPanelType = 0;
    super.hide();
  }
}
