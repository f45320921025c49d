/*
 * Runs the dialog in which the player picks spare runes, by quality or one by one, and has them
 * resolved. Opening it clears the selection and asks the server for the ticks; the answer comes
 * back through RuneProxy as an event and fills the lists. ResolveSelection holds the tabs, the
 * runes and the choice, and every change to it is followed by redraw. After a request has been
 * sent, the next bag change closes the dialog.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { gap } from '../../ui/theme';
import { AwaitedAnswer } from '../../ui/widgets/AwaitedAnswer';
import { setInviting } from '../../ui/widgets/setInviting';
import { ResolveSelection } from './ResolveSelection';
import { RuneDialog } from './RuneDialog';
import type { BagRune } from './RuneModel';
import { RuneProxy } from './RuneProxy';
import { RuneResolveUI } from './RuneResolveUI';
import { LINK_RUNE_TOWER, RUNE_ESSENCE } from './terms';

const TIP_BETTER_RUNE = 710;
/** Runes have no stars. */
const ANY_STAR = -1;

/**
 * The reward's second entry is the amount for one rune: '5' with a stack of 3 gives 15. A rune
 * without a resolve row counts as 0.
 */
const yieldOf = ({ id, count }: BagRune) =>
  Number(Global.model.props.resolveData[id]?.rewarditem[1] ?? 0) * count;

/** Turns spare runes into essence. */
export class RuneResolveMediator extends RuneDialog<InstanceType<typeof RuneResolveUI>> {
  private readonly _selection = new ResolveSelection(Global.model.rune.getConfig('colorType'));
  /** The server's ticks have come since it was opened. */
  private _hasTicks = false;
  /** A request has left, and the bag has not changed since. */
  private _isResolving = false;
  private readonly _answer = new AwaitedAnswer();

  override get mdrName() {
    return 'RuneResolveMediator';
  }

  protected override initMdr() {
    const ui = this.adopt(new RuneResolveUI());
    const { _selection: selection } = this;
    ui.img_icon.skin = `${Global.iconPath}FW002.png`;
    // Both lists are drawn by index from the selection, so redraw must hand them its tabs and
    // runes in the same order.
    ui.list_check.renderHandler = ({ ck_select, lb_name }, index) => {
      ck_select.selected = selection.tabs[index].isTicked;
      lb_name.text = selection.tabs[index].name;
      // Colours are looked up one past the tab's index, tab 0 taking color[1]; where there is
      // none, the label keeps its own.
      lb_name.color = Global.model.props.color[index + 1] ?? lb_name.color;
    };
    ui.list_item.renderHandler = ({ img_select, ck_chosen }, index) => {
      img_select.visible = ck_chosen.selected = selection.has(selection.runes[index]);
    };
    ui.list_check.clickHandler = (_, index) => this.setSelect(index);
    ui.list_item.clickHandler = (_, index) => this.selectItem(selection.runes[index]);
    ui.btn_resolve.on('click', this, this.resolve);
    ui.btn_get.on('click', this, this.getRune);
  }

  protected override registerN() {
    // Subscribed before the request goes out, so that the answer finds its listener.
    this.subscribe(EventEnum.BAG_CHANGE, this.bagChange);
    this.subscribe(EventEnum.RUNE_RESOLVE_SELECT, this.initView);
    // These survive a close, so they are cleared on each opening; a leftover _isResolving would
    // close the dialog at the first bag change.
    this._hasTicks = this._isResolving = false;
    this._answer.end();
    // What was chosen last time may be gone, or be wanted now.
    this._selection.reset([], []);
    this.redraw();
    this.inquire(() => RuneProxy.instance.getSelectInfo());
  }

  private initView() {
    const { ckArr, bagRunes } = Global.model.rune;
    // It asks again with a new connection: what the player has spared by hand must not go with his next press.
    if (this._hasTicks) this._selection.follow(bagRunes);
    else this._selection.reset(ckArr, bagRunes);
    this._hasTicks = true;
    this.redraw();
  }

  private bagChange() {
    // Must come before the tick check, as the bag change after a request ends the dialog instead
    // of redrawing it.
    if (this._isResolving) return this.hide();
    // Until the ticks are here there is nothing to follow; initView will read the bag afresh.
    if (!this._hasTicks) return;
    this._selection.follow(Global.model.rune.bagRunes);
    this.redraw();
  }

  private redraw() {
    const { _view: ui, _hasTicks: hasTicks } = this;
    const { tabs, runes, selected } = this._selection;
    const gain = selected.reduce((sum, rune) => sum + yieldOf(rune), 0);
    // No tabs are offered before the server's ticks are known, so none can be toggled against a
    // blank state.
    ui.list_check.array = hasTicks ? tabs : [];
    ui.list_item.array = runes;
    // While the answer is awaited an empty list proves nothing, so the note stays hidden.
    ui.noFenjie.showIf(hasTicks && !runes.length);
    ui.lb_num.text = String(Global.model.props.getPropCount(RUNE_ESSENCE));
    ui.lb_add.text = gain ? `+${gain}` : '';
    // Needs the new text of lb_num, since its measured width decides where the gain begins.
    ui.lb_add.x = ui.lb_num.x + ui.lb_num.textWidth + gap.tight;
    setInviting(ui.btn_resolve, runes.length > 0);
  }

  private setSelect(index: number) {
    this._selection.toggleTab(index);
    this.redraw();
    // Sent after the toggle, so it carries the new state: ticking the first tab sends type 1 with
    // select 1, unticking it select 0.
    RuneProxy.instance.sendCkSelect([
      { type: index + 1, select: Number(this._selection.tabs[index].isTicked) },
    ]);
  }

  private selectItem(rune: BagRune) {
    this._selection.set(rune, !this._selection.has(rune));
    this.redraw();
  }

  private resolve() {
    const { rune, tips } = Global.model;
    const { tabs, runes, selected } = this._selection;
    if (this._answer.isWaiting) return;
    // An empty bag is reported first; only then does an empty choice get its hint, which depends
    // on whether a quality is ticked.
    if (!runes.length) return tips.showCommonTip('暂时没有可分解的符文，先去获取符文吧');
    if (!selected.length) {
      const hasTick = tabs.some(({ isTicked }) => isTicked);
      return tips.showCommonTip(hasTick ? '没有符合品质的符文，勾选其他品质试试' : '您还未勾选符文品质');
    }
    // However it was chosen, also by the tick of its quality.
    if (selected.some((one) => rune.isAGain(one)))
      tips.showTip(TIP_BETTER_RUNE, (yes) => yes && this.isShow && this.send(selected));
    else this.send(selected);
  }

  private send(selected: readonly BagRune[]) {
    // Checked again because the confirmation comes later than the check in resolve, and another
    // request may have left by then.
    if (this._answer.isWaiting) return;
    // The two arrays run in parallel, one entry for each stack: three stacks give three ids and
    // three times -1.
    Global.model.userProxy.sendResolve(
      selected.map(({ id }) => id),
      selected.map(() => ANY_STAR),
    );
    this._isResolving = true;
    this._answer.begin();
  }

  private getRune() {
    Global.model.assist.toLink(LINK_RUNE_TOWER);
    this.hide();
  }
}
