import { UIModule } from '../../ui/frame/UIModule';

export class MarketModule extends UIModule {
  protected override readonly pages = [async () => (await import('./MarketMainMediato')).MarketMainMediato];
  private readonly _place = { tab: 0 };

  /** With a new connection the frame shows its page anew, and the player stays where he was. */
  protected override pageParams() {
    return this._place;
  }

  override hide() {
    super.hide();
    this._place.tab = 0;
  }
}
