import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { CopyResultWindow } from '../../ui/copy/CopyResultWindow';
import { UIBase } from '../../ui/UIBase';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import type { WindowName } from '../../ui/windows';
import { defeatAdvice } from './advice';

/** By then the server has put out, or revived, whoever lay dead at the end of a dungeon. */
const PUT_OUT = 5 * SECOND;

export const windows = {
  [UIEnum.RELIVE]: async () => (await import('./ReliveModule')).ReliveModule,
};

export const defeat: Contributions['defeat'] = { advice: defeatAdvice };

/** Tells how a dungeon has ended, and sees to the dead when it closes: until then they have nothing to choose. */
let result: UIBase | undefined;
let offered: WindowName = UIEnum.RELIVE;

function offerRevival() {
  const { currentMap, curCopy } = Global.model.scene;
  if (currentMap?.copyType === GameEnum.MAP_COPY_TYPE_FAMILY_FENGMO || result?.isShow) return;
  // Without it nobody could revive, and the keys do nothing for the dead.
  if (Global.hideUI) UIManager.swapMainUI();
  offered = curCopy?.reviveWindow ?? UIEnum.RELIVE;
  UIManager.show(offered);
}

function offerLate() {
  const { scene, user } = Global.model;
  if (user.death && !scene.isHideMainByUI) offerRevival();
}

function withdraw() {
  timer.clear(null, offerLate);
  UIManager.hide(offered);
}

export function start() {
  MessageManager.on(EventEnum.MAIN_CHAR_DIED, null, offerRevival);
  // A dungeon, a teleport or the revival has taken the player away from where he died.
  for (const event of [EventEnum.SWITCH_MAP, EventEnum.LEAD_RELIVE]) MessageManager.on(event, null, withdraw);
  MessageManager.on(UIBase.SHOW, null, (window: UIBase) => {
    if (!(window instanceof CopyResultWindow && window.endsDungeon)) return;
    result = window;
    withdraw();
  });
  MessageManager.on(UIBase.HIDE, null, (window: UIBase) => {
    if (window === result) timer.once(PUT_OUT, null, offerLate);
  });
}

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
