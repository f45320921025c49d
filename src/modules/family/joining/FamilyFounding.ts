/*
 * Runs the founding panel: `fill` writes cost, seats and VIP demand of both ways, and `found`
 * checks the name, then the demands, and asks before it sends the request.
 */
import { TEXT_PEOPLE } from '../../../core/commonWords';
import { Global } from '../../../core/Global';
import { ConditionUtils } from '../../../core/helpers/ConditionUtils';
import { Lang } from '../../../core/Lang';
import { UIFixedList } from '../../../ui/widgets/UIFixedList';
import { type Demand, FamilyTip, readCreateOptions } from '../terms';
import type { FamilyNoInUI } from './FamilyNoInUI';

const FIRST_CHOICE = 1;

const options = () => readCreateOptions(Global.model.family.familyConfig.create);
/**
 * Used for conditions and costs alike, as both are a kind with an amount.
 */
const holds = ({ kind, amount }: Demand) => ConditionUtils.checkCondition(kind, amount);

/** The panel on which a guild is founded, in one of two ways. None is chosen for him that his VIP level rules out. */
export class FamilyFounding {
  private readonly _ways: UIFixedList;

  constructor(private readonly _ui: InstanceType<typeof FamilyNoInUI>) {
    this._ways = new UIFixedList(_ui.box_fixed);
    // Counts from 0, so 1 is the second way.
    this._ways.selectedIndex = FIRST_CHOICE;
    _ui.btn_createFm.on('click', this, this.found);
  }

  fill() {
    const { _ui: ui, _ways } = this;
    const { family, vip } = Global.model;
    ui.input_fmName.text = '';
    const ways = options();
    // The fields count from 1 and the ways from 0: `lb_consume2` shows `ways[1]`.
    ([1, 2] as const).forEach((n, i) => {
      const { lv, cost, condition } = ways[i];
      ui[`lb_consume${n}`].visible = !!cost.kind;
      ui[`lb_consume${n}`].show(cost.kind, cost.amount);
      ui[`lb_count${n}`].text = `${family.familyLvs[lv]?.totalNum ?? 0}${Lang.get(TEXT_PEOPLE)}`;
      const needsVip = condition.kind === 'checkVipLv' && condition.amount > 0;
      ui[`lb_condition${n}`].text = `${lv}级宗门` + (needsVip ? `，需要侠名${condition.amount}级` : '');
      // With VIP level 2 and a demand of 3 on the second way, the choice falls back to the first.
      // A way not chosen is left alone.
      if (needsVip && vip.vipLv < condition.amount && _ways.selectedIndex === i) _ways.selectedIndex = 0;
    });
  }

  private found() {
    const { familyProxy, tips } = Global.model;
    const name = this._ui.input_fmName.text.trim();
    const way = this._ways.selectedIndex;
    const { condition, cost } = options()[way];
    // The name is already trimmed, so spaces alone count as none. The cost is checked only once
    // the condition holds, and nothing is sent without a yes.
    if (!name) tips.showTip(FamilyTip.NO_NAME);
    else if (holds(condition) && holds(cost))
      tips.showTip(
        FamilyTip.ASK_CREATE,
        (yes) => yes && familyProxy.send851_familyCreate(name, way),
        cost.amount,
      );
  }
}
