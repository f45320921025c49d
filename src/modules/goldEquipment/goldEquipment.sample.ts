/*
 * Supplies the gallery with parameters for two windows and with a made-up server message about the
 * first two sets. The message takes its types and ids from the sets in the model, so these must
 * exist before `told` is called.
 */
import { create } from '@bufbuild/protobuf';
import { SC2800_JinShenInfoSchema } from '#proto/jinshen';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { Global } from '../../core/Global';
import { Node } from '../../kit/display/Node';
import { Outfit, outfitOf } from '../../ui/testing/dressed';
import { GoldEquipmentAttributeMediator } from './GoldEquipmentAttributeMediator';
import { goldSystems, GoldEquipmentActivation } from './terms';

export const windowSamples: WindowSamples = {
  [GoldEquipmentActivation]: { params: () => goldSystems[1] },
  GoldEquipmentAttribute: {
    type: GoldEquipmentAttributeMediator,
    // `addChild` gives back the child, so the window gets a node that stands at 800, 460 inside a
    // parent.
    params: () => [new Node().addChild(new Node().pos(800, 460)), false],
  },
};

/** The first set has risen twice, and has three pieces with stars; the second has risen once. */
export const told: Told = () => {
  const [first, second] = Global.model.goldEquipment.goldEquipmentArr;
  const equipInfo = outfitOf(Outfit.PLAIN)
    .filter(({ position }) => EquipPosEnum.COMMON_EQUIP_POS_LIST.includes(position))
    .slice(0, 3)
    .map(({ id, position }, i) => ({ type: first.type, pos: position, equipID: id, star: i + 1 }));
  // The levels of a kind have ids in a row, so the first id plus 2 is the level two steps higher.
  return [create(SC2800_JinShenInfoSchema, { equipInfo, ids: [first.id + 2, second.id + 1] })];
};
