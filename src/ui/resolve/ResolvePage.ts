/*
 * Shows a list of rules beside the chosen one and sends a request to resolve the chosen piece. A
 * subclass gives the rules through `getfunctable`; `fill` reads them anew on opening and on each
 * change of the bag, and `showChosen` draws the choice. A press runs through `resolve`, which may
 * ask first, to `send`, which notes the stock and starts the wait. `follow` ends that wait once
 * the stock of the piece sent differs.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { UniverResolveVo } from '../../core/tables/UniverResolveVo';
import { UIBase } from '../UIBase';
import { AwaitedAnswer } from '../widgets/AwaitedAnswer';
import { setInviting } from '../widgets/setInviting';
import { stockOf } from './ResolveRow';
import { ResolveUI } from './ResolveUI';

const TIP_NONE_CHOSEN = 50;
const TIP_NOT_HELD = 51;

/**
 * Lists the pieces of a set that can be resolved, and resolves the chosen one. Those that are held stand first,
 * and the first that is spare is chosen on opening.
 */
export abstract class ResolvePage extends UIBase<InstanceType<typeof ResolveUI>> {
  private _rules: UniverResolveVo[] = [];
  private readonly _rule = this.choice(() => this._rules.find((rule) => stockOf(rule).isSpare));

  /** Until the piece has gone, a second press would take the one that he wants to wear. */
  private readonly _answer = new AwaitedAnswer();
  /**
   * The piece last sent and how many were held just before; `follow` compares the present count
   * with it.
   */
  private _sent = { id: '', held: 0 };

  protected abstract getfunctable(): Record<string, UniverResolveVo>;

  protected override initMdr() {
    const ui = (this._view = new ResolveUI());
    ui.list_2.selectHandler = (index) => {
      // An index of -1 means that no row is selected, and there is no rule to pick for it.
      if (index >= 0) this._rule.pick(this._rules[index]);
      this.showChosen();
    };
    ui.btn_resolve.on('click', this, this.resolve);
  }

  protected override registerN() {
    this.subscribe(EventEnum.BAG_CHANGE, this.follow);
  }

  protected override opened() {
    this.fill();
    this._view.list_2.scrollTo(0);
  }

  private follow() {
    const { id, held } = this._sent;
    // Other changes of the bag must not end the wait. With 2 held on sending, a new potion leaves
    // 2 and the wait goes on; a count of 1 ends it.
    if (Global.model.props.getEquiporItemcount(id) !== held) this._answer.end();
    this.fill();
  }

  private fill() {
    const { list_2: list, lb_hascount } = this._view;
    const rules = (this._rules = Object.values(this.getfunctable()));
    // Counted once for each rule, before sorting, so the comparisons need not search the bag
    // again.
    const held = new Set(rules.filter((rule) => stockOf(rule).held));
    // The sort is stable: rules keep the table's order within the held and within the others. With
    // only the second and fourth held, the order becomes 2, 4, 1, 3.
    rules.sort((a, b) => Number(held.has(b)) - Number(held.has(a)));
    list.array = rules;
    // Gives the stock label a currency even while nothing is chosen; `showChosen` then replaces it
    // with that of the chosen rule.
    if (rules.length) lb_hascount.showHeld(rules[0].rewarditem[0]);
    list.selectedIndex = this._rule.value ? rules.indexOf(this._rule.value) : -1;
    this.showChosen();
  }

  private showChosen() {
    const ui = this._view;
    const rule = this._rule.value;
    ui.box_lb.visible = !!rule;
    ui.lb_choose.visible = !rule;
    setInviting(ui.btn_resolve, !!rule && stockOf(rule).isSpare);
    if (!rule) return;
    const [reward, count] = rule.rewarditem;
    ui.box_resolveicon.show(rule.consumparams);
    ui.box_resolveitem.show(reward, Number(count));
    ui.lb_hascount.showHeld(reward);
  }

  private resolve() {
    const { tips } = Global.model;
    const rule = this._rule.value;
    if (this._answer.isWaiting) return;
    if (!rule) return tips.showTip(TIP_NONE_CHOSEN);
    const { held, isSpare } = stockOf(rule);
    if (!held) return tips.showTip(TIP_NOT_HELD);
    if (isSpare) this.send(rule);
    else
      tips.showAlert(
        '穿戴这件装备可以提升战力，确定要分解吗？',
        (yes) => yes && this.isShow && this.send(rule),
      );
  }

  private send({ consumparams: id }: UniverResolveVo) {
    // `resolve` has checked this too, but the yes to the alert comes later, when another request
    // may already be under way.
    if (this._answer.isWaiting) return;
    // The count has to be noted before the request goes out, or there would be nothing to tell the
    // answer by.
    this._sent = { id, held: stockOf({ consumparams: id }).held };
    Global.model.userProxy.sendResolve([id]);
    this._answer.begin();
  }
}
