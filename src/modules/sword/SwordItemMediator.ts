/*
 * Shows the worn swords of one wearer with the soul slots of the chosen sword, and turns clicks
 * into requests. The state of its own is two choices, `_sword` and `_soul`, and the second depends
 * on the first, since the quality of the chosen sword decides which slots are open. Clicks and
 * server events lead to `redraw`, which reads levels, costs and red dots afresh. For another
 * player the data come from the parameters, and events, red dots and costs are left out.
 */
import type { ShenJianPosData } from '#proto/shenjian';
import { IfBetter, PickBy } from '../../core/choosingEquipment';
import { TEXT_GRADE } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { powerOf } from '../../core/tables/derived';
import type { EquipVo } from '../../core/tables/EquipVo';
import { LoopingEffect } from '../../ui/effects/LoopingEffect';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { UIBase } from '../../ui/UIBase';
import { myself, type Wearer } from '../../ui/Wearer';
import { SoulSlot } from './SoulSlot';
import { SwordItemUI } from './SwordItemUI';
import { itemKinds, SURE, SwordOutcome, swordPositions } from './tables';

/** Those of the later slots follow. */
const TEXT_SLOT_1 = 3379;
/**
 * Tips of the closed slots follow one another: 494 for slot 2, up to 498 for slot 6.
 */
const TIP_SLOT_2_CLOSED = 494;
const TIP_RULES = 501;
const outcomeTips: Record<number, number | undefined> = {
  [SwordOutcome.RAISED]: 499,
  [SwordOutcome.FAILED]: 500,
};
/** By the sword's quality. */
const effects: Record<number, string | undefined> = { 1: 'B10003', 2: 'B10001' };
/**
 * For qualities that `effects` doesn't list.
 */
const FINE_EFFECT = 'B10002';
const FIRST_SOUL = 1;

/**
 * Slots count from 1, so slot 1 reads text 3379 and slot 6 reads 3384.
 */
const slotName = (slot: number) => Lang.get(TEXT_SLOT_1 + slot - 1);

/** Somebody's swords, and the soul slots of the chosen one. Only the player's own can be raised. */
export class SwordItemMediator extends UIBase<InstanceType<typeof SwordItemUI>, Wearer | undefined> {
  private _effect!: LoopingEffect;
  private _slots: SoulSlot[] = [];
  private readonly _sword = this.choice(
    () => swordPositions.find((equipPos) => this.swordAt(equipPos)),
    (equipPos) => !!this.swordAt(equipPos),
  );
  /**
   * Slot 1 passes even while no sword is worn and `openSlots` is empty, so `slot` can count on a
   * value; whoever shows details must still ask whether it is open.
   */
  private readonly _soul = this.choice(
    () => FIRST_SOUL,
    (slot) => slot === FIRST_SOUL || this.openSlots().includes(slot),
  );

  override get mdrName() {
    return this._params?.isOther ? 'OtherSwordItemMediator' : 'SwordItemMediator';
  }

  private get wearer(): Wearer {
    return this._params ?? myself;
  }

  /** The chosen sword's position; 0 for none. */
  private get equipPos(): number {
    return this._sword.value ?? 0;
  }

  private get slot(): number {
    return this._soul.value!;
  }

  /**
   * A slot's number is its index among the `SoulSlot` children plus one, so their order in the
   * layout must stay the order of the slots.
   */
  protected override initMdr() {
    const ui = (this._view = new SwordItemUI());
    this._effect = new LoopingEffect(ui.box_effect, Global.uiEffectPath);
    this._slots = ui.box_souls.children.filter((child) => child instanceof SoulSlot);
    this._slots.forEach((one, i) => one.on('click', this, () => this.selectPos(i + 1)));
    ui.swords.onPick = (equipPos) => this.onListSelHandler(equipPos);
    ui.cost.onPay = () => Global.model.swordProxy.sendSwordUp(this.equipPos, this.slot);
    ui.img_add.on('click', this, this.addRate);
    new HelpNotesHandle(ui.btn_help, TIP_RULES);
  }

