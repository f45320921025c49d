/*
 * Ties the gold recovery to the rest of the program: its models, its window, its start and the
 * types of its events.
 */
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { GoldRecoveryModel } from './GoldRecoveryModel';
import { GoldRecoveryProxy } from './GoldRecoveryProxy';

export const models = { goldRecovery: GoldRecoveryModel, goldRecoveryProxy: GoldRecoveryProxy };

/**
 * The window's code is imported when it is first asked for, not at the start.
 */
export const windows = {
  [UIEnum.GOLD_RECOVERY]: async () => (await import('./GoldRecoveryModule')).GoldRecoveryModule,
};

/**
 * Reads Global.model when called, so the models must be in place by then.
 */
export const start = () => Global.model.goldRecoveryProxy.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
/**
 * An empty tuple means that the event brings no data; listeners read the model instead.
 */
declare module '../../core/EventEnum' {
  interface EventData {
    ZSRECYCLE_EQUIP_COLLECT_INFO: [];
    ZSRECYCLE_EQUIP_COLLECT_RECEIVE: [];
    ZSRECYCLE_BOSS_KILL_INFO: [];
    ZSRECYCLE_HONGBAO_INFO: [];
    ZSRECYCLE_GOLD_RANK_INFO: [];
    /** The guide beside the gold recovery has opened, or closed. */
    RED_PACK: [isGuideOpen: boolean];
  }
}
