import { UIModule } from '../../ui/frame/UIModule';

/** Nobility, and the top-up that raises it. */
export class NobleModule extends UIModule {
  protected override readonly pages = [
    async () => (await import('./NobleMediator')).NobleMediator,
    async () => (await import('./TopUpMediator')).TopUpMediator,
  ];

  /** Its first page leads to the second, so it turns the page also while it is open. */
  override jump(page: number, params?: unknown) {
    if (this.isShow) this.listIndex = page - 1;
    else super.jump(page, params);
  }
}
