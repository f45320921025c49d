/*
 * Gives the wheel's window its single page, loaded on demand.
 */
import { UIModule } from '../../ui/frame/UIModule';

export class TurnplateModule extends UIModule {
  protected override readonly pages = [async () => (await import('./TurnplateMediator')).TurnplateMediator];
}
