/*
 * Ties the escort into the rest of the game: it offers the models, the windows with their gate,
 * the tracker, and answers about the cart. The windows and the tracker are imported only when
 * asked for, while the models come along with this code. `start` sets up the listeners for the
 * server, and `load` asks it for the state.
 */
import { TaskStatusEnum } from '#proto/task';
import { ActivityIds } from '../../core/ActivityIds';
import { TIP_OPENS_AT_LEVEL } from '../../core/commonWords';
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Tracker } from '../../ui/main/MainPart';
import type { WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { LimitActivityEnum } from './terms';
import { ACTIVITY_REWARD, YABIAO } from './terms';
import { YabiaoModel } from './YabiaoModel';
import { YabiaoProxy } from './YabiaoProxy';

export const models = { yabiao: YabiaoModel, yabiaoProxy: YabiaoProxy };

export const windows = {
  [YABIAO]: async () => (await import('./YabiaoModule')).YabiaoModule,
  [ACTIVITY_REWARD]: async () => (await import('./ActivityRewardModule')).ActivityRewardModule,
};

export const escort: Contributions['escort'] = {
  isUnderWay: () => Global.model.yabiao.status === TaskStatusEnum.ACCEPTED,
  cart: (quality) => Global.model.yabiao.yabiaoVos[quality],
  reach: () => Global.model.yabiao.yabiaoConfig.yabiaoDis,
  isHeld: () => Global.model.yabiao.isHeld,
  // Answers at once, so a first call gives undefined and only sends the question; a later call
  // finds what `placeRspd` has stored. While no place is known, each call asks again.
  place() {
    const { yabiao, yabiaoProxy } = Global.model;
    if (!yabiao.biaochePos) yabiaoProxy.getBiaocheInfoRqst();
    return yabiao.biaochePos;
  },
  // Forgets the place, so the next `place()` asks the server afresh.
  found: () => void (Global.model.yabiao.biaochePos = undefined),
  arrived: () => UIManager.show(ACTIVITY_REWARD, LimitActivityEnum.YABIAO),
};

const TIP_NO_ESCORT = 870;

export const windowGates: Contributions['windowGates'] = {
  [YABIAO]() {
    const { daily, tips } = Global.model;
    const { openLv, isBeyondPlayer, isOpen } = daily.huodongVos[ActivityIds.ESCORT];
    // The level comes first: a player whose level is too low hears of that even outside the hours,
    // and gets one tip, not two.
    if (isBeyondPlayer) tips.showTip(TIP_OPENS_AT_LEVEL, null, openLv);
    else if (!isOpen) tips.showTip(TIP_NO_ESCORT);
    return isOpen && !isBeyondPlayer;
  },
};

export const activityRules: Contributions['activityRules'] = {
  [ActivityIds.ESCORT]: {
    left() {
      const { leftCount, status } = Global.model.yabiao;
      // `leftCount` starts at 0, which would read as used up before the server has told; Infinity
      // prevents that.
      return status === undefined ? Infinity : leftCount;
    },
  },
};

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_NORMAL,
    when: () => Global.model.scene.isInYaBiao,
    load: async () => (await import('./YabiaoTrackMediator')).YabiaoTrackMediator,
  },
];

/**
 * Must come before `load`, whose answer would otherwise find no listener.
 */
export const start = () => Global.model.yabiaoProxy.init();
/** The first map must know whether to go on with an escort. */
export const load = () => Global.model.yabiaoProxy.getYabiaoInfoRqst();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    YABIAO_INFO: [];
  }
}