  /**
   * The events tell of the player's own swords and bag, so a page of somebody else's listens to
   * none of them.
   */
  protected override registerN() {
    if (this.wearer.isOther) return;
    this.subscribe(EventEnum.SWORD_UP, this.attempted);
    this.subscribe(EventEnum.SWORD_UPDATE, this.redraw);
    this.subscribe(EventEnum.SWORD_UNLOCK, this.redraw);
    this.subscribe(EventEnum.BAG_CHANGE, this.redraw);
    this.subscribe(EventEnum.EQUIP_CHANGE, this.redraw);
  }

  /**
   * Draws what is known already; the reply to the request raises `SWORD_UPDATE`, which draws
   * again.
   */
  protected override opened() {
    this.redraw();
    if (!this.wearer.isOther) Global.model.swordProxy.sendSwordInfo();
  }

  // ---------------------------------------------------------------- what it knows

  private swordAt(equipPos: number): EquipVo | undefined {
    // An empty position gives undefined, and callers take that as "no sword here".
    const piece = this.wearer.worn()[equipPos];
    return piece && Global.model.props.getEquipVoById(piece.id);
  }

  private openSlots(equipPos = this.equipPos): number[] {
    const sword = this.swordAt(equipPos);
    return sword ? Global.model.sword.openSlots(sword.quality) : [];
  }

  /**
   * Another player's souls come with his `info`, the player's own from the model. A slot without a
   * record gives undefined, which `posLv` turns into level 0.
   */
  private curPosInfo(slot: number, equipPos = this.equipPos): ShenJianPosData | undefined {
    const { isOther, info } = this.wearer;
    const souls = isOther
      ? info?.shenJian.find(({ pos }) => pos === equipPos)?.data
      : Global.model.sword.curSoulData(equipPos);
    return souls?.find(({ pos }) => pos === slot);
  }

  private posLv(slot: number, equipPos = this.equipPos): number {
    return this.curPosInfo(slot, equipPos)?.lv ?? 0;
  }

  /** The open slots that the bag can raise. */
  private equipRed(equipPos: number): number[] {
    if (this.wearer.isOther) return [];
    return this.openSlots(equipPos).filter((slot) =>
      Global.model.sword.swordItemCanUp(equipPos, slot, this.posLv(slot, equipPos)),
    );
  }

  // ---------------------------------------------------------------- what it does

  private onListSelHandler(equipPos: number) {
    // An empty position is never chosen: on the player's own page it starts the search for a sword
    // instead. A new sword starts at slot 1, because the old slot may be closed on it. The final
    // `redraw` runs in each case, and sets the list's `selected` to the position that is really
    // chosen.
    if (!this.swordAt(equipPos)) {
      if (!this.wearer.isOther) this.seekSword(equipPos);
    } else if (equipPos !== this.equipPos) {
      this._sword.pick(equipPos);
      this._soul.pick(FIRST_SOUL);
    }
    this.redraw();
  }

  /**
   * An arrow function, so that `find` can take it as it is without losing `this`.
   */
  private heldFor = (equipPos: number) =>
    Global.model.props.getEquipByPos(equipPos, GameEnum.SWORD_EQUIP, PickBy.POWER);

  /** To his first sword: the words of the button, and what it does. */
  private get firstStep(): [label: string, go: () => void] {
    // The order matters: a sword already held comes before unlocking a position, and only with
    // neither does the button lead to getting a piece for the first position.
    const { assist, sword } = Global.model;
    const [first] = swordPositions;
    const held = swordPositions.find(this.heldFor);
    if (held) return ['佩戴神剑', () => this.seekSword(held)];
    const locked = swordPositions.find((equipPos) => !sword.curActivation(equipPos));
    if (locked) return ['解锁神剑', () => this.seekSword(locked)];
    return ['前往获取', () => assist.seekPiece(first)];
  }

  private seekSword(equipPos: number) {
    const { props, sword, tips } = Global.model;
    const held = this.heldFor(equipPos);
    // Unlocking is considered only if there is no held sword or `isBetter` turns it down.
    if (held && props.isBetter(held, IfBetter.WEAR)) return;
    if (sword.curActivation(equipPos)) tips.showCommonTip('此位已解锁，佩戴神剑后即可提升剑魂');
    else sword.swordUnlock(equipPos);
  }

  private selectPos(slot: number) {
    // A closed slot leaves the choice as it was and only explains itself.
    if (!this.openSlots().includes(slot)) return this.selectLock(slot);
    this._soul.pick(slot);
    this.redraw();
  }

