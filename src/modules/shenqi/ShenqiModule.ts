import { UIModule } from '../../ui/frame/UIModule';

/** A link may name the artefact to open with; the way back to the window doesn't. */
export class ShenqiModule extends UIModule {
  protected override readonly pages = [async () => (await import('./ShenqiMediator')).ShenqiMediator];
  protected override readonly paramsForOnePage = true;
}
