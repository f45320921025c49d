import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { timer } from '../../kit/time/Timer';
import { UIModule } from '../../ui/frame/UIModule';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { RECYCLER, REMOTE_RECYCLING } from './terms';

const TIP_TOO_FAR = 814;
/** Milliseconds: the question that may have led here is gone by then. */
const TIP_DELAY = 300;

/** The container to recycle from. A text, as links hand on, means the bag like nothing does. */
type Source = number | string | undefined;

/** Opens beside the recycler, and anywhere for who has the privilege. */
export class EquipRecoveryModule extends UIModule<Source> {
  protected override readonly pages = [
    async () => (await import('./EquipRecoveryMediator')).EquipRecoveryMediator,
  ];

  override get mdrName() {
    return 'EquipRecoveryModule';
  }

  override show(source?: Source) {
    const { rewardCard, scene, task } = Global.model;
    if (rewardCard.isPrevilegeValid(REMOTE_RECYCLING) || task.isNear(scene.npcVos[RECYCLER]))
      super.show(source);
    else timer.once(TIP_DELAY, this, offerWays);
  }

  protected override registerN() {
    this.subscribe(EventEnum.EQUIP_RECYCLE_CLOSE, this.hide);
  }

  protected override pageParams() {
    return typeof this._params === 'number' ? this._params : undefined;
  }
}

function offerWays() {
  const { tips, scene, task } = Global.model;
  tips.showTip(TIP_TOO_FAR, (yes) => {
    if (yes) return UIManager.show(UIEnum.PRIVILEGE);
    UIManager.hide(UIEnum.BAG);
    task.moveToNpc(scene.npcVos[RECYCLER], 0, true);
  });
}
