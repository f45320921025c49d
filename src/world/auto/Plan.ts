import { GameEnum } from '../../core/GameEnum';
import { gameSetNumber } from '../../core/helpers/gameSetNumber';
import { SECOND } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import type { MoveToTarget } from './AutoPlay';
import type { Wish } from './Wishes';

/** Milliseconds without a press after which somebody is away, and not only looking, talking or waiting for a friend. */
export const restTime = () => gameSetNumber('RestTime') * SECOND;

/** His own hand, also where that has pressed a link or a button; or what begins by itself. */
export type Who = 'hand' | Wish;

/**
 * What the hero does, what for, and who wants it. There is always exactly one. Whatever belongs to it ends with it, as
 * `AutoPlay` puts another in its place.
 */
export class Plan {
  /** Where his walk leads, or whom he hunts and where that lives. */
  aim: MoveToTarget | undefined;
  /** Runs once, when his walk has ended. */
  moveEndHandler: ((stopType: number) => void) | undefined;
  /** Begins his walk, or takes it up after a blow, a root or a red circle. */
  setOut: (() => void) | undefined;
  /** The skill pressed on the quick bar, until its cast is sent. */
  attackSkillId = '';
  /** He fights another player, and nobody else once that one has fallen or got away. */
  isDuel = false;
  /** The player has asked for his loot: he fetches it himself, whatever the settings say. */
  isForLoot = false;
  /** Left standing, he may set out by himself, once. */
  autoTask = true;
  /** Until then he runs where he was told, and his fight waits. */
  asideUntil = 0;
  /** Since when he has been at this, or without an errand. */
  since = timer.currTimer;
  /** When he was told to stop. What he does by hand since, or in defence, doesn't end that. */
  stoppedAt: number | undefined;
  /** He wasn't called off, but sent to a place: there he strikes back. */
  isSent = false;

  constructor(
    /** `GameEnum.HAND_CONTROL`, or a mode beside it. */
    readonly mode: number = GameEnum.HAND_CONTROL,
    readonly by: Who = 'hand',
  ) {}

  /** He does not only stand, walk or strike by the player's hand, or defend himself. */
  get isErrand(): boolean {
    return this.by !== 'defence' && this.mode !== GameEnum.HAND_CONTROL;
  }

  /** He goes on striking by himself, and not only at who is upon him. */
  get isAutoFight(): boolean {
    return this.isErrand && this.mode === GameEnum.AUTO_FIGHT;
  }

  /** He fights whomever he finds, or what his task asks for, until he is told otherwise. */
  get isHunt(): boolean {
    return this.isAutoFight && !this.isDuel;
  }

  /** He is at a task beside the main line for which the player has sent him off, and that asks for more. */
  get hasSideTask(): boolean {
    return !!this.aim?.task?.isRunning();
  }

  /** The walk that the next map takes up. */
  get lastTarget(): MoveToTarget | undefined {
    return this.mode === GameEnum.AUTO_FIGHT && !this.moveEndHandler ? undefined : this.aim;
  }
}
