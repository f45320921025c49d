import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { ShenqiModel } from './ShenqiModel';
import { ShenqiProxy } from './ShenqiProxy';

export const models = { shenqi: ShenqiModel, shenqiProxy: ShenqiProxy };

export const windows = {
  [UIEnum.SHENQI]: async () => (await import('./ShenqiModule')).ShenqiModule,
};

export const start = () => ShenqiProxy.instance.init();

export const enter = () => ShenqiProxy.instance.getArtifactInfo();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** True when the first artefact was activated: the wait for its online reward begins. */
    SHENQI_ACTIVE: [startsClock: boolean];
  }
}
