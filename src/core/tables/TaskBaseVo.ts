import { i32, list, lists, str, u16, u32, u8 } from './fieldTypes';
import { record } from './record';

/** A task of the main line. */
export class TaskBaseVo extends record({
  id: str,
  /** Its place on the line, from 1. */
  sortID: u32,
  /** The task after it; "0" on the last one. */
  next: str,
  name: str,
  /** What completes it, and its parameters. */
  conditiontype: u8,
  conditionpars: list(';'),
  /** Level at which it can be taken. */
  needLv: i32,
  /** Text while it runs. */
  accept: str,
  /** Text when it is done. */
  completed: str,
  /** Who takes it in; 0 for nobody. */
  npc: u16,
  talk: str,
  /** The link followed while it runs. */
  link1: str,
  linkpars1: list(','),
  /** The link followed otherwise. */
  link2: str,
  linkpars2: list(','),
  /** Rewards and their parameters. */
  rewardIF: list(';'),
  rewardPars: lists(';', ','),
  /** Milliseconds and a step of the guide. */
  guides: str,
  /** 1: the player is taken there. */
  autoTransfer: u8,
  /** Ways to a higher level: picture and link of each. */
  pushActionMobile: str,
}) {
  /** The rewards that need room in the bag. */
  get rewardCount() {
    return this.rewardIF.filter((code) => code && code !== 'e_AddMoney' && code !== 'e_AddGold').length;
  }
}
