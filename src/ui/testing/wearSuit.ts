import { ItemContainerTypeEnum } from '#proto/item';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';

/** For a sample: the player has put on all pieces of a suit. */
export function wearSuit(suitId: number) {
  const { props } = Global.model;
  const taken = new Set<number>();
  const pieces = props.getSuitvoById(suitId)!.equipIds.map((id) => {
    const position = props.getEquipVoById(id)!.poss.find((slot) => !taken.has(slot))!;
    taken.add(position);
    return Object.assign(itemInfo(id), { position, realId: `worn${position}` });
  });
  props.fill(ItemContainerTypeEnum.HeroEquip1, pieces);
}
