/*
 * Runs the page of rune slots: it sets one cell for each slot in a ring, keeps the chosen slot in
 * `_slot` and draws the details and buttons for it. `opened` draws what the model already holds
 * and then asks the server, and the subscribed events draw again when news comes. A raise only
 * sends a request; its answer arrives as an event, which plays the effect and tells `_raise`
 * whether to go on.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { AppModule } from '../../ui/AppModule';
import { color } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import { UIManager } from '../../ui/UIManager';
import type { RepeatingRaise } from '../../ui/widgets/RepeatingRaise';
import { setInviting } from '../../ui/widgets/setInviting';
import { ringPlace } from './ring';
import { RuneDetailMediator } from './RuneDetailMediator';
import { RuneItemListMediator } from './RuneItemListMediator';
import { RUNE_CELL, RunePositemRender } from './RunePositemRender';
import { RuneProxy } from './RuneProxy';
import { RuneResolveMediator } from './RuneResolveMediator';
import { RuneUI } from './RuneUI';
import type { RuneVo } from './RuneVo';
import { LINK_RUNE_TOWER, TIP_SLOT_CLOSED, RUNE } from './terms';

const TIP_NO_RUNE_SET = 711;

const model = () => Global.model.rune;

/** The slots around the rune heart, and what can be done with the chosen one. */
export class RuneMediator extends UIBase<InstanceType<typeof RuneUI>> {
  private _cells: readonly RunePositemRender[] = [];
  private _raise!: RepeatingRaise;
  /** It waits until the server has told of the slots. */
  private readonly _slot = this.choice(() => (model().isInitData ? model().newFirstData : undefined));

  override get mdrName() {
    return 'RuneMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new RuneUI());
    // The cells are made once, from the slots that the model holds now; later updates redraw them
    // but add none.
    this._cells = model().slots.map((slot, index, all) => {
      const cell = ui.box_stage.addChild(new RunePositemRender(slot));
      const [x, y] = ringPlace(index, all.length);
      cell.name = `box_icon${slot.id}`;
      // `ringPlace` gives the middle of the cell while `pos` sets its corner, hence half the size
      // is taken off.
      cell.pos(x - RUNE_CELL.width / 2, y - RUNE_CELL.height / 2);
      cell.on('click', this, () => this.select(slot));
      cell.mcAdd.on('click', this, () => {
        // Must come before `exchange`, which opens the list for whatever slot is chosen.
        this._slot.pick(slot);
        this.exchange();
      });
      return cell;
    });
    this._raise = ui.box_upgrade.repeating(() => this.raise());
    ui.box_none.onGo = () => this.gotoRuneTower();
    ui.btn_exchange.on('click', this, this.exchange);
    ui.btn_putOn.on('click', this, this.exchange);
    ui.btn_resolve.on('click', this, this.resolve);
    ui.btn_detailed.on('click', this, () => AppModule.getInstance().showView(RuneDetailMediator));
    ui.btn_tip.on('click', this, () => Global.model.tips.propsTip(model().getConfig('runeheart')));
  }

  protected override registerN() {
    this.subscribe(EventEnum.RUNE_UPDATE, this.onUpDateList);
    this.subscribe(EventEnum.BAG_CHANGE, this.onUpDateList);
    // Redraws the cells alone; the two events above redraw the whole page.
    this.subscribe(EventEnum.TIANGUAN_INFO, this.updateinfo);
    this.subscribe(EventEnum.RUNE_PUTON, this.celebrate);
    this.subscribe(EventEnum.RUNE_LVUP, this.raised);
  }

  protected override opened() {
    this.onUpDateList();
    Global.model.runeTowerProxy.getinfo();
    RuneProxy.instance.sendRuneInfo();
  }

  private updateinfo() {
    // The chosen cell is found by identity, so the model must keep the same slot objects for as
    // long as the page lives.
    for (const cell of this._cells) cell.onUpDate(cell.data === this._slot.value);
  }

  private onUpDateList() {
    const { _view: ui } = this;
    const rune = model();
    this.updateinfo();
    ui.fc_1.value = rune.allPower;
    ui.fc_num.text = `属性 +${rune.heartText}`;
    ui.box_none.showIf(!rune.hasRune);
    ui.box_att.visible = rune.hasRune;
    this.onUpDateInfo(this._slot.value);
    this.updateGuides(this._slot.value);
  }

