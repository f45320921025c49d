import type { ItemInfo } from '#proto/item';
import { EquipPosEnum } from '../../../core/EquipPosEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { isWorn } from '../../../core/helpers/wearing';
import { Lang } from '../../../core/Lang';
import type { EquipVo } from '../../../core/tables/EquipVo';
import { timer } from '../../../kit/time/Timer';
import { EqiupTipsUI } from './EqiupTipsUI';
import { basePowerOf, equipSections, isOnAnother, pieceOf, powerOf } from './equipText';
import { PropTip } from './PropTip';

const TIP_STORE_FULL = 248;
/** Kinds of suits by their slots, from 1. */
const SUIT_KINDS = 3852;

/** Slots of dragon pieces and swords. Their own windows put them on and off; worn or in the bag, as told. */
const isDragonSlot = (slot: number) => slot >= EquipPosEnum.LZ_WUQI && slot <= EquipPosEnum.LZ_XIEZI;
const isSwordSlot = (slot: number) =>
  slot >= EquipPosEnum.SWORD_TIANWEN && slot <= EquipPosEnum.SWORD_GANJIANG;

/** The tooltip of a piece of equipment. */
export class EquipTipMediator extends PropTip<InstanceType<typeof EqiupTipsUI>> {
  /** Owns the timers of the effects that wait for their next run. */
  private readonly _pauses = {};

  override get mdrName() {
    return 'EquipTipMediator';
  }

  protected override makeView() {
    return new EqiupTipsUI();
  }

  protected override fill(template: EquipVo, record?: ItemInfo) {
    const ui = this._view;
    const piece = pieceOf(template, record);
    const kind = EquipPosEnum.getEquipSuitType(template.poss[0]);
    ui.lb_name.text = template.name;
    ui.lb_name.color = template.color;
    ui.lb_term1.text = String(basePowerOf(piece));
    ui.lb_term2.text = String(powerOf(piece));
    ui.lb_term3.text =
      piece.facts?.kind ||
      EquipPosEnum.getEquipTypeName(Number(template.subType)) ||
      (kind ? Lang.get(SUIT_KINDS + kind) : (Global.model.props.equipPosName[template.poss[0]] ?? ''));
    return equipSections(piece);
  }

  // ---------------------------------------------------------------- effects

  /** "name,seconds;…": an effect with seconds pauses that long between its runs, the others loop. */
  protected override filled({ tipEffect }: EquipVo) {
    this.stopEffects();
    for (const [name, seconds] of tipEffect.split(';').map((entry) => entry.split(',')))
      if (name) this.showEffect(name, Number(seconds) * 1000);
  }

  private showEffect(name: string, pause: number) {
    const { box_effect: layer, img_bg: ground } = this._view;
    const onComplete = () => timer.once(pause, this._pauses, () => this.showEffect(name, pause));
    const options = pause > 0 ? { loop: false, onComplete } : { loop: true };
    this.playEffect(layer, name, ground.width / 2, ground.height / 2, options);
  }

  private stopEffects() {
    timer.clearAll(this._pauses);
    this.cleanAllEffect();
  }

  override hide() {
    this.stopEffects();
    super.hide();
  }

  // ---------------------------------------------------------------- what can be done

  protected override actionsOf(record: ItemInfo, template: EquipVo): number[] {
    const { itemContainerType: container, position } = record;
    if (!Global.model.props.allEquips[container]) return super.actionsOf(record, template);
    const stays = isOnAnother(record) || isDragonSlot(position) || isSwordSlot(position);
    return stays ? [] : [GameEnum.EQUIP_TIP_XIEXIA];
  }

  protected override bagActions(template: EquipVo): number[] {
    const main = isWorn(template) ? GameEnum.EQUIP_TIP_CHUANDAI : GameEnum.ITEM_TIP_SHIYONG;
    // Of most kinds nobody takes a second piece: it would keep its cell for good.
    return [main, GameEnum.ITEM_TIP_XIAOHUI];
  }

  protected override act(action: number, record: ItemInfo, { lv }: EquipVo): boolean {
    const { props, tips, user } = Global.model;
    // For equipment a full warehouse has a tip of its own.
    if (action === GameEnum.ITEM_TIP_CUNRU && props.emptyWarehouseCellNum <= 0) tips.showTip(TIP_STORE_FULL);
    else props.runAction(action, record);
    return action === GameEnum.EQUIP_TIP_CHUANDAI && !user.checkLvEnough(lv);
  }
}
