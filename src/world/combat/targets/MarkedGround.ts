import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import { MessageManager } from '../../../core/MessageManager';
import { Single, single } from '../../../core/single';
import { timer } from '../../../kit/time/Timer';
import type { GameEntity } from '../../entity/GameEntity';
import { SkillDataConst } from '../../entity/SkillDataConst';
import { SkillConfigManager } from '../skills/SkillConfigManager';
import { PREFIX_LENGTH } from '../skills/SkillVO';
import { needsHisHand } from './bossAdvice';
import { type Circle, circleOf, covers, crosses } from './wayOut';

/** Milliseconds for which a blow may be late. */
const LATE = 1000;

/** Ground on which a blow is about to fall. */
export interface Mark extends Circle {
  /** Who marked it. */
  readonly by: string;
  /** Client times at which it was marked, and at which the blow is due. */
  readonly since: number;
  readonly until: number;
  /** The player's character stays there until somebody leads him. */
  readonly isLeftToHand: boolean;
}

/** What monsters have marked while they gather for a blow. Whoever has left it by then is spared. */
export class MarkedGround extends Single {
  static get instance(): MarkedGround {
    return single(MarkedGround);
  }

  private readonly _marks = new Map<string, Mark>();
  /** Until when each boss who wants the player's hand gathers for what a blow that stuns, throws or poisons would break. */
  private readonly _gathering = new Map<string, number>();

  /** One mark to a monster: around where it stands, or where it aims. */
  mark(monster: GameEntity, skillId: string, aim?: Place) {
    const prefix = Number(skillId.slice(0, PREFIX_LENGTH));
    const { chantTime = 0, chantBreakDisable } = SkillConfigManager.getSkillConfig(prefix) ?? {};
    const { rangePars, clientPar } = SkillConfigManager.getPropertyProxy(prefix) ?? {};
    const isAtAim = Number(clientPar?.spRole) === SkillDataConst.SP_ROLE_0;
    const circle = circleOf(rangePars, (isAtAim && aim) || monster.getCurrent2DPoint());
    const now = timer.currTimer;
    const until = now + chantTime;
    const boss = Global.model.scene.monsterTemps[monster.dataInfo?.templateId ?? ''];
    const isLeftToHand = !!boss && needsHisHand(boss);
    if (!chantTime) return;
    if (circle) this._marks.set(monster.key, { ...circle, by: monster.key, since: now, until, isLeftToHand });
    else if (isLeftToHand && !chantBreakDisable) this._gathering.set(monster.key, until);
    else return;
    MessageManager.event(EventEnum.GROUND_MARKED);
  }

  /** The blow has fallen, or never will. */
  lift(monsterId: string) {
    this._marks.delete(monsterId);
    this._gathering.delete(monsterId);
  }

  /** Something is to come that the player can still avert. */
  get isAnywhere(): boolean {
    return this._marks.size > 0 || this.isGathering;
  }

  get isGathering(): boolean {
    for (const until of this._gathering.values()) if (until > timer.currTimer) return true;
    return false;
  }

  /** Client time at which the last blow is due; 0 when none is to come. */
  get warnedUntil(): number {
    let last = 0;
    for (const { until } of this._marks.values()) last = Math.max(last, until);
    return last > timer.currTimer ? last : 0;
  }

  /** Whether a straight way leads over a mark. */
  liesBetween(from: Place, to: Place): boolean {
    for (const mark of this._marks.values()) if (crosses(mark, from, to)) return true;
    return false;
  }

  /** The first mark that is no further from a place than `margin` map pixels. */
  near(place: Place, margin: number): Mark | undefined {
    if (!this._marks.size) return undefined;
    for (const [id, mark] of this._marks) {
      if (timer.currTimer > mark.until + LATE) this._marks.delete(id);
      else if (covers(mark, place, margin)) return mark;
    }
    return undefined;
  }
}