  private selectLock(slot: number) {
    if (slot > 1) Global.model.tips.showTip(TIP_SLOT_2_CLOSED + slot - 2);
  }

  private addRate() {
    // The level goes along because the model finds the price in the step of the current level.
    Global.model.sword.swordRateUp(this.equipPos, this.slot, this.posLv(this.slot));
  }

  private attempted() {
    // The model has filed the reply before this event, so `success` belongs to this attempt. An
    // outcome without an entry in `outcomeTips`, such as `NONE`, only redraws.
    const { sword, tips } = Global.model;
    this.redraw();
    const tip = outcomeTips[sword.success];
    if (tip) tips.showTip(tip);
  }

  // ---------------------------------------------------------------- what it shows

  private redraw() {
    const ui = this._view;
    ui.swords.show(this.wearer);
    ui.swords.selected = this.equipPos;
    ui.swords.showDots((equipPos) => this.equipRed(equipPos).length > 0);
    ui.note.showIf(!this.equipPos && !this.wearer.isOther);
    // Read back after `showIf`, so `firstStep` is worked out only while the note is seen.
    if (ui.note.visible) [ui.note.goLabel, ui.note.onGo] = this.firstStep;
    this.curSelInfo();
    // Slot 1 may be chosen though it is closed, so the details need this check of their own.
    ui.box_detail.visible = this.openSlots().includes(this.slot);
    if (ui.box_detail.visible) this.showSlot();
  }

  private curSelInfo() {
    const { _view: ui, equipPos } = this;
    const sword = this.swordAt(equipPos);
    const open = this.openSlots();
    const red = this.equipRed(equipPos);
    this._slots.forEach((one, i) => {
      const slot = i + 1;
      // Undefined means closed, 0 means open without a record; the two must not be merged.
      const level = open.includes(slot) ? this.posLv(slot) : undefined;
      const isChosen = level !== undefined && slot === this.slot;
      one.show({ slot, name: slotName(slot), level, isChosen, canRaise: red.includes(slot) });
    });
    ui.box_sword.visible = ui.power.visible = !!sword;
    ui.box_unworn.visible = !sword;
    // Stands before the early return so that the effect also hears of a missing sword.
    this._effect.show(sword && (effects[sword.quality] ?? FINE_EFFECT));
    if (!sword) return;
    ui.lb_name.text = sword.name;
    ui.lb_name.color = sword.color;
    ui.img_equip.skin = `${Global.uiModulesPath}Sword/${sword.avatars[0]}.png`;
    // Adds up the open slots alone; a level without a step in the table contributes nothing.
    const souls = open.flatMap(
      (slot) => Global.model.sword.stepOf(equipPos, slot, this.posLv(slot))?.propertys ?? [],
    );
    // All that he has by it.
    ui.power.value = sword.fight + powerOf(souls);
  }

  private showSlot() {
    const { _view: ui, equipPos, slot } = this;
    const level = this.posLv(slot);
    const step = Global.model.sword.stepOf(equipPos, slot, level);
    // The top level has no cost, so no next step is looked up and the right-hand heading stays
    // empty.
    const next = step?.consumParams ? Global.model.sword.stepOf(equipPos, slot, level + 1) : undefined;
    const heading = (lv: number) => `${slotName(slot)} ${lv} ${Lang.get(TEXT_GRADE)}`;
    ui.img_soul.skin = `Sword/pos_${slot}.png`;
    ui.lb_now.text = step ? heading(level) : '未激活';
    ui.lb_next.text = next ? heading(level + 1) : '';
    ui.attributes.visible = !!step;
    ui.lb_com.visible = !!step && !step.consumParams;
    ui.box_cost.visible = !!step?.consumParams && !this.wearer.isOther;
    if (!step) return;
    ui.attributes.show(step.propertys, next?.propertys);
    // A bought sure success overrides the table: a step of 80 shows "80%" with the plus button,
    // but "100%" without it once `pro` is set.
    const rate = this.curPosInfo(slot)?.pro ? SURE : step.successRate;
    ui.lb_rate.text = `${rate}%`;
    ui.img_add.visible = rate < SURE;
    ui.cost.show(itemKinds(step.consumParams), step.consumParams);
  }
}
