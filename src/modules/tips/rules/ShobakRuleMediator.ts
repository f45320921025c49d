import { RuleWindow } from './RuleWindow';
import { ShobakShowTipsUI } from './ShobakShowTipsUI';

/** The rules of the siege, as its layout has them. */
export class ShobakRuleMediator extends RuleWindow<InstanceType<typeof ShobakShowTipsUI>> {
  protected makeView() {
    return new ShobakShowTipsUI();
  }

  protected override fill() {
    this.growAround(this._view.lb_rules);
  }
}
