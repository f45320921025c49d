import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

/** The loading window covers the way from map to map, too. The start-up has it before the features are there. */
export function start() {
  MessageManager.on(EventEnum.MAP_LEFT, null, () => UIManager.show(UIEnum.LOADING));
  MessageManager.on(EventEnum.MAP_SHARP, null, () => UIManager.hide(UIEnum.LOADING));
}
