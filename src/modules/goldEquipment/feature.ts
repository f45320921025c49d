import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { GoldEquipmentProxy } from './GoldEquipmentProxy';
import { GOLD_EQUIPMENT, OTHER_GOLD_EQUIPMENT } from './terms';

export const windows = {
  [GOLD_EQUIPMENT]: async () => (await import('./GoldEquipmentModule')).GoldEquipmentModule,
  [OTHER_GOLD_EQUIPMENT]: async () => (await import('./OtherGoldEquipmentModule')).OtherGoldEquipmentModule,
  [UIEnum.GoldEquipmentActivation]: async () =>
    (await import('./GoldEquipmentActivationMediator')).GoldEquipmentActivationMediator,
};

export const start = () => GoldEquipmentProxy.instance.init();

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    GOLD_EQUIPMENT_UPLEVEL: [];
  }
}
