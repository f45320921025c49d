import { contributions } from '../contributions';
import { Global } from '../Global';
import { atLeast, type Standing, type StandingTest, standingTests } from './standing';

// The codes by which tables say what the player must have, reach or pay ("checkLevel", "consumGold"), each with
// a parameter at the same place of the list beside it.

type Param = string | number;

/** A code that one feature knows. */
export interface Requirement {
  readonly isMet: (param: string) => boolean;
}

declare module '../contributions' {
  interface Contributions {
    /** By the tables' codes. */
    requirements: Record<string, Requirement>;
  }
}

const { model } = Global;
const userData = () => model.user.userData;

/** The player's own, for the rules that client and realm share. */
export const standing: Standing = {
  get state() {
    return userData();
  },
  get now() {
    return Global.serverTime;
  },
  count: (id) => model.props.getPropCount(id),
  isWorn: (id) => model.props.isInwear(id) > 0,
  isTaskComplete: (id) => model.user.checkTaskIsComplete(id),
};

const tests: Record<string, StandingTest | undefined> = {
  ...standingTests,
  // Any text asks for being there, also "0"; the empty one for not being there.
  checkIsInCrossServer: (_, param) => model.login.isInCrossServer === !!param,
  checkPlatform: (_, param) => checkPlatformAct(param),
  checkLilian: atLeast(() => model.user.lilianValue),
  checkSuit: (_, param) => model.props.checkSuitActivation(param.split(',')[1]),
  checkUseItem: (_, id) => !!model.user.UseItemInfoMap?.includes(id),
};

/** The test of that code, if the client knows it. What guards the entry to a map may be asked anywhere else, too. */
export function requirement(code: string): Requirement['isMet'] | undefined {
  const test = tests[code];
  if (test) return (param) => test(standing, param);
  const { entryConditions, requirements } = contributions;
  return requirements?.[code]?.isMet ?? entryConditions?.[code]?.isMet;
}

/**
 * Whether all requirements are met, or any one of them. No codes ask for nothing; one that nobody knows, or the empty one
 * behind a last ";", counts like the one before it, and alone isn't met.
 */
export function checkIsEnough(
  codes: readonly string[] | null | undefined,
  params: readonly Param[],
  isAnd = true,
): boolean {
  if (!codes?.length || (codes.length === 1 && codes[0] === '')) return true;
  // A missing parameter is no number either.
  const isMet = (code: string, i: number) => requirement(code)?.(String(params[i])) ?? (isAnd && i > 0);
  return isAnd ? codes.every(isMet) : codes.some(isMet);
}

/** The same for two texts with ";" between their entries. */
export function checkIdEnoughByStr(codes: string, params: string): boolean {
  return checkIsEnough(codes.split(';'), params.split(';'));
}

/** Whether the page's platform takes part in that activity. */
export function checkPlatformAct(id: string): boolean {
  return model.tabBase.platFormActIds.includes(id);
}
