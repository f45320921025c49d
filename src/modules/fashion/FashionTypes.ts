// What the client and the realm agree on.
import { GameEnum } from '../../core/GameEnum';
import { SetType } from '../../core/SetType';

export const FashionTypes = {
  MAIN_TYPE: { FASHION: 1, WEAPON: 2, TITLE: 3, WING: 4, HORSE: 5 },
  /** Ascending: they are compared. */
  STATUS: { NOT_HAVE: 0, NOT_ACTIVE: 1, NOT_WEAR: 2, WEAR: 3 },
  PROMOTE_TYPE: { NOT_PROMOTE: 0, CAN_PROMOTE: 1 },
  WEAR_TYPE: { WEAR: 1, TAKE_OFF: 2 },
} as const;

/** Where a look comes from. The numbers travel as `fashionType`. */
export const GuiseType = { ZS_EQUIP: 0, FASHION: 1 } as const;

const { FASHION, WEAPON, TITLE } = FashionTypes.MAIN_TYPE;

/** By the kind of appearances: the player's switch that hides it from everybody. */
export const visibility: Readonly<Record<number, number | undefined>> = {
  [FASHION]: SetType.keys.FASHION_CLOTH_VISIBLE,
  [WEAPON]: SetType.keys.FASHION_WEAPON_VISIBLE,
};

/** The window's tabs in their order. A tab's system is also the link that opens it. */
export const fashionTabs = [
  { kind: FASHION, system: 23_131 },
  { kind: WEAPON, system: 23_132 },
  { kind: TITLE, system: 23_133 },
] as const;

export const FASHION_SYSTEM = GameEnum.ID_FASHION;
export const GUISE_DOT = 'Equipment_Guise';

/** Whether there is a step above a level: that which activates the appearance, or a star. */
export const hasStepAbove = ({ strength }: { strength: number }, level: number) =>
  !level || strength === FashionTypes.PROMOTE_TYPE.CAN_PROMOTE;