  private onUpDateInfo(slot: RuneVo | undefined) {
    const { _view: ui } = this;
    const { hasRune } = model();
    // Missing when no slot is chosen or the slot has no level data; either way the page treats it
    // as empty.
    const template = slot?.levelData && slot.propVo;
    const hasCandidate = !!slot?.candidates.length;
    // Once any rune is set, each empty slot shows the button, even with no candidate: the list
    // then says that there is none.
    ui.box_now.visible = !!template;
    // Below the note that no rune is set, only the first one can be put on.
    ui.btn_putOn.visible = !template && (hasRune || (hasCandidate && !!slot?.isOpen));
    ui.box_exchange.visible = !!template && hasCandidate;
    ui.box_upgrade.visible = !!template && !!slot.nextData;
    // At the top level with a rival in the bag, only the exchange is offered and this picture
    // stays away.
    ui.img_max.visible = !!template && !slot.nextData && !hasCandidate;
    ui.box_icon.skin = template ? Global.iconPath + template.icon : '';
    ui.lb_now.text = template ? `${template.name} ${slot.level}级` : '此孔位尚未镶嵌';
    ui.lb_now.color = template?.color ?? color.caption;
    setInviting(ui.btn_exchange, !!template && slot.hasGain);
    // Draws the eye only if the bag has something for the empty slot; for a filled one, `hasGain`
    // decides above.
    setInviting(ui.btn_putOn, !template && hasCandidate);
    if (!template) return;
    const { level, levelData, nextData, costValue = [] } = slot;
    // At level 4 with a next level it reads "4 级  →  5 级", at the top just the level.
    ui.lb_levels.text = nextData ? `${level} 级  →  ${level + 1} 级` : `${level} 级`;
    ui.attributes.show(slot.propertys, nextData && slot.nextPropertys);
    if (nextData) ui.box_upgrade.show(levelData?.costMagic ?? '', [costValue]);
  }

  /** The guide's steps on this page go by the chosen slot: empty, or to be raised, with or without a rival in the bag. */
  private updateGuides(slot: RuneVo | undefined) {
    const { guide, guideManager } = Global.model;
    // With no choice, or a rune that cannot be raised, the steps stay as they are: none is shown
    // and none hidden.
    if (!slot || (slot.propID && !slot.nextData)) return;
    // An empty slot gives ['1'], a filled one ['2', '1'], or ['2', '2'] with a rival in the bag.
    const params = slot.propID ? ['2', slot.candidates.length ? '2' : '1'] : ['1'];
    for (const id of guide.getIsActByMdr(this.mdrName) ?? []) {
      if (guide.checkGuideNeedShow(id, params)) guideManager.onShowGuide(id);
      else {
        guideManager.onHideGuide(id);
        guide.clearActByMdr(this.mdrName, id);
      }
    }
  }

  private select(slot: RuneVo) {
    // A closed slot only brings a tip, and the earlier choice stands.
    if (!slot.isOpen) return Global.model.tips.showTip(TIP_SLOT_CLOSED, null, slot.baseData.addExp);
    this._slot.pick(slot);
    this.onUpDateList();
  }

  private celebrate() {
    const cell = this._cells.find(({ data }) => data === this._slot.value);
    if (cell) UIHelper.showEffectStar(cell, 0);
  }

  private raise(): boolean {
    const slot = this._slot.value;
    // False tells the repeating button that no request has gone out.
    if (!slot?.nextData) return false;
    RuneProxy.instance.sendRuneUpLevel(slot.id);
    return true;
  }

  private raised() {
    this.celebrate();
    // True once no next level is left, so the button learns that the raising has come to its end.
    this._raise.answered(!this._slot.value?.nextData);
  }

  private exchange() {
    const slot = this._slot.value;
    if (slot) AppModule.getInstance().showView(RuneItemListMediator, slot);
  }

  private resolve() {
    // Resolving is open only to a player who has at least one rune set; others get the tip.
    if (model().hasRune) AppModule.getInstance().showView(RuneResolveMediator);
    else Global.model.tips.showTip(TIP_NO_RUNE_SET);
  }

  private gotoRuneTower() {
    // The window closes only if the link has led somewhere; otherwise he stays on the page.
    if (Global.model.assist.toLink(LINK_RUNE_TOWER)) UIManager.hide(RUNE);
  }
}
