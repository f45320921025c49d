/*
 * Draws the ten dragon slots and sets the worn piece of the chosen one against what may follow it.
 * Two fields join drawing and acting: `_slot` holds the choice and `_btnway` the meaning of the
 * button, which showChosen works out from the model and btnevent then carries out. A press alters
 * nothing on the page itself; the change comes back as an event of the worn pieces or the bag, and
 * updateView draws all of it again.
 */
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { readItemPair } from '../../core/helpers/goods';
import { Lang } from '../../core/Lang';
import type { EquipVo } from '../../core/tables/EquipVo';
import { color } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { DragonEquipUI } from './DragonEquipUI';

const SUITS = [402010, 402011, 402012, 402013, 402014, 402015, 402016, 402017];
const TEXT_NEEDS = 3116;
const EXCHANGE_PAGE = 1;

const captions = { wear: '穿 戴', get: '获 取', raise: '进 阶' } as const;

/** The ten dragon slots. The chosen one gets a better piece from the bag, or its own is raised. */
export class DragonEquipMediator extends UIBase<InstanceType<typeof DragonEquipUI>> {
  private _btnway: keyof typeof captions = 'get';
  /** First that which calls for action. */
  private readonly _slot = this.choice(
    () =>
      this._view.slots.slots.find(({ slot }) => Global.model.dragonEquip.isRed(slot))?.slot ??
      EquipPosEnum.LZ_WUQI,
  );

  override get mdrName() {
    return 'DragonEquipMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new DragonEquipUI());
    ui.slots.onPick = (slot) => {
      this._slot.pick(slot);
      this.showChosen();
    };
    ui.cost.onPay = () => this.btnevent();
    ui.btn_suit.on('click', this, () => Global.model.tips.norTips(SUITS));
  }

  protected override registerN() {
    this.subscribe(EventEnum.EQUIP_CHANGE, this.updateView);
    this.subscribe(EventEnum.BAG_CHANGE, this.updateView);
  }

  protected override opened() {
    this._view.figure.showMe();
    this.updateView();
  }

  private updateView() {
    const { slots, power } = this._view;
    const model = Global.model.dragonEquip;
    slots.show();
    slots.showDots((slot) => model.isRed(slot));
    power.value = model.currentbattle;
    this.showChosen();
  }

  private showChosen() {
    const { dragonEquip: model, props } = Global.model;
    const ui = this._view;
    const slot = (ui.slots.selected = this._slot.value!);
    const worn = model.wornAt(slot);
    const spare = model.spareFor(slot);
    // A spare piece goes before any raise, so a step is looked up only where there is no spare.
    const step = spare ? undefined : model.nextStep(slot);
    const next: EquipVo | undefined = props.equipVos[spare?.id ?? step?.currentequipid ?? ''];
    ui.attributes.show(worn?.propertys ?? [], next?.propertys);
    ui.now.visible = !!worn;
    ui.lb_empty.visible = !worn;
    if (worn) ui.now.show(worn.id);
    ui.cost.visible = ui.box_next.visible = !!next;
    ui.img_full.visible = ui.lb_full.visible = !next;
    ui.lb_up.visible = false;
    // At the top nothing follows. The cost and the next piece are hidden by now, so what they last
    // showed may stay in them.
    if (!next) return;
    ui.next.show(next.id);

    const cost = step && readItemPair(step.propertyValues);
    // The price of a step may itself be a piece, one listed in `equipVos`. For an empty slot that
    // is no raise: the piece has to be got first. With a worn piece, or a price that is no piece,
    // the step can be paid for.
    const isRaise = !!cost && (!!worn || !(cost.id in props.equipVos));
    this._btnway = spare ? 'wear' : isRaise ? 'raise' : 'get';
    ui.cost.label = captions[this._btnway];
    ui.cost.showGoods(isRaise ? [cost] : []);
    ui.cost.isAllowed = this._btnway !== 'get';
    ui.lb_up.visible = !worn && !isRaise;
    // A spare leaves `cost` undefined, and the text then ends in ×1.
    ui.lb_up.text = `${Lang.get(TEXT_NEEDS)}${next.name}×${cost?.count ?? 1}`;
    ui.lb_up.color = spare ? color.enough : color.short;
  }

  private btnevent() {
    const { dragonEquip, dragonEquipProxy, propsProxy } = Global.model;
    const slot = this._slot.value!;
    // The spare is looked up again because the request needs its `realId`, which tells this very
    // piece from others of the same id.
    const spare = dragonEquip.spareFor(slot);
    if (this._btnway === 'raise') dragonEquipProxy.DragonUp(slot);
    else if (spare) propsProxy.send304_EquipPutOn(slot, spare.realId);
    else UIManager.jumpPage(UIEnum.DRAGONEQUIP, EXCHANGE_PAGE);
  }
}
