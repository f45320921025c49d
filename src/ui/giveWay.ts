import { EventEnum } from '../core/EventEnum';
import { GameEnum } from '../core/GameEnum';
import { Global } from '../core/Global';
import { SECOND } from '../core/timeUnits';
import { timer } from '../kit/time/Timer';
import type { UIBase } from './UIBase';
import { UIEnum } from './UIEnum';
import { UIManager } from './UIManager';

/** While one of them shows, its boss is being fought. */
export const bossBars = [UIEnum.BOSS_BLOOD, UIEnum.INVINCIBLE_BOSS_BLOOD] as const;

/** For `registerN` of what stands over the map by itself: a full window hides it with the main screen. */
export function goWithMainScreen(notice: UIBase) {
  const update = () => (notice.getView().visible = !UIManager.mainParts.isCovered);
  notice.subscribe(EventEnum.SHOW_OR_HIDE_MAIN, update);
  update();
}

/**
 * For `registerN` of a notice that may stand long at the right: the bag's prompt needs its place for a moment, foes are to
 * be seen while they are fought, and it goes with the main screen.
 */
export function giveWayToPrompts(notice: UIBase) {
  const update = () => {
    const { autoPlay, fightClock } = Global.model;
    const inFront = [UIEnum.AUTO_USE_PROP, ...bossBars];
    // No event tells that a fight by hand has ended, so it looks again.
    if (fightClock.isOn) timer.once(SECOND, notice, update);
    notice.getView().visible =
      !UIManager.mainParts.isCovered &&
      !fightClock.isOn &&
      autoPlay.myState !== GameEnum.AUTO_FIGHT &&
      !inFront.some((name) => UIManager.isShow(name));
  };
  notice.subscribe(EventEnum.START_AUTO_FIGHT, update);
  notice.subscribe(EventEnum.STOP_AUTO_FIGHT, update);
  notice.subscribe(EventEnum.MAIN_CHAR_FIGHTS, update);
  notice.subscribe(EventEnum.MAIN_CHAR_ATTACKED, update);
  notice.subscribe(EventEnum.GROUND_MARKED, update);
  notice.subscribe(EventEnum.SHOW_OR_HIDE_MAIN, update);
  notice.subscribe(EventEnum.SHOW_MDR, update);
  notice.subscribe(EventEnum.HIDE_MDR, update);
  update();
}
