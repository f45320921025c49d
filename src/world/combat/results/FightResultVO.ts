import type { AttackResultData } from '#proto/common';
import type { SC351_UseSkill } from '#proto/skill';

/** How a blow moves its target. */
export const FlyType = { REPEL: 3, HIT_FLY: 4, LINE: 5, LINE_FLY: 6 } as const;

/** Without a point these would throw their target off the map: they count as plain hits then. */
const LEADS_TO_POINT: readonly number[] = [FlyType.REPEL, FlyType.HIT_FLY, FlyType.LINE];

/** What a result did to one entity, kept until the display reaches the moment of the blow. It reads the message. */
export class FightResultVO {
  constructor(
    private readonly _message: SC351_UseSkill,
    private readonly _element: AttackResultData,
    readonly isMainCharSource: boolean,
  ) {}

  get targetId(): string {
    return this._element.id;
  }
  get sourceId(): string {
    return this._message.id;
  }
  get skillId(): string {
    return this._message.skillId;
  }
  get buffId(): string {
    return this._message.buffId;
  }
  get trapId(): string {
    return this._message.trapId;
  }

  /** It tells of the caster's own side, and is no hit. */
  get isSource(): boolean {
    return this._element.status === 0;
  }
  get death(): boolean {
    return this._element.death;
  }

  /** A `FlyType`; 0 for a point without one, −1 without either. */
  get flyType(): number {
    const { type, point } = this._element;
    return point || (type && !LEADS_TO_POINT.includes(type)) ? type : -1;
  }

  /** Where the target is moved to, in map pixels. */
  get x(): number {
    return this._element.point?.x ?? -1;
  }
  get y(): number {
    return this._element.point?.y ?? -1;
  }
}
