import { Global } from '../../core/Global';

/** The activity's text names their tip in its second part. */
export function showTowerRules() {
  const tip = Number(Global.model.empyreal.curActivity.text.split(';')[1]);
  if (tip) Global.model.tips.showModuleFuncTip(tip);
}
