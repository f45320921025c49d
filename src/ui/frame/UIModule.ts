import type { Node } from '../../kit/display/Node';
import { LayoutManager } from '../LayoutManager';
import { UIBase } from '../UIBase';
import { CommonModule } from './CommonModule';
import type { CommonModuleUI } from './CommonModuleUI';
import { ModuleTemplate } from './ModuleTemplate';

/**
 * Base of tabbed windows. The frame calls `tabHandler` with the page of the chosen tab; pages are made on first
 * use, with the frame's `box_ui` as their parent:
 *
 *     override get tabNum() { return 2; }
 *     protected override showView() { super.showView(); this.listIndex = 0; }
 *     override tabHandler(page: number) { … }
 */
export class UIModule<P = unknown> extends UIBase<InstanceType<typeof CommonModuleUI>, P> {
  /** Pages of the tabs, where they are not simply counted. */
  dataArr: readonly number[] | undefined;
  /** The look of the frame, from the next opening on. */
  Template: number;
  private _frame: CommonModule | undefined;
  private _otherName = '';

  constructor(parent?: Node, template: number = ModuleTemplate.COMMON) {
    super(parent);
    this.Template = template;
  }

  /** How many tabs there are, unless the systems of the window's row in the relevancy table say so. */
  get tabNum(): number {
    return 0;
  }

  /** Shows a page; pages count from 0. */
  tabHandler(_page: number): void {}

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
    this.getCommonModule().open();
    super.showView();
  }

  protected override addToParent() {
    super.addToParent();
    LayoutManager.center(this._view);
  }

  override hide() {
    // While it is on the stage, so that its pages know that they leave.
    if (this.isShow) this._frame?.clear();
    super.hide();
  }
}
