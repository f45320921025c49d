/*
 * Adds the ladder of systems to the game: its models, its two windows and its button on the main
 * screen. `hasButton` decides whether the button is there, both for the main screen and for the
 * watcher that `start` sets up. That watcher asks the main screen to look again when the answer
 * may have changed.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { DisplayFlag, hasDisplayFlag, type MainPart } from '../../ui/main/MainPart';
import type { WindowsOf } from '../../ui/UIEnum';
import { PushActivityModel } from './PushActivityModel';
import { PushActivityProxy } from './PushActivityProxy';
import { PUSH_ACTIVITY, PUSH_ACTIVITY_AWARD } from './terms';

export const models = { pushActivity: PushActivityModel, pushActivityProxy: PushActivityProxy };

export const windows = {
  [PUSH_ACTIVITY]: async () => (await import('./PushActivityModule')).PushActivityModule,
  [PUSH_ACTIVITY_AWARD]: async () => (await import('./PushActivityTipMediator')).PushActivityTipMediator,
};

function hasButton(): boolean {
  const { pushActivity } = Global.model;
  const isWanted = pushActivity.isShowBtn() || hasDisplayFlag(DisplayFlag.PUSH_ACTIVITY_ALWAYS);
  // Even the flag that always wants the button needs a row to show: one not reached yet or one
  // with a waiting reward.
  return isWanted && !!(pushActivity.getCurTask() ?? pushActivity.getFirstNotReceived());
}

export const mainParts: MainPart[] = [
  {
    load: async () => (await import('./PushActivityBtnMediator')).PushActivityBtnMediator,
    stepsBack: true,
    flag: DisplayFlag.PUSH_ACTIVITY,
    when: hasButton,
  },
];

export function start() {
  Global.model.pushActivityProxy.init();
  // Remembers the last answer, so that the many task updates raise the event only when the button
  // has to appear or go.
  let hadButton = false;
  const look = () => {
    if (hadButton === hasButton()) return;
    hadButton = !hadButton;
    MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
  };
  MessageManager.on(EventEnum.UPDATE_TASK, null, look);
  MessageManager.on(EventEnum.PUSH_ACT_AWARD_RESULT, null, () =>
    MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN),
  );
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /**
     * The empty tuple means that the event carries no data; listeners ask the model.
     */
    PUSH_ACT_AWARD_RESULT: [];
  }
}
