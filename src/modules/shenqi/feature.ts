import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import type { WindowsOf } from '../../ui/UIEnum';
import { UnaskedQuestion } from '../../ui/UnaskedQuestion';
import { ShenqiModel } from './ShenqiModel';
import { ShenqiProxy } from './ShenqiProxy';
import { shenqiTabBase } from './tables';
import { NOTICE_BUTTON_10, SHENQI, TIP_WITHIN_REACH } from './terms';

export const models = { shenqi: ShenqiModel, shenqiProxy: ShenqiProxy };
export const tables = shenqiTabBase;

export const windows = {
  [SHENQI]: async () => (await import('./ShenqiModule')).ShenqiModule,
};

export function start() {
  ShenqiProxy.instance.init();
  const withinReach = new UnaskedQuestion(TIP_WITHIN_REACH);
  MessageManager.on(EventEnum.VIP_LEVEL_TOLD, null, (vipLv) =>
    withinReach.raise(() => Global.model.shenqi.offerAt(vipLv)),
  );
}

export const enter = () => ShenqiProxy.instance.getArtifactInfo();

export const noticeClocks: Contributions['noticeClocks'] = {
  [NOTICE_BUTTON_10]: { end: () => Global.model.shenqi.rewardEnd, isWait: true },
};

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
    SHENQI_INFO: [];
    SHENQI_ACTIVE: [];
    SHENQI_ONLINE_REWARD: [];
  }
}
