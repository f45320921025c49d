import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { MessageManager } from '../../core/MessageManager';
import { PromptKind } from '../../core/quickUse';
import { timer } from '../../kit/time/Timer';
import { UIEnum } from '../../ui/UIEnum';
import { UIHelper } from '../../ui/UIHelper';
import { UIManager } from '../../ui/UIManager';

const PAUSE = 1000;

/** Recycles by itself or tells of a full bag, and offers to combine fragments: at most once a second. */
export class BagWatch {
  private updateItemTime = -Infinity;

  constructor() {
    MessageManager.on(EventEnum.BAG_CHANGE, this, this.onChange);
    MessageManager.on(EventEnum.BAG_INIT, this, this.onChange);
  }

  private onChange() {
    const wait = this.updateItemTime + PAUSE - timer.now();
    if (wait > 0) timer.once(wait, this, this.updateItem);
    else this.updateItem();
  }

  private updateItem() {
    const { props } = Global.model;
    this.updateItemTime = timer.now();
    timer.clear(this, this.updateItem);
    makeRoom();
    const fragments = props.ExpFragment() && props.getItemByID(props.LV_SUIPIAN);
    if (fragments) UIManager.show(UIEnum.AUTO_USE_PROP, [PromptKind.ITEM, 0, 0, fragments]);
  }
}

function makeRoom() {
  const { equipRecycle, props, user } = Global.model;
  const { indexQuality, indexLevel, isForceHigh, isBind } = UIEnum;
  const [quality, rebirthLevel] = [UIHelper.getLvQuality(indexQuality), UIHelper.getLvRelife(indexLevel)];
  const selected = props.showinfo(quality, rebirthLevel, isForceHigh, isBind);
  // What the player is ticking in the window goes only by his own button.
  const mayRecycle = user.isautoRecycle && !equipRecycle.isRecycleing && !equipRecycle.isOnShow;
  const isFull = props.emptyCellNum <= gameSetNumber('BagRecovery');
  if (mayRecycle && (isFull || selected > gameSetNumber('EquipRecovery'))) equipRecycle.Recycle();
  // Each potion and each raise changes a full bag, too: they must not all end in the same question.
  else if (isFull) props.checkBagCellNum(1, true);
}
