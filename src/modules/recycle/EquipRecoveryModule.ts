import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { Place } from '../../core/helpers/tiles';
import { dialogs } from '../../kit/display/DialogManager';
import { timer } from '../../kit/time/Timer';
import { UIModule } from '../../ui/frame/UIModule';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import type { MoveToTarget } from '../../world/auto/AutoPlay';
import { isWithFriend } from '../../world/auto/hindrances';
import { nearestPrey } from '../../world/auto/nodes/prey';
import { tileOf } from '../../world/entity/tileOf';
import { isKeptFromDungeons } from '../../world/scene/isKeptFromDungeons';
import { RECYCLER, REMOTE_RECYCLING } from './terms';

const TIP_TOO_FAR = 814;
/** Milliseconds: the question or the window that has led here is gone by then. */
const DELAY = 300;

/** Milliseconds that the way to the recycler takes at most: who comes later has been elsewhere meanwhile. */
const JOURNEY = 30_000;

/** The container to recycle from. A text, as links hand on, means the bag like nothing does. */
type Source = number | string | undefined;

/** Opens beside the recycler, and anywhere for who has the privilege. */
export class EquipRecoveryModule extends UIModule<Source> {
  /**
   * Where he was when he left for the recycler, what he was led to there, whom he hunted without that, and whether he had been
   * told to stay, or was with friends.
   */
  private _errand:
    | { mapId: string; tile: Place; aim?: MoveToTarget; prey?: MoveToTarget; stays: boolean }
    | undefined;
  private _leftAt = 0;

  protected override readonly pages = [
    async () => (await import('./EquipRecoveryMediator')).EquipRecoveryMediator,
  ];

  override get mdrName() {
    return 'EquipRecoveryModule';
  }

  override show(source?: Source) {
    const { rewardCard, scene, task } = Global.model;
    if (!this.isShow && timer.currTimer > this._leftAt + JOURNEY) this._errand = undefined;
    if (rewardCard.isPrevilegeValid(REMOTE_RECYCLING) || task.isNear(scene.npcVos[RECYCLER])) {
      // The one whose prize found no room would hide it.
      dialogs.closeAll();
      super.show(source);
    } else timer.once(DELAY, this, this.offerWays);
  }

  override hide() {
    if (this.isShow && this._errand) timer.once(DELAY, this, this.goBack);
    super.hide();
  }

  protected override registerN() {
    this.subscribe(EventEnum.EQUIP_RECYCLE_CLOSE, this.hide);
  }

  protected override pageParams() {
    return typeof this._params === 'number' ? this._params : undefined;
  }

  private offerWays() {
    const { autoPlay, entityMgr, tips, scene, task } = Global.model;
    tips.showTip(TIP_TOO_FAR, (yes) => {
      if (!yes && isKeptFromDungeons()) return;
      // Either way would lie beneath the one whose prize found no room.
      dialogs.closeAll();
      if (yes) return UIManager.show(UIEnum.PRIVILEGE);
      UIManager.hide(UIEnum.BAG);
      const player = entityMgr.getMainChar();
      if (player) {
        const [tile, { aim = autoPlay.taskAim, isHunt }] = [tileOf(player), autoPlay.plan];
        const prey = isHunt ? nearestPrey(tile) : undefined;
        const stays = autoPlay.isOnHisOwn || isWithFriend();
        this._errand = { mapId: scene.currentMapID, tile, aim, prey, stays };
      }
      this._leftAt = timer.currTimer;
      task.moveToNpc(scene.npcVos[RECYCLER], 0, true);
    });
  }

  /** Who has been carried here is led back to what he was at, unless he has something else to do. */
  private goBack() {
    const { autoPlay, scene, task, user } = Global.model;
    const left = this._errand;
    this._errand = undefined;
    if (!left || left.mapId === scene.currentMapID || UIManager.isOccupied) return;
    const { aim, mapId, prey, stays, tile } = left;
    // Who only stood there, or hunted whoever came where his task leads, goes on with that: so says the arrow at the way out.
    const taskMap = user.mainTaskRests || stays ? undefined : task.mainTaskMap;
    const goal = aim ?? (taskMap === mapId ? undefined : prey);
    if (goal) autoPlay.startAutoMove({ ...goal, transfer: true });
    else if (taskMap) task.transferTask();
    else autoPlay.moveToTarget(mapId, tile.x, tile.y);
  }
}
