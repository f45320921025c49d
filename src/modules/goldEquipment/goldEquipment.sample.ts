import type { WindowSamples } from '../../app/gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Node } from '../../kit/display/Node';
import { UIEnum } from '../../ui/UIEnum';
import { GoldEquipmentAttributeMediator } from './GoldEquipmentAttributeMediator';

export const windowSamples: WindowSamples = {
  [UIEnum.GoldEquipmentActivation]: { params: () => GameEnum.ID_GOLD_EQUIPMENT_2 },
  GoldEquipmentAttribute: {
    type: GoldEquipmentAttributeMediator,
    params: () => [new Node().addChild(new Node().pos(800, 460)), false],
  },
};
