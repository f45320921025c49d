import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { GoldEquipmentProxy } from './GoldEquipmentProxy';

export const windows = {
  [UIEnum.GOLD_EQUIPMENT]: async () => (await import('./GoldEquipmentModule')).GoldEquipmentModule,
  [UIEnum.OTHER_GOLD_EQUIPMENT]: async () =>
    (await import('./OtherGoldEquipmentModule')).OtherGoldEquipmentModule,
  [UIEnum.GoldEquipmentActivation]: async () =>
    (await import('./GoldEquipmentActivationMediator')).GoldEquipmentActivationMediator,
};

export const start = () => GoldEquipmentProxy.instance.init();

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
