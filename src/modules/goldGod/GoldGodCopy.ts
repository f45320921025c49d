import { Global } from '../../core/Global';
import { CopyBase } from '../../ui/copy/CopyBase';

export class GoldGodCopy extends CopyBase {
  /** The next stay would show a phase that is over. Not on entering: its own may come while the map loads. */
  override onExit() {
    super.onExit();
    Global.model.goldGod.goldGodCopyInfo = undefined;
  }
}
