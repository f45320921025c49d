import { UIModule } from '../../ui/frame/UIModule';

/** The mail page in a window of its own. */
export class EmailModule extends UIModule {
  protected override readonly pages = [async () => (await import('./EmailMediator')).EmailMediator];
}
