import { equipId } from '../rows/equipment';
import type { errands } from './errands';
import type { gatherables } from './gatherables';

export interface Step {
  /** For good, wherever the task stands in the line: it tells how far a player has come. */
  id: number;
  title: string;
  /**
   * Who takes it in, and what he says then. Without one of the four goals below, it is enough to go to him; with one,
   * nobody may be needed, and the reward comes on the spot.
   */
  to?: number;
  talk?: string;
  /** A monster's name, and how many. */
  kill?: [name: string, count: number];
  gather?: [what: keyof typeof gatherables, count: number];
  /** A level, and the monster that is suggested for it. */
  reach?: [lv: number, prey: string];
  errand?: keyof typeof errands;
  /** The level to which its experience carries who has done nothing else. */
  lv: number;
  /** Two at most: the dialogue shows three rewards. */
  items?: [id: string, count: number][];
  /** The chapter that begins with it, from 1. */
  chapter?: number;
  /** The way is long: the player is offered a teleport. */
  isFar?: true;
}

/** The weapon and armour of a tier, for whoever opens it. */
export const armsBox = (tier: number) => `I031000${tier}`;

/** The book of the skill in a slot, likewise. */
export const bookCase = (slot: number) => `I031010${slot}`;

/** For the first step of the wings, and of the divine weapon. */
export const [FEATHER, WHETSTONE] = ['I1518001', 'I1515001'];

/** More cells for the bag: each system brings materials of its own. */
export const POUCH = 'I0310201';

const places = { helmet: 2, necklace: 4, bracer: 5, cloak: 6, legs: 7, ring: 8, belt: 9, boots: 10 };
export const gear = (place: keyof typeof places, tier: number): [string, number] => [
  equipId(0, places[place], tier),
  1,
];
