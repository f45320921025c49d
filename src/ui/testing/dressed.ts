import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import type { WindowSample } from '../../app/gallery/windowSamples';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';

/** The piece of the lowest grade for each slot, or of the highest. */
export const Outfit = { PLAIN: 1, BEST: -1 } as const;
type Outfit = (typeof Outfit)[keyof typeof Outfit];

const itemContainerType = ItemContainerTypeEnum.HeroEquip1;

/** For every slot that is there before a rebirth. */
export function outfitOf(kind: Outfit): ItemInfo[] {
  const pieces = Object.values(Global.model.props.equipVos)
    .filter(({ rct, poss }) => !rct && poss[0])
    .sort((a, b) => kind * (a.phase - b.phase));
  const slots = [...new Set(pieces.flatMap(({ poss }) => poss))];
  return slots.map((position) => {
    const { id } = pieces.find(({ poss }) => poss.includes(position))!;
    return Object.assign(itemInfo(id), { itemContainerType, position, realId: `worn_${position}` });
  });
}

/** For a sample of what shows what he wears: elsewhere he wears nothing. */
export const dressed = (kind: Outfit) =>
  ({
    withoutRealm: true,
    params: () => Global.model.props.fill(itemContainerType, outfitOf(kind)),
  }) satisfies WindowSample;
