/** Measures that skills share. */
export const SkillDataConst = {
  /** Map pixels from where somebody stands to the sides of the box in which he is hit; it is flat, as the ground is. */
  Default_HitOffsetX: 24,
  Default_HitOffsetY: 12,
  /** Degrees by which a sector may miss his middle. */
  Default_HitOffsetAngle: 10,
} as const;
