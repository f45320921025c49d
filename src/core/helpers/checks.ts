import { Global } from '../Global';

/** Whether something holds for a value. It tells the player why not. */
export type Check = (value: string) => boolean;

/** For the end of a check: `isCaptain || refuse(TIP_NOT_CAPTAIN)`. */
export function refuse(tip: number, ...values: (string | number)[]): false {
  Global.model.tips.showTip(tip, null, ...values);
  return false;
}

/** Runs named checks in their order, each with the value at its place: all must hold, or one. */
export function runChecks<Name extends string>(
  checks: Record<Name, Check>,
  names: readonly Name[],
  values: readonly string[],
  isAnd: boolean,
): boolean {
  return names[isAnd ? 'every' : 'some']((name, i) => checks[name](values[i] ?? ''));
}
