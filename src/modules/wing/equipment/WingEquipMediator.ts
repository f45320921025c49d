/*
 * Shows the wing slots and acts on the chosen one. Everything drawn comes from the model's slot
 * records: redraw goes through all slots and the total power, then hands over to showChosen for
 * the details of one. A click on the pay button sends a request and changes nothing here; the page
 * is drawn again when the worn pieces, the wing or the watched holdings change.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import { TEXT_GRADE } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { EquipVo } from '../../../core/tables/EquipVo';
import { color } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { watchHoldings } from '../../../ui/widgets/currency';
import { TIP_GRADE_TOO_LOW, WING_SLOTS } from '../tables';
import { allowsStep, type SlotStep, slotStep } from '../terms';
import { WingEquipUI } from './WingEquipUI';

const TEXT_WING_REACHES = 3273;

const colorOf = (isMet: boolean) => (isMet ? color.enough : color.short);

/** The ten wing slots. The chosen one is activated, raised, or given a better piece from the bag. */
export class WingEquipMediator extends UIBase<InstanceType<typeof WingEquipUI>> {
  /** First that which calls for action. */
  private readonly _slot = this.choice(
    () => Global.model.wing.arr().find(({ red }) => red)?.pos ?? WING_SLOTS[0],
  );

  override get mdrName() {
    return 'WingEquipMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new WingEquipUI());
    ui.slots.onPick = (slot) => {
      // The choice must be stored first, as showChosen reads it back.
      this._slot.pick(slot);
      this.showChosen();
    };
    // Beside the wing's own grade, which begins at one, that of the pieces would be read as the same.
    ui.box_cur.prop.showPhase = false;
    ui.cost.onPay = () => this.goHandler();
    ui.btn_suit.on('click', this, this.showsuitinfo);
    watchHoldings(ui, () => this.redraw());
  }

  protected override registerN() {
    this.subscribe(EventEnum.EQUIP_CHANGE, (container) => {
      // Changes in other containers don't touch the worn pieces and are passed over.
      if (container === ItemContainerTypeEnum.HeroEquip1) this.redraw();
    });
    this.subscribe(EventEnum.WING_UPDATE, this.redraw);
  }

  protected override opened() {
    this.redraw();
  }

  private redraw() {
    const { wing, props } = Global.model;
    const { slots, power } = this._view;
    for (const { pos, istrue, red } of wing.arr()) {
      const place = slots.at(pos)!;
      // Just a kept piece is handed over: a slot that is empty and one with a better piece waiting
      // both get undefined.
      place.show(istrue ? props.getIsWear(-1, pos) : undefined);
      place.red = red;
    }
    power.value = wing.upDataPower() ?? 0;
    this.showChosen();
  }

  private showChosen() {
    const { wing, props } = Global.model;
    const ui = this._view;
    const { pos, worn, istrue, equip, spareId, step } = wing.slotAt(this._slot.value!);
    ui.slots.selected = pos;
    if (!equip) return;
    // A kept piece is compared with the one its step leads to, and with nothing at the last phase.
    // Otherwise `equip` is itself what comes next: with phase 3 worn and phase 5 in the bag, the
    // slot isn't kept, and the phase 5 piece is set against the worn one.
    const next: EquipVo | undefined = istrue ? props.equipVos[step?.pieceId ?? ''] : equip;
    ui.attributes.show(worn?.propertys ?? [], next?.propertys);
    ui.box_cur.show(equip.id);
    // Asks about the piece on show, not the slot's own step. A waiting piece of the last phase
    // therefore has this mark and the wear button at once.
    ui.img_top.visible = !slotStep(wing.wingequipvos, pos, equip.phase);
    ui.cost.visible = !!step || !!spareId;
    ui.lb_full.visible = !ui.cost.visible;
    ui.cost.label = spareId ? '穿 戴' : istrue ? '进 阶' : '激 活';
    // While a piece waits there is no step, so wearing it lists no goods and is allowed at any
    // wing grade.
    ui.cost.showGoods(step?.cost ?? []);
    // Covers the wing's grade alone; coins and material are not part of it.
    ui.cost.isAllowed = !step || allowsStep(wing.grade, step);
    ui.box_consum.visible = !!step;
    if (step) this.showConditions(step);
  }

  private showConditions(step: SlotStep) {
    const [, material] = step.cost;
    const { wing, props } = Global.model;
    const { lb_condition1, lb_condition2 } = this._view;
    lb_condition1.text = Lang.get(TEXT_WING_REACHES) + step.grade + Lang.get(TEXT_GRADE);
    lb_condition1.color = colorOf(allowsStep(wing.grade, step));
    lb_condition2.text = props.equipVos[material.id]?.name ?? '';
    // The first entry of the cost is the coins, which have no line here; this one is about the
    // material.
    lb_condition2.color = colorOf(props.checkItemEnough(material.id, material.count));
  }

  private goHandler() {
    const { wing, wingProxy, propsProxy, tips } = Global.model;
    const { cost } = this._view;
    // The slot is read afresh at the click, while `isAllowed` still stands from the last drawing.
    // A waiting piece goes first, since wearing it needs neither grade nor goods.
    const { pos, spareId } = wing.slotAt(this._slot.value!);
    if (spareId) propsProxy.send304_EquipPutOn(pos, spareId);
    else if (cost.isAllowed) wingProxy.sendWingEquipUp(pos);
    else tips.showTip(TIP_GRADE_TOO_LOW);
  }

  private showsuitinfo() {
    UIManager.show(UIEnum.WING_SUIT_TIPS, [Global.model.wing.listedSuits, false]);
  }
}
