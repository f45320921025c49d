import { EventEnum } from '../core/EventEnum';
import type { UIBase } from './UIBase';
import { UIEnum } from './UIEnum';
import { UIManager } from './UIManager';

/**
 * For `registerN` of a notice that may stand long at the right: the bag's prompt needs its place for a moment, and it goes
 * with the main screen.
 */
export function giveWayToPrompts(notice: UIBase) {
  const update = () => {
    const isWanted = UIManager.isShow(UIEnum.AUTO_USE_PROP) || UIManager.mainParts.isCovered;
    notice.getView().visible = !isWanted;
  };
  notice.subscribe(EventEnum.SHOW_OR_HIDE_MAIN, update);
  notice.subscribe(EventEnum.SHOW_MDR, update);
  notice.subscribe(EventEnum.HIDE_MDR, update);
  update();
}
