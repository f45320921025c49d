import { readRewards } from '../helpers/goods';
import { flag, list, lists, names, str, u16, u32, u8 } from './fieldTypes';
import { record } from './record';

/** The first value of an interrupt. */
export const Interrupt = {
  /** Then its name, and the seconds after which it fades. */
  PICTURE: '2',
  /** Then its name: going on with the task opens it. */
  WINDOW: '3',
} as const;

/** An action of a task. */
export const HURRY = 'e_Hurry';

/** To a task that lies far away. */
export const Journey = {
  /** A window offers him a teleport. */
  OFFERED: 1,
  /** The story itself carries him. */
  CARRIED: 2,
} as const;

/** A task of the main line. */
export class TaskBaseVo extends record({
  id: str,
  /** Its place on the line, from 1. */
  sortID: u32,
  /** The task after it; "0" on the last one. */
  next: names('task', str),
  /** The first of a later chapter: another evening brings it. */
  isSequel: flag,
  title: str,
  /** One of `TaskConditionType`, and its parameters. */
  conditiontype: u8,
  conditionpars: list(';'),
  /** Stands before the name of whom or what it is about: "击败". */
  taskPrefix: str,
  /** Text while it runs. */
  accept: str,
  /** Text when it is done. */
  completed: str,
  /** Who takes it in; 0 for nobody. */
  npc: names('npc', u16),
  talk: str,
  /** The link followed while it runs. */
  link1: str,
  linkpars1: list(','),
  /** The link followed otherwise. */
  link2: str,
  linkpars2: list(','),
  /**
   * Its action: "e_EnterCopy" for a task on a map of its own, which is the second parameter; `HURRY` for things that have to
   * follow on each other within so many seconds.
   */
  magic: str,
  magicPars: list(','),
  /** What happens when it begins, and when it is done. Of a task on a map of its own, the first names the way in. */
  acceptInterrupt: lists(';', ','),
  completeInterrupt: lists(';', ','),
  /** Rewards and their parameters. */
  rewardIF: list(';'),
  rewardPars: lists(';', ','),
  /** Milliseconds and a step of the guide. */
  guides: str,
  /** One of `Journey`, where the way is long. */
  autoTransfer: u8,
  /** Ways to a higher level: picture and link of each. */
  pushActionMobile: str,
}) {
  get rewards() {
    return readRewards(this.rewardIF, this.rewardPars);
  }

  /** Its title shows. */
  get beginsChapter(): boolean {
    return this.acceptInterrupt.some(([kind]) => kind === Interrupt.PICTURE);
  }
}
