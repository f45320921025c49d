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

const placesOf = (rebirths: number, slots: readonly number[]): Place[] =>
  wornSlots(rebirths, slots).map((slot) => ({ rebirths, slot }));

/** The lowest slot that is ready, at the highest rebirth level that has one. */
export function findLuckDot(slots: readonly number[]): Place | undefined {
  return rebirthLevels()
    .reverse()
    .flatMap((rebirths) => placesOf(rebirths, slots))
    .find((place) => canRaiseLuck(place));
}

/** Of the slots of a rebirth level that are ready, the one with the least luck: there the next level costs least. */
export const leastLucky = (rebirths: number, slots: readonly number[]): number | undefined =>
  placesOf(rebirths, slots)
    .filter((place) => canRaiseLuck(place))
    .sort((a, b) => luckOf(a) - luckOf(b))[0]?.slot;

export const luckPower = (rebirths: number, slots: readonly number[]) =>
  placesOf(rebirths, slots).reduce(
    (sum, place) => sum + powerOf(luckRow(place, luckOf(place))?.propertys0 ?? []),
    0,
  );
