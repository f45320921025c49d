import type { Node } from '../../kit/display/Node';
import { AppModule } from '../AppModule';
import { LayoutManager } from '../LayoutManager';
import { loadCode } from '../loadAtlases';
import { UIBase, type WindowClass } from '../UIBase';
import type { WindowLoader } from '../windows';
import { CommonModule } from './CommonModule';
import type { CommonModuleUI } from './CommonModuleUI';
import { fillAnew } from './fillAnew';
import { ModuleTemplate } from './ModuleTemplate';

/**
 * Base of tabbed windows. It loads a page's code when its tab is chosen, puts it into the frame, and hides it again:
 *
 *     protected override readonly pages = [
 *       async () => (await import('./WingMediator')).WingMediator,
 *       async () => (await import('./WingEquipMediator')).WingEquipMediator,
 *     ];
 *
 * A page is a `UIBase` with one instance, which several tabs and windows may share: what differs reaches its
 * `opened` from `pageParams`.
 */
export class UIModule<P = unknown> extends UIBase<InstanceType<typeof CommonModuleUI>, P> {
  /** Pages of the tabs, where they are not simply counted. */
  dataArr: readonly number[] | undefined;
  /** The look of the frame, from the next opening on. */
  Template: number;
  /** Where the code of each page is; pages count from 0. */
  protected readonly pages: readonly (WindowLoader | undefined)[] = [];
  /** Whether the window goes back to its first page when it is shown once more while it is open. */
  protected readonly turnsOnShow: boolean = false;
  /** Whether only the first page that shows gets what the window was shown with. */
  protected readonly paramsForOnePage: boolean = false;
  private readonly _pageTypes = new Map<WindowLoader, WindowClass>();
  private _page: UIBase | undefined;
  private _pageIndex = -1;
  /** The choices on the pages that he has left since the window opened. Tabs that share a page have each their own. */
  private readonly _choices = new Map<number, () => void>();
  /** The next page is the one that he has left. */
  private _comesBack = false;
  private _frame: CommonModule | undefined;
  private _otherName = '';

  constructor(parent?: Node, template: number = ModuleTemplate.COMMON) {
    super(parent);
    this.Template = template;
  }

  /** How many tabs there are, unless the systems of the window's row in the relevancy table say so. */
  get tabNum(): number {
    return this.pages.length;
  }

  /** False takes away a tab that the relevancy table lists. */
  hasPage(_page: number): boolean {
    return true;
  }

  /** Shows a page; pages count from 0. */
  tabHandler(page: number): void {
    this._curPage = page + 1;
    this.hidePage();
    const load = this.pages[page];
    if (!load) return;
    const known = this._pageTypes.get(load);
    if (known) return this.showPage(known, page);
    void loadCode(load, `page ${page} of ${this.name}`).then((type) => {
      if (!type) return;
      this._pageTypes.set(load, type);
      // The player may have gone on meanwhile.
      if (this.isShow && !this._page && this._curPage === page + 1) this.showPage(type, page);
    });
  }

  override show(params?: P) {
    const wasShown = this.isShow;
    super.show(params);
    if (wasShown && this.turnsOnShow) this.openFirstPage();
  }

  /** Also while it is open: whoever follows a link from one of its pages wants to get to the other. */
  override jump(page: number, params?: P) {
    if (!this.isShow) return super.jump(page, params);
    this._params = params;
    this.listIndex = page - 1;
  }

  /** What a page is shown with; by default, what the window was. */
  protected pageParams(_page: number): unknown {
    const params = this._params;
    if (this.paramsForOnePage) this._params = undefined;
    return params;
  }

  /** Which of the window's title pictures a page has. */
  titleOf(page: number): number {
    return page;
  }

  /** The page to open with, unless a jump names one. Many windows prefer `redPointIndex`; -1 is the first tab. */
  protected get firstPage(): number {
    return 0;
  }

  protected openFirstPage() {
    this.listIndex = Math.max(0, this.firstPage);
  }

  private showPage(type: WindowClass, page: number) {
    const view = (this._page = AppModule.getInstance().viewOf(type));
    // Another window may still hold it.
    if (view.isShow) view.hide();
    view.parent = this._view.box_ui;
    this._pageIndex = page;
    view.resume = this._choices.get(page);
    const open = () => view.show(this.pageParams(page));
    const seen = this._comesBack ? view.getView() : undefined;
    this._comesBack = false;
    if (seen) fillAnew(seen, open, this._left);
    else open();
  }

  /** What he has chosen stands on the page, which may come later than the frame. */
  override comeBack() {
    this._comesBack = true;
    this.reopen();
  }

  /** It has a button of its own for the way back. */
  override stepBack() {
    this.hide();
  }

  private hidePage() {
    if (this._page?.parent === this._view.box_ui) {
      this._choices.set(this._pageIndex, this._page.keepChoices());
      this._page.hide();
    }
    this._page = undefined;
  }

  /** Whose title and tab pictures the frame shows; the window's own unless set. */
  get otherName(): string {
    return this._otherName || this.name;
  }
  set otherName(value: string) {
    this._otherName = value;
  }

  override get needHideMain(): boolean {
    return true;
  }

  /** Opens a page, also when it shows already; -1 does nothing. Reads as the position of the selected tab. */
  get listIndex(): number {
    return this._frame?.selectedIndex ?? -1;
  }
  set listIndex(page: number) {
    this._frame?.select(page);
  }

  /** The page of the first tab with a red dot, else -1. */
  get redPointIndex(): number {
    return this._frame?.redPointIndex ?? -1;
  }

  getCommonModule(): CommonModule {
    return (this._frame ??= new CommonModule(this));
  }

  protected override initMdr() {
    this._view = this.getCommonModule().view;
  }

  protected override showView() {
    if (!this._comesBack) this._choices.clear();
    this.getCommonModule().open();
    super.showView();
    if (!this.isShow || this.listIndex >= 0) return;
    if (this._jumpPage > 0) this.listIndex = this._jumpPage - 1;
    else this.openFirstPage();
  }

  protected override addToParent() {
    super.addToParent();
    LayoutManager.center(this._view);
  }

  override hide() {
    this._comesBack = false;
    // Before the window leaves the stage: a page that is already off it would not hear that it is closed.
    if (this.isShow) {
      this.hidePage();
      this._frame?.clear();
    }
    super.hide();
  }
}
