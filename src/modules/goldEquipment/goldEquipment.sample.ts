import type { WindowSamples } from '../../app/gallery/windowSamples';
import { Node } from '../../kit/display/Node';
import { GoldEquipmentAttributeMediator } from './GoldEquipmentAttributeMediator';
import { goldSystems, GoldEquipmentActivation } from './terms';

export const windowSamples: WindowSamples = {
  [GoldEquipmentActivation]: { params: () => goldSystems[1] },
  GoldEquipmentAttribute: {
    type: GoldEquipmentAttributeMediator,
    params: () => [new Node().addChild(new Node().pos(800, 460)), false],
  },
};
