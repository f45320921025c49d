/*
 * Brings the compass and the dig bar in line with the treasure map model: the first for seeking or
 * waiting, the second for digging. A window that is already shown is left alone, so repeated calls
 * don't open it anew.
 */
import { Global } from '../../../core/Global';
import { AppModule } from '../../../ui/AppModule';
import type { WindowClass } from '../../../ui/UIBase';
import { DigStatus } from '../terms';
import { DigTreasureBarMediator } from './DigTreasureBarMediator';
import { DigTreasureMediator } from './DigTreasureMediator';

function showIf(type: WindowClass, isWanted: boolean) {
  const view = AppModule.getInstance().viewOf(type);
  if (!isWanted) view.hide();
  else if (!view.isShow) view.show();
}

/** The compass or the bar, as the hunt stands now. */
export function showDig() {
  const { treasureMap } = Global.model;
  showIf(DigTreasureMediator, treasureMap.isInSeekOrWait());
  showIf(DigTreasureBarMediator, treasureMap.digStatus === DigStatus.DIGGING);
}
