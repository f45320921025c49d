// What the tower's page and its windows have in common.
import { Global } from '../../core/Global';
import { RuneTowerTip, type RuneTowerVo, SweepType } from './tables';

export const TIP_RULES = 451;
const TIP_REBIRTH = 466;
const TIP_PAY = 699;

/** Whether the player has the level that a layer asks for; tells why not. Nothing for terms of an unknown kind. */
export function meetsLayer({ checklvmagic, lv }: RuneTowerVo): boolean | undefined {
  const { tips, user } = Global.model;
  const terms: Record<string, [has: number, tip: number] | undefined> = {
    checkLevel: [user.lv, RuneTowerTip.LEVEL],
    checkZhuanShengLevel: [user.userData?.zhuanshengLv ?? 0, TIP_REBIRTH],
  };
  if (!terms[checklvmagic]) return undefined;
  const [has, tip] = terms[checklvmagic];
  if (has < Number(lv)) tips.showTip(tip, null, lv);
  return has >= Number(lv);
}

export const sweepLabel = () => (Global.model.runeTower.Residualtimes ? '免费扫荡' : '扫 荡');

/** A free sweep, else a paid one after a question. Who is short of gold is offered the top-up, after `giveUp`. */
export function offerSweep(sweep: (type: SweepType) => void, giveUp: () => void) {
  const { runeTower, tips, user } = Global.model;
  if (runeTower.Residualtimes) return sweep(SweepType.FREE);
  if (!runeTower.payResidualtimes) return tips.showTip(RuneTowerTip.NO_SWEEP_LEFT);
  const pay = () => {
    if (user.checkGoldEnough(runeTower.sweepCost)) return sweep(SweepType.PAID);
    user.diamondNotEnoughTip(giveUp);
  };
  tips.showTip(TIP_PAY, (yes) => yes && pay(), runeTower.sweepCost);
}

/** The lines of the ranking, best first. */
export function rankEntries() {
  const { runeRank, runeinfo } = Global.model.runeTower;
  return runeRank.map(({ rank, name, tianGuanId }) => ({
    place: rank,
    texts: [name, runeinfo[tianGuanId]?.skyname ?? ''],
  }));
}
