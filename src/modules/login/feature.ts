import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

/** How long the code of the main screen may keep the first map out of sight. */
const PATIENCE = 20 * SECOND;

/** The loading window covers the way from map to map, too. The start-up has it before the features are there. */
export function start() {
  MessageManager.on(EventEnum.MAP_LEFT, null, () => {
    timer.clear(null, reveal);
    UIManager.show(UIEnum.LOADING);
  });
  MessageManager.on(EventEnum.MAP_SHARP, null, () => reveal(timer.currTimer + PATIENCE));
}

/** A map without anything to press would seem to be broken. */
function reveal(latest: number) {
  if (!UIManager.mainParts.isComplete && timer.currTimer < latest) {
    timer.frameOnce(1, null, reveal, [latest]);
    return;
  }
  UIManager.hide(UIEnum.LOADING);
  MessageManager.event(EventEnum.MAP_SEEN);
}
