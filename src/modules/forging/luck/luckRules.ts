import { Global } from '../../../core/Global';
import { powerOf } from '../../../core/tables/derived';
import type { Place } from '../SlotChooser';
import { holdsAll, rebirthLevels, slotsOfKeys, wornSlots } from '../worn';

export const luckSlots = () => slotsOfKeys(Global.model.tabBase.forgingLucks, 1);

export const luckOf = ({ rebirths, slot }: Place) => Global.model.equipStrengThen.getLuckLv(rebirths, slot);

export const luckRow = ({ rebirths, slot }: Place, lv: number) =>
  Global.model.equipStrengThen.getLuckVo(rebirths, slot, lv);

/** Whether there is a next level, and the player can pay for it. */
export function canRaiseLuck(place: Place, showTip = false): boolean {
  const next = luckRow(place, luckOf(place) + 1);
  return !!next && holdsAll(next.parameterStr, next.materialsPar, showTip);
}

/** The lowest slot that is ready, at the highest of the rebirth levels that has one. */
export function findLuckDot(slots: readonly number[], levels = rebirthLevels()): Place | undefined {
  return levels
    .toReversed()
    .flatMap((rebirths) => wornSlots(rebirths, slots).map((slot) => ({ rebirths, slot })))
    .find((place) => canRaiseLuck(place));
}

export const luckPower = (rebirths: number, slots: readonly number[]) =>
  wornSlots(rebirths, slots)
    .map((slot) => ({ rebirths, slot }))
    .reduce((sum, place) => sum + powerOf(luckRow(place, luckOf(place))?.propertys0 ?? []), 0);
