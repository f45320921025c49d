/*
 * Gives the gallery one window sample, whose parameters put a bare 40 by 40 node on the HUD layer
 * and pass it as `item`.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Node } from '../../kit/display/Node';
import { layers } from '../../ui/layers';
import { PlayerPkStateMediator } from './player/PlayerPkStateMediator';

const button = new Node().pos(120, 90).size(40, 40);

export const windowSamples: WindowSamples = {
  PkModes: {
    type: PlayerPkStateMediator,
    withoutRealm: true,
    params: () => ({ item: layers.layHudContainer.addChild(button) }),
  },
};
