import { ItemContainerTypeEnum, type ItemInfo } from '#proto/item';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { gameSetNumber } from '../../../core/helpers/gameSetNumber';
import { MessageManager } from '../../../core/MessageManager';
import { Single, single } from '../../../core/single';
import type { Point } from '../../../kit/display/Node';
import { stage } from '../../../kit/stage/Stage';
import { timer } from '../../../kit/time/Timer';
import { BagFlyToTarget } from './BagFlyToTarget';

/** Milliseconds between two flights. */
const PAUSE = 150;
/** A flight swings out below the middle of the stage: so far, and between these angles. */
const SWING = { radius: 200, from: 1.3 * Math.PI, to: 1.8 * Math.PI };
const TARGET_SHIFT = 10;

/**
 * Lets the icons of new items fly to the bag's button, one after another. For a desktop layout, which tells where that
 * button is, and calls `init`.
 */
export class BagEffectModel extends Single {
  static get instance(): BagEffectModel {
    return single(BagEffectModel);
  }

  /** The templates that wait, the oldest first. */
  readonly curItem: string[] = [];
  readonly maxLeng = 20;
  /** On the stage. */
  bagBtnXY?: Point;

  init() {
    MessageManager.on(EventEnum.BAG_CHANGE, this, ({ add }) => {
      for (const record of add)
        if (record.itemContainerType === ItemContainerTypeEnum.BACKPACK) this.bagEffectPush(record);
    });
  }

  bagEffectPush(item?: ItemInfo) {
    if (!item) return;
    if (this.curItem.length < this.maxLeng) this.curItem.push(item.id);
    timer.loop(PAUSE, this, this.tick);
  }

  private tick() {
    const button = this.bagBtnXY;
    if (button) this.launch(this.curItem.shift() ?? '', button);
    if (!button || !this.curItem.length) timer.clear(this, this.tick);
  }

  private launch(id: string, button: Point) {
    const template = Global.model.props.getPropVoByID(id);
    if (!template) return;
    const from = { x: stage.width / 2, y: stage.height / 2 };
    const angle = SWING.from + Math.random() * (SWING.to - SWING.from);
    const control = {
      x: from.x + SWING.radius * Math.cos(angle),
      y: from.y - SWING.radius * Math.sin(angle),
    };
    const to = { x: button.x + TARGET_SHIFT, y: button.y };
    const speed = gameSetNumber('itemSpeed') || undefined;
    BagFlyToTarget.create().start(stage, Global.iconPath + template.icon, from, to, { control, speed });
  }
}
