/*
 * Turns bursts of bag events into spaced `BAG_SETTLED` events. A change after a quiet second
 * passes at once; an earlier one waits for the rest of that second, and the update reads the bag
 * only when it runs.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { PromptKind } from '../../core/quickUse';
import { timer } from '../../kit/time/Timer';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

const PAUSE = 1000;

/** Tells that the bag has changed, and offers to combine fragments: at most once a second. */
export class BagWatch {
  private updateItemTime = -Infinity;

  constructor() {
    MessageManager.on(EventEnum.BAG_CHANGE, this, this.onChange);
    MessageManager.on(EventEnum.BAG_INIT, this, this.onChange);
  }

  private onChange() {
    // After an update at 5000, a change at 5300 waits 700.
    const wait = this.updateItemTime + PAUSE - timer.now();
    if (wait > 0) timer.once(wait, this, this.updateItem);
    else this.updateItem();
  }

  private updateItem() {
    const { props } = Global.model;
    this.updateItemTime = timer.now();
    // Drops a delayed call that may still be waiting, or it would tell the same change again.
    timer.clear(this, this.updateItem);
    MessageManager.event(EventEnum.BAG_SETTLED);
    const fragments = props.ExpFragment() && props.getItemByID(props.LV_SUIPIAN);
    if (fragments) UIManager.show(UIEnum.AUTO_USE_PROP, [PromptKind.ITEM, 0, 0, fragments]);
  }
}
