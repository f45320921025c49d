export const VIPEnum = {
  /** The privilege cards; `ALL` is the three in one purchase. */
  PRIVILEGE_TYPE: { ALL: 0, COPPER: 1, SILVER: 2, GOLD: 3 },
} as const;

const { COPPER, SILVER, GOLD } = VIPEnum.PRIVILEGE_TYPE;

/** What each card allows, by the numbers that features ask for. */
const grants = new Map<number, readonly number[]>([
  [COPPER, [8, 10, 21]],
  [SILVER, [22, 7, 9]],
  [GOLD, [11, 15, 16, 20]],
]);

/** The card that grants a privilege. */
export function cardOf(privilege: number): number | undefined {
  for (const [type, privileges] of grants) if (privileges.includes(privilege)) return type;
  return undefined;
}
