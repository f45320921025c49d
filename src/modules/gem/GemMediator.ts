/*
 * Runs the gem page, tying the list of equipment kinds, the four holes and the right-hand panel to
 * the gem model and turning clicks into requests. Its state is two holes, the chosen one and the
 * one being offered gems; handlers change these, and redraw paints the page from them and the
 * model. Requests leave the model as it is: the answer updates it, GEM_INFO follows, and onInfo
 * redraws. The model keeps its hole objects, so a chosen hole shows its new gem without being
 * chosen again.
 */
import type { ItemInfo } from '#proto/item';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import type { PointerInput } from '../../kit/display/Node';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { setInviting } from '../../ui/widgets/setInviting';
import type { GemHole } from './GemHole';
import { GemMediatorUI } from './GemMediatorUI';
import { GemProxy } from './GemProxy';
import { gemOf, kindPicture } from './gemTexts';
import type { GemVo } from './GemVo';
import type { TbGem } from './TbGem';
import { GemOperation } from './terms';

/**
 * equipList gets its rows in this order, so its selectedIndex picks the same kind here.
 */
const kinds = () => [...Global.model.gem.gemList.values()];

/** The equipment window's tab of the gems. */
export class GemMediator extends UIBase<InstanceType<typeof GemMediatorUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}Gem.atlas`];
  private _holes: readonly GemHole[] = [];
  /** The hole whose gem is chosen, and that for which the choice is open. */
  private _chosen: TbGem | undefined;
  private _offered: TbGem | undefined;

  override get mdrName() {
    return 'GemMediator';
  }

  private get kind(): GemVo | undefined {
    return kinds()[this._view.equipList.selectedIndex];
  }

  protected override initMdr() {
    const ui = (this._view = new GemMediatorUI());
    this._holes = [ui.hole0, ui.hole1, ui.hole2, ui.hole3];
    this._holes.forEach((node, index) => {
      // Looked up at each click, because the selected kind changes after the handlers are set.
      const hole = () => this.kind?.holes[index];
      node.on('click', this, () => hole()?.insetItem && this.select(hole()));
      node.btn_add.on('click', this, (input: PointerInput) => this.offer(hole(), input));
    });
    ui.on('click', this, this.closeChoice);
    ui.equipList.selectHandler = () => this.select(undefined);
    ui.btn_inset.on('click', this, () => GemProxy.ins.send_1241(0, GemOperation.INSET_ALL, 0));
    ui.selectGemSp.btn_upDate.on('click', this, () => this.sendForGem(GemOperation.UPGRADE));
    ui.selectGemSp.btn_change.on('click', this, (input: PointerInput) => this.offer(this._chosen, input));
    ui.tipSp.onPick = (gem) => this.inset(gem);
    ui.tipSp.btn_xiexia.on('click', this, this.takeOff);
  }

  protected override registerN() {
    this.subscribe(EventEnum.GEM_INFO, this.onInfo);
    this.subscribe(EventEnum.BAG_CHANGE, this.redraw);
    this.subscribe(EventEnum.UPDATE_LV, this.redraw);
  }

  protected override opened() {
    if (!isFilledAnew()) {
      // With -1 no kind is selected, so the answer to the request below makes onInfo pick one.
      this._view.equipList.selectedIndex = -1;
      this.select(undefined);
    }
    GemProxy.ins.send_1240();
  }

  private onInfo() {
    const { equipList } = this._view;
    equipList.array = kinds();
    // A selected kind is kept and only redrawn. Otherwise setting the index leaves the drawing to
    // selectHandler: a redPointIndex of 2 selects the third kind, and -1 becomes 0, the first.
    if (this.kind) this.redraw();
    else equipList.selectedIndex = Math.max(0, Global.model.gem.redPointIndex);
    if (!equipList.getCell(equipList.selectedIndex)) equipList.scrollTo(equipList.selectedIndex);
  }

  private select(hole: TbGem | undefined) {
    this._chosen = hole;
    this._offered = undefined;
    this.redraw();
  }

  private offer(hole: TbGem | undefined, input: PointerInput) {
    // A click that reaches the page closes the choice.
    input.stopPropagation();
    // For an empty hole the chosen gem is dropped, so closing the choice leads back to the
    // attribute list. When a gem is being changed it stays chosen, and closing leads back to its
    // panel.
    if (!hole?.insetItem) this._chosen = undefined;
    this._offered = hole;
    this._view.tipSp.insetList.scrollTo(0);
    this.redraw();
  }

  private closeChoice() {
    if (this._offered) this.select(this._chosen);
  }

  private inset({ realId }: ItemInfo) {
    // Held in a local because select clears _offered. An empty hole becomes the chosen one at
    // once, but its gem panel appears only when the answer has filled it.
    const hole = this._offered;
    if (!hole) return;
    GemProxy.ins.send_1241(hole.id, GemOperation.INSET, hole.place, realId);
    this.select(hole);
  }

  private takeOff() {
    // Must come before select, which drops the chosen hole that sendForGem reads.
    this.sendForGem(GemOperation.TAKE_OFF);
    this.select(undefined);
  }

  private sendForGem(operation: number) {
    const hole = this._chosen;
    if (hole?.insetItem) GemProxy.ins.send_1241(hole.id, operation, hole.place);
  }

  private redraw() {
    const { _view: ui, kind, _chosen: chosen, _offered: offered } = this;
    const holes = kind?.holes ?? [];
    const gem = gemOf(chosen?.insetItem);
    const sums = holes.flatMap(({ insetItem }) => gemOf(insetItem)?.propertys ?? []);
    const canInset = kinds().some((one) => one.holes.some((hole) => hole.isCanInset || hole.isCanReplace));
    ui.equipList.refresh();
    ui.lb_kind.text = kind?.name ?? '';
    ui.img_kind.skin = kind ? kindPicture(kind) : '';
    this._holes.forEach((node, i) => node.show(holes[i], holes[i] === (offered ?? chosen)));
    setInviting(ui.btn_inset, !!kind && canInset);
    ui.gemAttrList.array = holes;
    ui.sums.showOnly(sums);
    ui.lb_noSums.visible = !sums.length;

    // Exactly one of the three panels shows: the choice if a hole is offered, else the chosen gem,
    // else the attribute list.
    ui.tipSp.visible = !!offered;
    ui.selectGemSp.visible = !offered && !!gem;
    ui.attrSp.visible = !offered && !gem;
    if (offered) ui.tipSp.show(offered);
    else if (chosen && gem) ui.selectGemSp.show(chosen, gem);
  }
}
