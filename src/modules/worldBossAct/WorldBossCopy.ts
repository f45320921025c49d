import { Global } from '../../core/Global';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { CopyBase } from '../../ui/copy/CopyBase';
import { UIManager } from '../../ui/UIManager';
import { WORLD_BOSS_END } from './terms';

const FALLING = 3 * SECOND;
const LOOT_TIME = 12 * SECOND;

export class WorldBossCopy extends CopyBase {
  /** The boss has fallen: what he leaves is fetched first. */
  override showResult() {
    const { autoPlay, user } = Global.model;
    if (!user.death) autoPlay.defend();
    timer.once(FALLING, this, this.showAfterLoot, [LOOT_TIME]);
  }

  protected override onShowResult() {
    UIManager.show(WORLD_BOSS_END);
  }

  /** Who has left has his reward, and the server's word for it. */
  override onExit() {
    super.onExit();
    timer.clearAll(this);
  }
}
