import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { UniverResolveVo } from '../../core/tables/UniverResolveVo';
import { UIBase } from '../UIBase';
import { setInviting } from '../widgets/setInviting';
import { ResolveUI } from './ResolveUI';

const TIP_NONE_CHOSEN = 50;
const TIP_NOT_HELD = 51;

const isHeld = (rule: UniverResolveVo) => Global.model.props.getEquiporItemcount(rule.consumparams) > 0;

/** Lists the pieces of a set that can be resolved, and resolves the chosen one. */
export abstract class ResolvePage extends UIBase<InstanceType<typeof ResolveUI>> {
  /** Pieces that are held stand first, and the first of them is chosen on opening and after each resolving. */
  protected readonly offersHeld: boolean = false;
  private _rules: UniverResolveVo[] = [];
  /** What the button works on. Not a row's number: the rows change places with the bag. */
  private _target: UniverResolveVo | undefined;
  /** From a request until the bag has changed. */
  private _isResolving = false;

  protected abstract getfunctable(): Record<string, UniverResolveVo>;

  protected override initMdr() {
    const ui = (this._view = new ResolveUI());
    ui.list_2.selectHandler = (index) => this.selectresolveitem(index);
    ui.btn_resolve.on('click', this, this.resolve);
  }

  protected override registerN() {
    this.subscribe(EventEnum.BAG_CHANGE, this.refresh);
  }

  protected override opened() {
    this._target = undefined;
    this._isResolving = false;
    this.fill();
  }

  private refresh() {
    const chosen = this._rules[this._view.list_2.selectedIndex];
    this.fill(this._isResolving ? undefined : chosen);
    this._isResolving = false;
  }

  private fill(chosen?: UniverResolveVo) {
    const { list_2: list, lb_hascount } = this._view;
    const rules = (this._rules = Object.values(this.getfunctable()));
    if (this.offersHeld) {
      const held = new Set(rules.filter(isHeld));
      rules.sort((a, b) => Number(held.has(b)) - Number(held.has(a)));
    }
    const shown = chosen ?? (this.offersHeld ? rules.find(isHeld) : undefined);
    list.array = rules;
    if (!chosen && (shown || !this._target)) list.scrollTo(0);
    if (rules.length) lb_hascount.showHeld(rules[0].rewarditem[0]);
    list.selectedIndex = shown ? rules.indexOf(shown) : -1;
    this.selectresolveitem(list.selectedIndex);
  }

  /** -1 empties the furnace, but the button keeps its target. */
  private selectresolveitem(index: number) {
    const ui = this._view;
    const rule: UniverResolveVo | undefined = this._rules[index];
    ui.box_lb.visible = !!rule;
    ui.lb_choose.visible = !rule;
    setInviting(ui.btn_resolve, !!rule && isHeld(rule));
    if (!rule) return;
    this._target = rule;
    const [reward, count] = rule.rewarditem;
    ui.box_resolveicon.show(rule.consumparams);
    ui.box_resolveitem.show(reward, Number(count));
    ui.lb_hascount.showHeld(reward);
  }

  private resolve() {
    const { tips, userProxy } = Global.model;
    if (!this._target) return tips.showTip(TIP_NONE_CHOSEN);
    if (!isHeld(this._target)) return tips.showTip(TIP_NOT_HELD);
    this._isResolving = true;
    userProxy.sendResolve([this._target.consumparams]);
  }
}
