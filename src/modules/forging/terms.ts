// The rules of forging that client and realm agree on.
import type { Attribute } from '../../core/attributes/AttributeModel';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import type { TbForigingUpstarVo } from './tables';

/** Windows that no other feature opens. */
export const FORGING_TIPS = 'Forging_tips';
export const FORGING_SUPER_STAR = 'Forging_superStar';

const { baseEquipPos, zhuxianEquipPos, shejiEquipPos } = EquipPosEnum;

/** The systems that open the window and its tabs. */
export const forgingSystems = {
  window: 16_100,
  strengthen: 16_101,
  castingSoul: 16_102,
  star: 16_103,
  luck: 16_104,
  synthesis: 16_105,
} as const;

/** The place of its tab, as links and jumps count them. */
export const SYNTHESIS_PAGE = 5;

/** In the order in which the messages list them. */
export const forgedSlots: readonly number[] = [...baseEquipPos, ...zhuxianEquipPos, ...shejiEquipPos];

/** The `type` of a star's request and of its answer. */
export const StarType = { NORMAL: 0, SUPER: 1 } as const;

/** From a rebirth row's caps, one for each kind of suit; 0 where it names none. */
export function capOf(caps: string | undefined, slot: number): number {
  const suitType = EquipPosEnum.getEquipSuitType(slot) ?? 0;
  return parseInt(caps?.split(';')[suitType - 1] ?? '', 10) || 0;
}

/** Whether all slots of a suit have come to a tier; `levelAt` is 0 for a slot that wears nothing. */
export function reachesTier(
  { suitType, threshold }: { readonly suitType: number; readonly threshold: number },
  levelAt: (slot: number) => number,
): boolean {
  return !!EquipPosEnum.getEquipSuit(suitType)?.every((slot) => levelAt(slot) >= threshold);
}

/** Whether a worn piece is good enough for stars. */
export function takesStars(template?: { readonly poss: readonly number[]; readonly quality: number }) {
  return !!template && EquipPosEnum.checkShowStarTip(template.poss[0], template.quality);
}

/** What reaching a star takes: goods, and `count` spare pieces of exactly that quality. */
export interface StarPrice {
  readonly kinds: string;
  readonly params: string;
  readonly quality: number;
  readonly count: number;
}

/** The star that comes next; nothing for a super star that would pass the normal one. */
export function nextStar(type: number, star: number, superStar: number): number | undefined {
  if (type !== StarType.SUPER) return star + 1;
  return superStar < star ? superStar + 1 : undefined;
}

export function starPrice(row: TbForigingUpstarVo, type: number): StarPrice {
  const [kinds, params, pieces] =
    type === StarType.SUPER
      ? [row.consumeMagicSuper, row.consumeParamSuper, row.consumeEquipSuper]
      : [row.consumeMagic, row.consumeParam, row.consumeEquip];
  const [quality = 0, count = 0] = pieces.split(',').map((number) => parseInt(number, 10) || 0);
  return { kinds, params, quality, count };
}

const whole = (attribute?: Attribute) => Math.trunc(attribute?.value ?? 0) || 0;

/** The basic attributes of a star, raised by those of the super star. */
export function starBase(row?: TbForigingUpstarVo, superRow?: TbForigingUpstarVo): Attribute[] {
  return (row?.propertys0 ?? []).map((one) => ({
    key: one.key,
    value: whole(one) + (superRow?.getPropertyValue(superRow.propertysSuper0, one.key) ?? 0),
  }));
}

/** The attribute that a star has of its own; `isRaised` once the super star has reached it. */
export function starOwn(row: TbForigingUpstarVo | undefined, isRaised: boolean): Attribute[] {
  const own = row?.propertys1[0];
  return own ? [{ key: own.key, value: whole(own) + (isRaised ? whole(row.propertysSuper1[0]) : 0) }] : [];
}
