import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { CopyBase } from '../../ui/copy/CopyBase';
import { UIManager } from '../../ui/UIManager';
import { DEMON_TOWER_END } from './terms';

/** Its result is the victory at the top: all other storeys end with their keeper. */
export class DemonTowerCopy extends CopyBase {
  protected override readonly lootTime = 10 * SECOND;
  protected override readonly resultWindow = DEMON_TOWER_END;

  protected override onShowResult() {
    UIManager.show(this.resultWindow);
  }

  /** Who has left before has his reward, and the server's word for it. */
  override onExit() {
    super.onExit();
    timer.clearAll(this);
  }
}
