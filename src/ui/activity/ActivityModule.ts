import { UIModule } from '../frame/UIModule';

/** A window of events. It opens at the jump, else at the first red dot; a tab is there once its page is. */
export class ActivityModule extends UIModule {
  /** What each page is shown with. */
  protected readonly choices: readonly unknown[] = [];
  /** A jump that comes while it is open is kept for its next opening. */
  protected readonly keepsLateJump: boolean = false;
  private _lateJump = -1;

  override hasPage(page: number): boolean {
    return !!this.pages[page];
  }

  override jump(page: number, params?: unknown) {
    if (!this.isShow) super.jump(page, params);
    else if (this.keepsLateJump) this._lateJump = page;
  }

  protected override showView() {
    if (this._jumpPage < 0) this._jumpPage = this._lateJump;
    this._lateJump = -1;
    super.showView();
  }

  protected override get firstPage(): number {
    return this.redPointIndex;
  }

  protected override pageParams(page: number): unknown {
    return this.choices[page];
  }
}

/** One whose jumps name the page itself, counted from 0. */
export class PageNumberedModule extends ActivityModule {
  override jump(page: number, params?: unknown) {
    super.jump(Number(page) + 1, params);
  }

  override get curPage(): number {
    return Math.max(this._curPage - 1, -1);
  }
}
