import { UIModule } from '../../ui/frame/UIModule';

/** The reference window. It is shown with the index of a topic, alone or in a link's list. */
export class StrategyModule extends UIModule<number | string | readonly unknown[] | undefined> {
  protected override readonly pages = [async () => (await import('./StrategyMediator')).StrategyMediator];

  protected override opened() {
    // Open already, it turns to the topic that is asked for.
    if (this.listIndex >= 0 && this.pageParams()) this.listIndex = 0;
  }

  protected override pageParams(): number {
    return Number([this._params].flat()[0]) || 0;
  }
}
