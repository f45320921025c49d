import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { activityRule } from './activityRules';
import type { HuodongTempVo } from './HuodongTempVo';

const PERIOD = 10_000;
/** Activities open on whole minutes: the passes fall a second behind these. */
const FIRST_SECOND = 61;

/** Looks every ten seconds which timed activities have a button on the main screen, and announces their starts. */
export class DailyLogicManager {
  private _isRunning = false;

  startDailyCheck(isForce = false) {
    if (this._isRunning && !isForce) return;
    this._isRunning = true;
    MessageManager.on(EventEnum.SERVER_TIME_LEAPT, this, this.startDailyCheck, [true]);
    timer.clearAll(this);
    this.pass();
    timer.once((FIRST_SECOND - new Date(Global.serverTime).getSeconds()) * SECOND, this, this.passFromNowOn);
  }

  stopDailyCheck() {
    if (!this._isRunning) return;
    this._isRunning = false;
    MessageManager.off(EventEnum.SERVER_TIME_LEAPT, this, this.startDailyCheck);
    timer.clearAll(this);
    for (const id of Object.keys(Global.model.daily.huodongVos)) hideButton(id);
  }

  private passFromNowOn() {
    this.pass();
    timer.loop(PERIOD, this, this.pass);
  }

  private pass() {
    Object.values(Global.model.daily.huodongVos).forEach(check);
  }
}

const hideButton = (id: string) => MessageManager.event(EventEnum.ACTIVITY_PRE_ICON_HIDE, [id]);

/** An evening's chapter leads him. A main line that never rests would keep all news from him. */
function isInChapter(): boolean {
  const { mainTaskRests, taskVos } = Global.model.user;
  return !mainTaskRests && Object.values(taskVos).some(({ isSequel }) => isSequel);
}

/** Within a chapter its button tells enough where it has one. To who lacks the guild that it needs, it is no news. */
const isNews = ({ id, showTip, showBtn, lacksGuild }: HuodongTempVo) =>
  showTip && !lacksGuild && (!showBtn || !!activityRule(id).hasNoButton || !isInChapter());

function check(activity: HuodongTempVo) {
  const { id } = activity;
  if (activity.isBeyondPlayer || activity.isDone) return hideButton(id);
  if (!activityRule(id).hasNoButton) checkButton(activity);
  const hasJustBegun = activity.isOpen && Global.serverTime - activity.openTime <= PERIOD;
  if (hasJustBegun && isNews(activity)) UIManager.show(UIEnum.ACTIVITY_PUSH, id);
}

function checkButton({ id, showBtn }: HuodongTempVo) {
  if (showBtn && !Global.model.daily.serverCloseStatus.has(id))
    return MessageManager.event(EventEnum.ACTIVITY_PRE_ICON_SHOW, [id]);
  hideButton(id);
  MessageManager.event(EventEnum.NEW_ACTIVITY_CLOSE, [id]);
}
