import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { checkIsEnough } from '../../core/helpers/requirements';
import type { OpeningTerms } from '../../core/tables/TbSysOpen';

type Tip = [id: number, ...values: string[]];

/** A level that stands for "not yet". */
const OUT_OF_REACH = 999;
/** This system names no task. */
const SYSTEM_WITH_OWN_TIP = 182;

/** By the kind of term: what a player is told who does not meet it. The other kinds say nothing. */
const tips: Record<string, ((value: string) => Tip | undefined) | undefined> = {
  checkPetLevel: () => [162],
  // A span of days is no number, and has no tip.
  checkOpenServerDay: (day) => (DateUtils.getOpenServerDay() < Number(day) ? [436, day] : undefined),
  checkVipLevel: (lv) => [718, lv],
  checkLevel: levelTip,
  checkLv: levelTip,
  checkNobleLevel: (lv) => [155, lv],
  checkLilian: () => [719],
  checkTask: (id) => [731, Global.model.user.taskVos[id]?.completed ?? ''],
};

function levelTip(lv: string): Tip {
  return Number(lv) >= OUT_OF_REACH ? [730] : [18, lv];
}

/** What a system waits for, other things may wait for, too: he is told in the same words. */
export function tellMissing(term: string, value: string) {
  const [tip, ...values] = tips[term]?.(value) ?? [];
  if (tip) Global.model.tips.showTip(tip, null, ...values);
}

/** What is missing for a closed system: the tip of the first unmet term that has one. */
export function refusalOf(id: number, { terms, termValues }: OpeningTerms): Tip | undefined {
  for (const [i, term] of terms.entries()) {
    if (term === 'checkTask' && id === SYSTEM_WITH_OWN_TIP) return [725];
    const tip = checkIsEnough([term], [termValues[i]]) ? undefined : tips[term]?.(termValues[i]);
    if (tip) return tip;
  }
  return undefined;
}
