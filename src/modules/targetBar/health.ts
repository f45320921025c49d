export interface Health {
  readonly curHp: number;
  readonly maxHp: number;
}

/** From 0 to 1; who has no most has nothing. */
export const shareOf = ({ curHp, maxHp }: Health) =>
  maxHp > 0 ? Math.min(Math.max(curHp / maxHp, 0), 1) : 0;

/** Whole percent; the living never read as 0. */
export const percentOf = (health: Health) =>
  Math.max(Math.round(shareOf(health) * 100), health.curHp > 0 ? 1 : 0);

/** Health cut into equal layers: how many are begun, and how full the topmost of them is. */
export function layersOf(health: Health, count: number): { left: number; share: number } {
  const layers = shareOf(health) * Math.max(count, 1);
  // Three fifths of five layers are three, whatever the last digit of the product.
  const left = layers > 0 ? Math.max(1, Math.ceil(layers - 1e-9)) : 0;
  return { left, share: left ? Math.min(layers - left + 1, 1) : 0 };
}
