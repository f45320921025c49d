// The eye looks down on the ground at 45 degrees and sees no perspective. A ground point lands on its map
// pixel; a unit of height raises a point by FORESHORTEN pixels, and a map pixel down the screen is
// 1 / FORESHORTEN units of true depth.
export const FORESHORTEN = Math.SQRT1_2;

/** Towards the sun: from the left, a little in front. x right, y away from the eye, z up. */
export const SUN = (() => {
  const [x, y, z] = [-0.6, -0.25, 0.85];
  const length = Math.hypot(x, y, z);
  return { x: x / length, y: y / length, z: z / length };
})();

/** Where the shadow of a point one screen pixel above the ground falls, in map pixels. */
export const SHADOW = { x: -SUN.x / SUN.z / FORESHORTEN, y: SUN.y / SUN.z };
