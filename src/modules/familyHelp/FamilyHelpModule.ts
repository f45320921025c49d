import { EventEnum } from '../../core/EventEnum';
import { UIModule } from '../../ui/frame/UIModule';

export class FamilyHelpModule extends UIModule {
  protected override readonly pages = [async () => (await import('./FamilyHelpMediator')).FamilyHelpMediator];

  override get mdrName() {
    return 'FamilyHelpModule';
  }

  /** It would cover the fight that the player has joined, and who has left the guild can help nobody in it. */
  protected override registerN() {
    this.subscribe(EventEnum.SWITCH_MAP, this.hide);
    this.subscribe(EventEnum.FAMILY_EXIT, this.hide);
  }
}
