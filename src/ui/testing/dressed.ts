import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import type { WindowSample } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';

/** The piece of the lowest grade for each slot, or of the highest. */
export const Outfit = { PLAIN: 1, BEST: -1 } as const;
type Outfit = (typeof Outfit)[keyof typeof Outfit];

const itemContainerType = ItemContainerTypeEnum.HeroEquip1;
const worn = (id: string, position: number): ItemInfo =>
  Object.assign(itemInfo(id), { itemContainerType, position, realId: `worn_${position}` });

/** For every slot that is there before a rebirth. */
export function outfitOf(kind: Outfit): ItemInfo[] {
  const pieces = Object.values(Global.model.props.equipVos)
    .filter(({ rct, poss }) => !rct && poss[0])
    .sort((a, b) => kind * (a.phase - b.phase));
  const slots = [...new Set(pieces.flatMap(({ poss }) => poss))];
  return slots.map((position) => worn(pieces.find(({ poss }) => poss.includes(position))!.id, position));
}

/** For a sample: the player has put on all pieces of a suit. */
export function wearSuit(suitId: number) {
  const { props } = Global.model;
  const taken = new Set<number>();
  const pieces = props.getSuitvoById(suitId)!.equipIds.map((id) => {
    const position = props.getEquipVoById(id)!.poss.find((slot) => !taken.has(slot))!;
    taken.add(position);
    return worn(id, position);
  });
  props.fill(itemContainerType, pieces);
}

/** For a sample of what shows what he wears: elsewhere he wears nothing. */
export const dressed = (kind: Outfit) =>
  ({
    withoutRealm: true,
    params: () => Global.model.props.fill(itemContainerType, outfitOf(kind)),
  }) satisfies WindowSample;
