import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { TbSysRelevancy } from '../../core/tables/TbSysRelevancy';
import type { Image } from '../../kit/display/Image';
import { build } from '../../kit/display/layout';
import { CloseHandle } from '../CloseHandle';
import { HongdianManager, ONCE_HONGDIAN } from '../hongdian/HongdianManager';
import { UIBase } from '../UIBase';
import { CommonModuleUI, frameWidth, rebirthGround, tabsWidth } from './CommonModuleUI';
import { fillAnew } from './fillAnew';
import { MainModuleBtn } from './MainModuleBtn';
import { ModuleTemplate } from './ModuleTemplate';
import type { UIModule } from './UIModule';

/**
 * The frame of a tabbed window: ground, title, tabs and the box that holds the pages. Which tabs there are comes
 * from the window's own list, from the systems that the relevancy table gives the window, or from its `tabNum`.
 */
export class CommonModule {
  readonly view = new CommonModuleUI();
  /** Every tab shows the title of page 0. */
  useSameTitle = false;

  private readonly _tabs: MainModuleBtn[] = [];
  private _pages: readonly number[] = [];
  private _selected = -1;
  private _rebirthGround: Image | undefined;

  constructor(private readonly _window: UIModule) {
    const { view } = this;
    view.on('display', this, () => {
      MessageManager.on(EventEnum.NOTICE_OPERATE, this, this.refresh);
      MessageManager.on(EventEnum.SYS_OPEN_NO_PLAY, this, this.refresh);
      for (const moment of UIBase.beginnings) MessageManager.on(moment, this, this.showAnew);
    });
    view.on('undisplay', this, () => {
      MessageManager.off(EventEnum.NOTICE_OPERATE, this, this.refresh);
      MessageManager.off(EventEnum.SYS_OPEN_NO_PLAY, this, this.refresh);
      for (const moment of UIBase.beginnings) MessageManager.off(moment, this, this.showAnew);
    });
    const { btn_close, btn_back } = view;
    new CloseHandle(_window, btn_close);
    btn_back.on('click', this, () => MessageManager.event(EventEnum.BACK, _window));
  }

  /** The pages that have a tab now. */
  get pages(): readonly number[] {
    return this._pages;
  }

  /** Position of the selected tab; -1 before any is. */
  get selectedIndex(): number {
    return this._selected;
  }

  /** The page of the first tab with a red dot, else -1. */
  get redPointIndex(): number {
    return this._tabs.find((tab) => tab.red)?.page ?? -1;
  }

  /** Makes it ready for the window to show. */
  open() {
    this._selected = -1;
    this.showTemplate();
    this.refresh();
  }

  /** Takes out the pages and whatever was added beside them. */
  clear() {
    this.view.box_ui.removeChildren();
    this.view.box_context.removeChildren();
  }

  /** Looks anew which tabs there are and which have something waiting. */
  refresh() {
    const selected = this._pages[this._selected];
    this._pages = this.findPages();
    // A tab may have come or gone before it. Without its own tab the page stays until the player leaves it.
    if (selected !== undefined) this._selected = this._pages.indexOf(selected);
    const shown = this._pages.length > 1 ? this._pages : [];
    for (const extra of this._tabs.splice(shown.length)) extra.destroy();
    this.view.width = frameWidth + (shown.length ? tabsWidth : 0);
    this.view.img_rail.visible = shown.length > 0;
    const folder = `${Global.uiCommonModulesPath}${this._window.otherName}/tab/`;
    shown.forEach((page, index) => {
      const tab = (this._tabs[index] ??= this.makeTab(index));
      tab.page = page;
      tab.img_name.skin = `${folder}${this.isOpen(page) ? '' : 'gray'}${page}.png`;
      tab.red = this.hasRed(page);
      tab.selected = index === this._selected;
    });
  }

  /** Opens a page by code: also again when it shows already. Page 0 stands for the first tab. */
  select(page: number) {
    if (page < 0) return;
    const index = page ? Math.max(0, this._pages.indexOf(page)) : 0;
    if (this.choose(index) || this._selected >= 0) return;
    // The system behind the wanted tab is closed; the player still gets to see something.
    const open = this._pages.findIndex((other) => this.isOpen(other));
    if (open >= 0) this.choose(open);
  }

  /** The page asks again: its first questions may have gone down with the last connection, or were answered yesterday. */
  private showAnew() {
    if (this._selected >= 0) fillAnew(this.view.box_ui, () => this.choose(this._selected));
  }

  private makeTab(index: number): MainModuleBtn {
    const tab = this.view.box_tabs.addChild(new MainModuleBtn());
    tab.y = index * tab.height;
    tab.btn.on('click', this, () => {
      if (index !== this._selected) this.choose(index);
    });
    return tab;
  }

  /** False when the tab's system is closed, which the player is told. */
  private choose(index: number): boolean {
    const page = this._pages[index] ?? 0;
    if (!this.isOpen(page, true)) return false;
    this._selected = index;
    this._tabs.forEach((tab, at) => (tab.selected = at === index));
    this._window.tabHandler(page);
    const title = this.useSameTitle ? 0 : this._window.titleOf(page);
    this.view.img_title.skin = `${Global.uiCommonModulesPath}${this._window.otherName}/title/${title}.png`;
    const key = this.keyOf(page);
    if (this.isOnceRed(page)) Global.model.systemPrem.setTargetClick(key);
    HongdianManager.instance.updateHongdianList([{ key, value: 0 }], false, ONCE_HONGDIAN);
    return true;
  }

  private showTemplate() {
    const isRebirth = this._window.Template === ModuleTemplate.ZHUANSHENG;
    if (isRebirth) this._rebirthGround ??= this.view.addChildAt(build(rebirthGround), 1);
    if (this._rebirthGround) this._rebirthGround.visible = isRebirth;
    this.view.mc_bg.visible = !isRebirth;
  }

  // ---------------------------------------------------------------- tabs

  private get relevancy(): TbSysRelevancy | undefined {
    return Global.model.tabBase.tbSysRelevancyData[this._window.name];
  }

  private findPages(): readonly number[] {
    const { dataArr, tabNum } = this._window;
    if (dataArr) return dataArr;
    const systems = this.relevancy?.subIDSArr ?? [];
    if (!systems.length) return Array.from({ length: tabNum }, (_, page) => page);
    const { systemPrem } = Global.model;
    const isShown = (id: number) => systemPrem.checkBtnShowOnly(id) && systemPrem.checkIsShowBtn(id);
    return systems.flatMap((id, page) => (isShown(id) && this._window.hasPage(page) ? [page] : []));
  }

  private isOpen(page: number, tell = false): boolean {
    const system = this._window.dataArr ? undefined : this.relevancy?.subIDSArr[page];
    const { systemPrem } = Global.model;
    return !system || systemPrem.checkSysOpen(system, tell) || systemPrem.isSatisfyTerm(system);
  }

  private keyOf(page: number) {
    return `${this._window.name}_${page}`;
  }

  private hasRed(page: number): boolean {
    const key = this.keyOf(page);
    if (HongdianManager.instance.checkIsShowHongDian(key)) return true;
    return this.isOnceRed(page) && !Global.model.systemPrem.checkIsClickTarget(key);
  }

  /** Tabs that carry a dot until the player has looked at them once. */
  private isOnceRed(page: number): boolean {
    const noticeData = this.relevancy?.noticeData ?? false;
    return typeof noticeData === 'boolean' ? noticeData : !!noticeData[page];
  }
}
