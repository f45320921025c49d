// What client and realm agree on.
import type { TbLegendEquipRelation } from './tables';

/** Its windows. */
export const LEGEND_TIP = 'Tipscommon_legend';
export const LEGEND_SUIT_TIP = 'Tipscommon_legendSuits';
export const LegendSuitActiveTip = 'SuitActivateTip_legend';

/** The `type` of the suits' and the relations' rows. */
export const LegendEquipSuitTypeEnum = { NONE: 0, ALL: 1, LEFT: 2, RIGHT: 3 } as const;

/** The quality steps that have suits. A piece is activated at the first. */
export const LEGEND_STEPS = [3, 4, 5, 6] as const;
export const FIRST_STEP = LEGEND_STEPS[0];

/** The slots' numbers lie above it. */
export const SLOT_BASE = 200;

/** The `type` of the answer to an activation or a raise. */
export const ANSWERS_RAISE = 1;

export function suitTypeOf(relations: Record<string, TbLegendEquipRelation>, slot: number): number {
  const { ALL, NONE } = LegendEquipSuitTypeEnum;
  return (
    Object.values(relations).find(({ type, place }) => type !== ALL && place.includes(slot))?.type ?? NONE
  );
}
