// Angles of a wheel of fortune: degrees, clockwise from the top, where its first sector is.

export const FULL_TURN = 360;

/** The middle of a sector, from the wheel's own. */
export function sectorPlace(index: number, sectors: number, radius: number) {
  const angle = (index / sectors) * 2 * Math.PI;
  return { x: Math.round(Math.sin(angle) * radius), y: Math.round(-Math.cos(angle) * radius) };
}

/** Where a pointer ends that makes so many full turns and then goes on to an angle. */
export function turnedTo(from: number, angle: number, turns: number): number {
  return from + turns * FULL_TURN + ((((angle - from) % FULL_TURN) + FULL_TURN) % FULL_TURN);
}
