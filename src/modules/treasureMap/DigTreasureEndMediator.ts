import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { AwardBaseMediator } from '../../ui/award/AwardBaseMediator';

const TEXT_FOUND = 3522;

/** What a dig has brought. Closing it leads out of a chamber, or on to the next map. */
export class DigTreasureEndMediator extends AwardBaseMediator<undefined> {
  protected override updateDesc() {
    Global.model.treasureMap.endViewIsShow = true;
    this._view.htm_award.html = Lang.get(TEXT_FOUND);
  }

  protected override getAward() {
    return Global.model.treasureMap.formatReward();
  }

  protected override closeHandler() {
    const { scene, treasureMap } = Global.model;
    super.closeHandler();
    treasureMap.endViewIsShow = false;
    if (scene.currentMap?.copyType === GameEnum.MAP_COPY_TYPE_TREASURE) scene.curCopy?.leave();
    else treasureMap.nextDig();
  }
}
