import { UIModule } from '../../ui/frame/UIModule';
import { WING } from './terms';

/** The wing of the player whose record was asked for last (`viewPlayerProxy.viewPlayerInfo`). */
export class OtherWingModule extends UIModule {
  protected override readonly pages = [async () => (await import('./OtherWingMediator')).OtherWingMediator];

  constructor() {
    super();
    this.otherName = WING;
  }
}
