// What the tower's page and its windows have in common.
import { Global } from '../../core/Global';
import { RuneTowerTip, type RuneTowerVo, SweepType } from './tables';

export const TIP_RULES = 451;
const TIP_REBIRTH = 466;
const TIP_PAY = 699;

/** What a layer asks of the player, and the tip for who lacks it. Nothing for terms of an unknown kind. */
function termsOf({ checklvmagic, lv }: RuneTowerVo) {
  const { user } = Global.model;
  const terms: Record<string, [has: number, tip: number] | undefined> = {
    checkLevel: [user.lv, RuneTowerTip.LEVEL],
    checkZhuanShengLevel: [user.userData?.zhuanshengLv ?? 0, TIP_REBIRTH],
  };
  const [has, tip] = terms[checklvmagic] ?? [];
  return has === undefined ? undefined : { isMet: has >= Number(lv), tip };
}

/** The level that he still lacks for a layer, in words. */
export function missingLevel(layer: RuneTowerVo): string {
  const terms = termsOf(layer);
  if (!terms || terms.isMet) return '';
  return terms.tip === TIP_REBIRTH ? `${layer.lv}转` : Global.model.user.getRoleLvStrByLv(Number(layer.lv));
}

/** Whether the player has the level that a layer asks for; tells why not. Nothing for terms of an unknown kind. */
export function meetsLayer(layer: RuneTowerVo): boolean | undefined {
  const terms = termsOf(layer);
  if (terms && !terms.isMet) Global.model.tips.showTip(terms.tip!, null, layer.lv);
  return terms?.isMet;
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
