/** How a blow moves its target. */
export const FlyType = { REPEL: 3, HIT_FLY: 4, LINE: 5, LINE_FLY: 6 } as const;

/** What a result did to one entity, kept until the display reaches the moment of the blow. */
export class FightResultVO {
  targetId = '';
  sourceId = '';
  skillId = '';
  buffId = '';
  trapId = '';
  /** It tells of the caster's own side, and is no hit. */
  isSource = true;
  death = false;
  /** A `FlyType`; 0 for a point without one, −1 without either. */
  flyType = -1;
  /** Where the target is moved to, in map pixels. */
  x = -1;
  y = -1;
  isMainCharSource = true;
}
