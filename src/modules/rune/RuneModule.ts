import { ModuleTemplate } from '../../ui/frame/ModuleTemplate';
import { UIModule } from '../../ui/frame/UIModule';

export class RuneModule extends UIModule {
  protected override readonly pages = [async () => (await import('./RuneMediator')).RuneMediator];

  constructor() {
    super(undefined, ModuleTemplate.SPECIAL1);
  }

  /** Shown again while it is open, its page asks and chooses anew. */
  override show() {
    const wasOpen = this.isShow;
    super.show();
    if (wasOpen) this.listIndex = 0;
  }
}
