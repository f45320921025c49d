// Two buttons of the main screen that follow other features.
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { showNotice, hideNotice } from '../../core/notices';
import { timedEvents } from '../../ui/activity/claims';
import { MainId } from '../../ui/activity/terms';

const REWARD_TAKEN = 2;

/** The button of the first top-up goes with the first reward that is taken. */
export function UpdateChargeBtnState(activityId?: string) {
  if (activityId !== MainId.FIRST_TOP_UP) return;
  const { systemPrem } = Global.model;
  const tiers = timedEvents().getActivityPanelInfoByMainId(activityId).subActivityInfo;
  systemPrem.switchSysBtn(GameEnum.ID_RECHARGE, !tiers.some(({ status }) => status === REWARD_TAKEN));
}

/** While their trial runs. */
export function onUpDateElves() {
  if (Global.model.pet.ElvesTrialTime > Global.serverTime) showNotice(GameEnum.NOTICE_BUTTON_9);
  else hideNotice(GameEnum.NOTICE_BUTTON_9);
}
