import type { Contributions } from '../../core/contributions';
import { NoticeAction } from '../../ui/main/noticeButtons';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { NoticeProxy } from './NoticeProxy';

// `TipManager` and the alert are needed before the login: the start-up registers them.
export const windows = {
  [UIEnum.WING_SUIT_TIPS]: async () => (await import('./suits/WingEquioTipMediator')).WingEquioTipMediator,
  [UIEnum.SUIT_TIPS]: async () => (await import('./suits/NorSuitTipsMediator')).NorSuitTipsMediator,
  [UIEnum.SUIT_ACTIVATE_TIP]: async () =>
    (await import('./suits/SuitActivateTipModule')).SuitActivateTipModule,
  [UIEnum.MAP_ENTER_TIP]: async () => (await import('./prompts/MapEnterTipMediator')).MapEnterTipMediator,
  [UIEnum.LOW_HEALTH]: async () =>
    (await import('./prompts/BloodInsufficientMediator')).BloodInsufficientMediator,
  [UIEnum.REWARD_PROMPT]: async () => (await import('./rewardPrompt/RewardPromptModule')).RewardPromptModule,
  [UIEnum.SKILL_TIP]: async () => (await import('./small/SkilltipsMediator')).SkilltipsMediator,
  [UIEnum.USE_ITEM_TIP]: async () => (await import('./small/UseItemTipMediator')).UseItemTipMediator,
  [UIEnum.TEXT_TIP]: async () => (await import('./small/CommonTips')).CommonTips,
  [UIEnum.CHARGE_TIP]: async () => (await import('./small/ChargeTipsMediator')).ChargeTipsMediator,
  [UIEnum.TASK_TIP]: async () => (await import('./small/TaskTip')).TaskTip,
};

export const start = () => NoticeProxy.instance.init();

export const noticeActions: Contributions['noticeActions'] = {
  [NoticeAction.REWARD_PROMPTS]: (button) => {
    if (UIManager.isShow(UIEnum.REWARD_PROMPT)) UIManager.hide(UIEnum.REWARD_PROMPT);
    else UIManager.show(UIEnum.REWARD_PROMPT, button);
  },
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** Closes the question of a tip; with its `tipId`. */
    HIDE_ALERT: [alert: { tipId: number }];
  }
}
