/*
 * Gives the module frame its page through a dynamic import, so RuneMediator is loaded only when
 * that page is asked for.
 */
import { ModuleTemplate } from '../../ui/frame/ModuleTemplate';
import { UIModule } from '../../ui/frame/UIModule';

export class RuneModule extends UIModule {
  protected override readonly pages = [async () => (await import('./RuneMediator')).RuneMediator];
  protected override readonly turnsOnShow = true;

  constructor() {
    super(undefined, ModuleTemplate.SPECIAL1);
  }
}
