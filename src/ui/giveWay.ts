import { EventEnum } from '../core/EventEnum';
import type { UIBase } from './UIBase';
import { UIEnum } from './UIEnum';
import { UIManager } from './UIManager';

/** For `registerN` of a notice that may stand long at the right: the bag's prompt needs its place for a moment. */
export function giveWayToPrompts(notice: UIBase) {
  const update = () => void (notice.getView().visible = !UIManager.isShow(UIEnum.AUTO_USE_PROP));
  notice.subscribe(EventEnum.SHOW_MDR, update);
  notice.subscribe(EventEnum.HIDE_MDR, update);
  update();
}
