import { Global } from '../../core/Global';
import { MonstersLeftTracker } from '../../ui/copy/MonstersLeftTracker';

/** In a private ground that an NPC has opened, such as the fire boss's. */
export class PrivateTrackMediator extends MonstersLeftTracker {
  override get mdrName() {
    return 'PrivateTrackMediator';
  }

  protected override opened() {
    this._view.lb_title.text = Global.model.scene.currentMap?.name ?? '';
    super.opened();
  }
}
