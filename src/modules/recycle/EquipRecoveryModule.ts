import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { timer } from '../../kit/time/Timer';
import { UIModule } from '../../ui/frame/UIModule';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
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
  /** The map that he has left for the recycler. */
  private _leftMap: string | undefined;
  private _leftAt = 0;

  protected override readonly pages = [
    async () => (await import('./EquipRecoveryMediator')).EquipRecoveryMediator,
  ];

  override get mdrName() {
    return 'EquipRecoveryModule';
  }

  override show(source?: Source) {
    const { rewardCard, scene, task } = Global.model;
    if (!this.isShow && timer.currTimer > this._leftAt + JOURNEY) this._leftMap = undefined;
    if (rewardCard.isPrevilegeValid(REMOTE_RECYCLING) || task.isNear(scene.npcVos[RECYCLER]))
      super.show(source);
    else timer.once(DELAY, this, this.offerWays);
  }

  override hide() {
    if (this.isShow && this._leftMap) timer.once(DELAY, this, this.goBack);
    super.hide();
  }

  protected override registerN() {
    this.subscribe(EventEnum.EQUIP_RECYCLE_CLOSE, this.hide);
  }

  protected override pageParams() {
    return typeof this._params === 'number' ? this._params : undefined;
  }

  private offerWays() {
    const { tips, scene, task } = Global.model;
    tips.showTip(TIP_TOO_FAR, (yes) => {
      if (yes) return UIManager.show(UIEnum.PRIVILEGE);
      UIManager.hide(UIEnum.BAG);
      this._leftMap = scene.currentMapID;
      this._leftAt = timer.currTimer;
      task.moveToNpc(scene.npcVos[RECYCLER], 0, true);
    });
  }

  /** Who has been carried here from his task is carried back to it, unless he has something else to do. */
  private goBack() {
    const { scene, task } = Global.model;
    const isFar = this._leftMap !== scene.currentMapID;
    this._leftMap = undefined;
    if (isFar && !UIManager.isOccupied) task.transferTask();
  }
}
