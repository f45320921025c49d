/*
 * Listens for the bubble map's messages and turns each new glory total into a gain, which is shown
 * as a tip and announced as an item gained.
 */
import * as bubblepoint from '#proto/bubblepoint';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';

const TIP_GLORY = 414;

export class BubblePointProxy {
  init() {
    ClientSocket.listen(bubblepoint.SC2400_BubblePointInfoSchema, this, () => {});
    ClientSocket.listen(bubblepoint.SC2401_BubblePointRateSchema, this, () => {});
    ClientSocket.listen(bubblepoint.SC2402_BubblePointTraceSchema, this, this.onTrace);
  }

  private onTrace({ glory }: bubblepoint.SC2402_BubblePointTrace) {
    const { bubblePoint, tips } = Global.model;
    // The server sends a total: 120 after 100 is a gain of 20.
    const gain = glory - bubblePoint.bubblePointGlory;
    if (gain > 0) {
      tips.showTip(TIP_GLORY, null, gain);
      MessageManager.event(EventEnum.ITEM_GAINED, GameEnum.ID_GOD_POWER, gain);
    }
    // Stored even when it fell, so the next gain counts from there.
    bubblePoint.bubblePointGlory = glory;
  }
}
