/*
 * Runs the ranking window: a list of titles beside a box that holds the page of the selected one.
 * Choosing a title stores its index, redraws the titles, hides the old page and loads the code of
 * the new one, which is shown only once it has arrived. Red dots, shop counts and a new day come
 * in as events and either redraw the titles or select again. The selected index is shared by the
 * title renderer, the loader's check and the refresh on a new day.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { AppModule } from '../../ui/AppModule';
import { CloseHandle } from '../../ui/CloseHandle';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { loadCode } from '../../ui/loadAtlases';
import { UIBase } from '../../ui/UIBase';
import type { WindowLoader } from '../../ui/windows';
import { NewAtRankUI } from './NewAtRankUI';
import { atRankPlace, TitleIndex } from './terms';

/**
 * Two titles are recognised by their wording in the title text and have pages of their own; any
 * other title is taken for a contest. Each page is imported only when its loader runs.
 */
function pageOf(title: string): WindowLoader | undefined {
  const { newAtRank } = Global.model;
  if (newAtRank.checkIsMeiritehuiByTitle(title))
    return async () => (await import('./MeiritehuiMediator')).MeiritehuiMediator;
  if (title === newAtRank.titleArr[TitleIndex.SIEGE])
    return async () => (await import('./ShobakActiveMediator')).ShobakActiveMediator;
  return async () => (await import('./NewAtRankInfoMediator')).NewAtRankInfoMediator;
}

/** Contests, the daily special and the siege, under a list of titles. */
export class NewAtRankModule extends UIBase<InstanceType<typeof NewAtRankUI>> {
  protected override _needHideMain = true;
  private _page: UIBase | undefined;
  private _selected = -1;
  /** Neither the red dots nor a choice have come since it opened: the dots may still move the selection. */
  private _firstRqst = false;

  override hide() {
    // The page is a view of its own inside this window, so it is hidden along with it.
    this.hidePage();
    super.hide();
  }

  protected override initMdr() {
    const ui = (this._view = new NewAtRankUI());
    new CloseHandle(this, ui.btn_close);
    ui.list_title.clickHandler = (_cell, index) => {
      // A choice made by the player must not be overridden by dots that arrive later.
      this._firstRqst = false;
      this.select(index);
    };
    ui.list_title.renderHandler = (cell, index) => {
      const { newAtRank } = Global.model;
      const title = newAtRank.activityNams[index];
      cell.btn_title.label = title;
      cell.btn_title.selected = index === this._selected;
      HongdianManager.instance.setHongdian(cell, newAtRank.getHongDianByTitle(title));
    };
  }

  protected override registerN() {
    this.subscribe(EventEnum.ACTIVITY_HONGDIAN, this.dotsChanged);
    this.subscribe(EventEnum.MEIRITEHUI_SHOP_COUNT, this.showTitles);
    this.subscribe(EventEnum.NEW_DAY, this.listAnew);
  }

  protected override opened() {
    const { openActivityProxy } = Global.model;
    // On such a refill the title being read is kept; an ordinary opening goes to the first title
    // with a dot.
    if (isFilledAnew()) this.listAnew();
    else {
      this.listEvents();
      // Raised before the request below, so that the first answer about the dots finds it set.
      this._firstRqst = true;
      this.selectFirstLit();
    }
    this.inquire(() => openActivityProxy.canRewardIdsRqst(atRankPlace.panel));
  }

  private listEvents() {
    const { newAtRank, openActivity } = Global.model;
    const { tab, panel } = atRankPlace;
    newAtRank.initActivityData(openActivity.getMainDataByTabAndViewForCloseTime(tab, panel));
  }

  /** New rounds may have begun; the title that is read stays. */
  private listAnew() {
    const { newAtRank } = Global.model;
    // The title is read before the names are replaced, since the same index may mean another title
    // afterwards. A title that is gone falls back to the first.
    const title = newAtRank.activityNams[this._selected];
    this.listEvents();
    this.select(Math.max(newAtRank.activityNams.indexOf(title), 0));
  }

  private dotsChanged() {
    // Only the first change of the dots after opening may move the selection; later ones just
    // redraw the titles.
    if (this._firstRqst) this.selectFirstLit();
    else this.showTitles();
    this._firstRqst = false;
  }

  private selectFirstLit() {
    this.select(Global.model.newAtRank.firstHongDianTitle);
    this._view.list_title.scrollTo(this._selected);
  }

  private showTitles() {
    this._view.list_title.array = Global.model.newAtRank.activityNams;
  }

  private select(index: number) {
    // The index is set before the titles are redrawn, because their renderer compares each row
    // with it.
    this._selected = index;
    this.showTitles();
    this.hidePage();
    const title = Global.model.newAtRank.activityNams.at(index);
    const load = title && pageOf(title);
    if (!load) return;
    void loadCode(load, `the page ${title}`).then((type) => {
      // Loading takes time, so the result is dropped if it failed, if the window has closed or if
      // another title was chosen meanwhile. Choosing 2 and then 5 leaves the late page of 2
      // unused. Choosing one title twice starts two loads, and the second finds the page already
      // there.
      if (!type || !this.isShow || this._page || this._selected !== index) return;
      const page = (this._page = AppModule.getInstance().viewOf(type));
      page.parent = this._view.box_ui;
      // The index goes on to the page, and the contest page finds its events by it.
      page.show(index);
    });
  }

  private hidePage() {
    this._page?.hide();
    // Must be cleared, or the check after loading would take the old page for the current one and
    // never show the next.
    this._page = undefined;
  }
}
