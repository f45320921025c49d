/** The circle on the page's stage on which the slots stand; its picture is painted around it. */
export const RUNE_RING = { x: 295, y: 262, radius: 196 } as const;

/** The middle of one of so many slots; the first stands at the top. */
export function ringPlace(index: number, count: number): [x: number, y: number] {
  const angle = (2 * Math.PI * index) / count;
  return [RUNE_RING.x + RUNE_RING.radius * Math.sin(angle), RUNE_RING.y - RUNE_RING.radius * Math.cos(angle)];
}
