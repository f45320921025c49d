import type { SC691_SandCityInfo } from '#proto/sandcity';
import { ActivityIds } from '../../core/ActivityIds';
import type { Contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { CopyKinds } from '../../ui/copy/CopyBase';
import type { Tracker } from '../../ui/main/MainPart';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UnaskedQuestion } from '../../ui/UnaskedQuestion';
import { ShobakModel } from './ShobakModel';
import { ShobakProxy } from './ShobakProxy';
import { SiegeCopy } from './SiegeCopy';
import { shobakTables } from './tables';
import { ShobakTip } from './terms';

export const models = { shobak: ShobakModel, shobakProxy: ShobakProxy };
export const tables = shobakTables;

export const windows = {
  [UIEnum.SHOBAK_SHOW]: async () => (await import('./ShobakShowModule')).ShobakShowModule,
};

export const pages = {
  ShobakActRewardMediator: async () => (await import('./ShobakActRewardMediator')).ShobakActRewardMediator,
};

export const copyKinds: CopyKinds = { [GameEnum.MAP_COPY_TYPE_SHOBAK]: SiegeCopy };

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_SHOBAK,
    when: () => !!Global.model.shobak.nowShobakHuodong,
    load: async () => (await import('./ShobakTrackMediator')).ShobakTrackMediator,
  },
];

export const entryConditions: Contributions['entryConditions'] = {
  checkEnterSandCityMine: {
    isMet() {
      const { familyId } = Global.model.user.data.commonData;
      return !!familyId && familyId !== '0' && familyId === Global.model.shobak.familyId;
    },
  },
};

export const activityRules: Contributions['activityRules'] = {
  [ActivityIds.SIEGE]: { tellsWhenClosed: true, isForGuilds: true },
  [ActivityIds.SIEGE_AGAIN]: { tellsWhenClosed: true, isForGuilds: true },
};

/** It comes before who speaks next: while the story plays with him, there always is one. He may have claimed his reward before. */
const isOver = new UnaskedQuestion(ShobakTip.OVER, {
  isOfStory: true,
  isDue: () => !!Global.model.shobak.reward,
});
/** The siege may end while he reads something else, or is about to answer another question. */
export const serverQuestions: Contributions['serverQuestions'] = {
  [ShobakTip.OVER]: (words) => isOver.raise(() => Global.model.tips.showTip(ShobakTip.OVER, null, ...words)),
};

export const start = () => ShobakProxy.instance.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    SHOBAK_TRACK_INFO: [];
    SHOBAK_SHOW_INFO: [reply: SC691_SandCityInfo];
    SHOBAK_REWARD_INFO: [rowId: number, claimable: number, claimed: number];
  }
}
