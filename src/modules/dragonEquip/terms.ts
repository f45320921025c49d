// What client and realm agree on.
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { replaces } from '../../core/helpers/wearing';
import type { EquipVo } from '../../core/tables/EquipVo';
import type { Outfit } from '../bag/Outfit';

/** The power of the dragon set is that of these pieces and of their active suits. */
export const dragonGear = (outfit: Outfit) => outfit.within(EquipPosEnum.LZ_WUQI, EquipPosEnum.LZ_XIEZI);

/** Whether he has such a piece, or one as good, for each of its slots: he wears it, or it waits in his bag. */
export const fillsAll = (
  piece: Pick<EquipVo, 'posStr' | 'poss' | 'phase'>,
  isWornAt: (slot: number) => boolean,
  spares: readonly Pick<EquipVo, 'posStr' | 'phase'>[],
) =>
  piece.poss.filter(isWornAt).length + spares.filter((spare) => replaces(spare, piece)).length >=
  piece.poss.length;
