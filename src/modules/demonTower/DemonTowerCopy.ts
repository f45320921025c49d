import { Global } from '../../core/Global';
import { SECOND } from '../../core/timeUnits';
import { CopyBase } from '../../ui/copy/CopyBase';
import { DEMON_TOWER_END } from './terms';

/** Its result is the victory at the top: all other storeys end with their keeper. */
export class DemonTowerCopy extends CopyBase {
  protected override readonly lootTime = 10 * SECOND;
  protected override readonly resultWindow = DEMON_TOWER_END;

  /** Who fights by himself goes up by himself. */
  override seekFoes() {
    const { demonTower } = Global.model;
    if (demonTower.isDone) demonTower.goToKeeper();
  }
}
