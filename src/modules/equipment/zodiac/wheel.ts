/** The zodiac's wheel; the layout and the painter of its picture share its measures. */
export const wheel = { width: 690, height: 580, x: 345, y: 268, radius: 204, signs: 12 } as const;

/** The middle of a sign's place: the first at the top, the others clockwise. */
export function placeOnWheel(index: number) {
  const angle = (index / wheel.signs) * 2 * Math.PI;
  return { x: wheel.x + Math.sin(angle) * wheel.radius, y: wheel.y - Math.cos(angle) * wheel.radius };
}
