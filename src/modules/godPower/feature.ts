/*
 * Gathers what the god power feature adds to the program: its models, its windows, its start and
 * its entries in shared lists. The declarations at the end merge its types into the shared
 * interfaces, so they follow from the values above.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { GodPowerModel } from './GodPowerModel';
import { GodPowerProxy } from './GodPowerProxy';

export const models = { godPower: GodPowerModel, godPowerProxy: GodPowerProxy };

/**
 * The module's code is imported when a window is first asked for; both windows come from the same
 * import.
 */
export const windows = {
  [UIEnum.GOD_POWER]: async () => (await import('./GodPowerModule')).GodPowerModule,
  [UIEnum.OTHER_GOD_POWER]: async () => (await import('./GodPowerModule')).OtherGodPowerModule,
};

export const start = () => GodPowerProxy.instance.init();

export const itemUses: Contributions['itemUses'] = { M_ShenWei: { gain: () => '威望值：' } };

export const gradeNames: Contributions['gradeNames'] = {
  // A level without a row gives undefined instead of throwing.
  godPower: (level) => Global.model.godPower.godPowerVos[level]?.name,
};

declare module '../../core/EventEnum' {
  interface EventData {
    GOD_POWER_INIT: [];
  }
}
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
