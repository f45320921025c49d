import { Global } from '../../core/Global';
import { UIModule } from '../../ui/frame/UIModule';

export class ShenqiModule extends UIModule {
  protected override readonly pages = [async () => (await import('./ShenqiMediator')).ShenqiMediator];

  /** A link may name the artefact to open with. */
  override jump(_page: number, artefactId?: unknown) {
    if (Number(artefactId) > 0) Global.model.shenqi.jumpShenqiId = Number(artefactId);
    // An open window turns to it with the answer.
    if (this.isShow) Global.model.shenqiProxy.getArtifactInfo();
    else this.show();
  }
}
