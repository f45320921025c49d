/*
 * Connects the tips to the rest of the program: a table from window key to a loader, a start hook,
 * and the handler of one notice button. A loader imports its window's module only when it is
 * called, so an entry here does not load that window by itself. The module declarations at the end
 * extend `Windows` and `EventData`, so that code elsewhere is typed against this table and the
 * event.
 */
import type { Contributions } from '../../core/contributions';
import { NoticeAction } from '../../ui/main/noticeButtons';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { NoticeProxy } from './NoticeProxy';
import {
  MAP_ENTER_TIP,
  LOW_HEALTH,
  TEXT_TIP,
  SUIT_TIPS,
  SKILL_TIP,
  USE_ITEM_TIP,
  REWARD_PROMPT,
} from './terms';

// `TipManager` and the alert are needed before the login: the start-up registers them.
export const windows = {
  [UIEnum.WING_SUIT_TIPS]: async () => (await import('./suits/WingEquioTipMediator')).WingEquioTipMediator,
  [SUIT_TIPS]: async () => (await import('./suits/NorSuitTipsMediator')).NorSuitTipsMediator,
  [UIEnum.SUIT_ACTIVATE_TIP]: async () =>
    (await import('./suits/SuitActivateTipModule')).SuitActivateTipModule,
  [MAP_ENTER_TIP]: async () => (await import('./prompts/MapEnterTipMediator')).MapEnterTipMediator,
  [LOW_HEALTH]: async () => (await import('./prompts/BloodInsufficientMediator')).BloodInsufficientMediator,
  [REWARD_PROMPT]: async () => (await import('./rewardPrompt/RewardPromptModule')).RewardPromptModule,
  [SKILL_TIP]: async () => (await import('./small/SkilltipsMediator')).SkilltipsMediator,
  [USE_ITEM_TIP]: async () => (await import('./small/UseItemTipMediator')).UseItemTipMediator,
  [TEXT_TIP]: async () => (await import('./small/CommonTips')).CommonTips,
};

export const start = () => NoticeProxy.instance.init();

export const noticeActions: Contributions['noticeActions'] = {
  [NoticeAction.REWARD_PROMPTS]: (button) => {
    // One button does both: a second press closes the list. `button` is handed on only when it
    // opens.
    if (UIManager.isShow(REWARD_PROMPT)) UIManager.hide(REWARD_PROMPT);
    else UIManager.show(REWARD_PROMPT, button);
  },
};

declare module '../../ui/UIEnum' {
  // Taken from the table's own type, so a new entry above needs no change here.
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** Closes the question of a tip; with its `tipId`. */
    HIDE_ALERT: [alert: { tipId: number }];
  }
}
