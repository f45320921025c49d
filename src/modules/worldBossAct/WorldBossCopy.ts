import { Global } from '../../core/Global';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { CopyBase } from '../../ui/copy/CopyBase';
import { UIManager } from '../../ui/UIManager';
import { WORLD_BOSS_END } from './terms';

/** The result waits for the loot, but no longer than this: the server closes the map soon after. */
const LOOT_TIME = 15 * SECOND;
const LOOK = SECOND / 2;

export class WorldBossCopy extends CopyBase {
  private _latest = 0;

  /** The boss has fallen: what he leaves is fetched first. */
  override showResult() {
    const { autoPlay, user } = Global.model;
    if (!user.death) autoPlay.defend();
    this._latest = timer.currTimer + LOOT_TIME;
    timer.once(3 * SECOND, this, this.onShowResult);
  }

  protected override onShowResult() {
    if (Global.model.drops.isDrop && timer.currTimer < this._latest)
      return timer.once(LOOK, this, this.onShowResult);
    UIManager.show(WORLD_BOSS_END);
  }

  /** Who has left has his reward, and the server's word for it. */
  override onExit() {
    super.onExit();
    timer.clear(this, this.onShowResult);
  }
}
