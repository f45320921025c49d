import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { CopyBase } from '../../ui/copy/CopyBase';
import { UIManager } from '../../ui/UIManager';
import { WORLD_BOSS_END } from './terms';

export class WorldBossCopy extends CopyBase {
  protected override readonly lootTime = 12 * SECOND;
  protected override readonly resultWindow = WORLD_BOSS_END;

  protected override onShowResult() {
    UIManager.show(this.resultWindow);
  }

  /** Who has left has his reward, and the server's word for it. */
  override onExit() {
    super.onExit();
    timer.clearAll(this);
  }
}
