/*
 * Runs the page on which a pet is chosen, activated, raised and sent out. `_place` holds the
 * chosen index, and the getters read the pet from the model anew each time, so nothing about it is
 * kept here. Clicks only send requests; the model's events then lead back to `updated` or
 * `redraw`, which draw the result. Raising goes through `RepeatingRaise`, which calls `rise` for a
 * step and is told of the answer in `updated`.
 */
import { TEXT_LEVEL } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { readCost } from '../../core/helpers/goods';
import { Lang } from '../../core/Lang';
import { AppModule } from '../../ui/AppModule';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { HelpNotesHandle } from '../../ui/HelpNotesHandle';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { checkCost } from '../../ui/widgets/currency';
import { RepeatingRaise } from '../../ui/widgets/RepeatingRaise';
import { setInviting } from '../../ui/widgets/setInviting';
import { PetMainUI } from './PetMainUI';
import type { PetPlace } from './PetModule';
import type { PetVo } from './PetVo';
import { UpdateKind } from './terms';
import { PetMbSkillTipMediator } from './tips/PetMbSkillTipMediator';
import { PetSkillTipModule } from './tips/PetSkillTipModule';

const TIP_CANNOT_ACTIVATE = 400;
const TIP_CANNOT_RISE = 799;
const TIP_RULES = 895;
const TIP_NOT_ACTIVATED = 918;

/** The page on which pets are activated, raised and sent out. */
export class PetMainMediator extends UIBase<InstanceType<typeof PetMainUI>, PetPlace> {
  /**
   * `petRedPointIndex` is -1 when no pet can be raised or activated; the `max` turns that into the
   * first place.
   */
  private readonly _place = this.choice(() => Math.max(Global.model.pet.petRedPointIndex, 0));
  private _raise!: RepeatingRaise;

  override get mdrName() {
    return 'PetMainMediator';
  }

  private get pet(): PetVo {
    return Global.model.pet.petList.values[this._place.value!];
  }

  /**
   * Two facts are needed: that a pet is out at all, and that it is the one chosen here.
   */
  private get isOut(): boolean {
    const { user, pet } = Global.model;
    return !!user.data.petOut && pet.curPetVo.ID === this.pet.petId;
  }

  protected override initMdr() {
    const ui = (this._view = new PetMainUI());
    const app = AppModule.getInstance();
    const raise = (this._raise = new RepeatingRaise(ui.btn_Rise, (goesOn) => this.rise(goesOn)));
    raise.repeatsWhenHeld = false;
    raise.onRepeat = (isOn) => (ui.btn_OneRise.label = isOn ? '取消进阶' : '一键进阶');
    // Called once by hand, so that the button has its label before the first repetition.
    raise.onRepeat(false);
    ui.btn_OneRise.on('click', this, () => (raise.isRepeating ? raise.stop() : raise.start()));
    // `choose` does not touch the frames itself: they are set here, as cells are rendered from the
    // array that `redraw` hands over.
    ui.petList.renderHandler = (cell, index) => (cell.select.visible = index === this._place.value);
    ui.petList.clickHandler = (_, index) => this.choose(index);
    ui.activityBtn.on('click', this, this.activate);
    ui.btnFight.on('click', this, this.sendOut);
    ui.img_bingdong.on('click', this, () =>
      app.showView(PetMbSkillTipMediator, Global.model.pet.calcTotalMb()),
    );
    ui.btn_skill.on('click', this, () => app.showView(PetSkillTipModule, this.pet));
    new HelpNotesHandle(ui.box_help, TIP_RULES);
  }

  protected override registerN() {
    this.subscribe(EventEnum.PET_UPDATE, this.updated);
    this.subscribe(EventEnum.PET_CHANGE_ATTACK_MODE, this.updated);
    // Changes of goods, level or attack state only redraw. Through `updated` they would count as
    // `INFO`, and the pet would dance at each of them.
    this.subscribe(EventEnum.PET_CHANGE_ATTACK_STATE, this.redraw);
    this.subscribe(EventEnum.UPDATE_BINDMONEY, this.redraw);
    this.subscribe(EventEnum.BAG_CHANGE, this.redraw);
    this.subscribe(EventEnum.UPDATE_LV, this.redraw);
    this.subscribe(EventEnum.PET_ONE_KEY_UP, this.riseTo);
  }

  /** It may be shown with a place, or with the item that activates a pet. */
  protected override opened(params: PetPlace) {
    // Brings all forms of the parameter to one: 3 and [3, 5] both give 3, and a missing one gives
    // undefined.
    const [place] = [params].flat();
    const { values: pets } = Global.model.pet.petList;
    const byItem = pets.findIndex((one) => one.isActivatedBy(String(place)));
    // An item that activates a pet goes before a plain number. A missing place becomes NaN, which
    // fails the comparison below, so the earlier choice stays.
    const wanted = byItem < 0 ? Number(place) : byItem;
    if (wanted > 0 && pets[wanted] && !isFilledAnew()) this._place.pick(wanted);
    this._raise.stop();
    this.onUpDateInfo(UpdateKind.INFO);
    Global.model.petProxy.sendPetUpDate();
  }

  /**
   * The two tips are opened from this page but are views of their own, so they have to be closed
   * along with it.
   */
  override hide() {
    super.hide();
    UIManager.hide(UIEnum.PET_SKILL_TIP);
    AppModule.getInstance().hideView(PetMbSkillTipMediator);
  }

  private choose(index: number) {
    this._place.pick(index);
    // `rise` reads the chosen pet at each step, so a repetition left running would go on to spend
    // on the new one.
    this._raise.stop();
    this.onUpDateInfo(UpdateKind.INFO);
  }

  private updated(kind: number = UpdateKind.INFO, raisedPetId?: number) {
    // After the last stage `nextData` is undefined, so its grade differs from the row's and the
    // condition holds there too.
    const { baseData: row, nextData, limit } = this.pet;
    // The next stage has its own price, and perhaps a level lock, where the buttons go, and with them the way to stop.
    if (kind === UpdateKind.LEVEL_UP) this._raise.answered(nextData?.grade !== row.grade || !limit);
    // The answer may come after another pet was chosen.
    const isForeign = kind === UpdateKind.LEVEL_UP && raisedPetId !== this.pet.petId;
    this.onUpDateInfo(isForeign ? UpdateKind.OTHER : kind);
  }

  /**
   * `INFO` sets the stars at once and lets the pet dance, `LEVEL_UP` kindles them, and another
   * kind leaves both as they are.
   */
  private onUpDateInfo(kind: number) {
    const { box_player, list_xing } = this._view;
    const { star } = this.pet.baseData;
    this.redraw();
    if (kind === UpdateKind.LEVEL_UP) list_xing.kindle(star);
    if (kind !== UpdateKind.INFO) return;
    list_xing.show(star);
    box_player.playOnce('dance');
  }

  /** All but the stars. */
  private redraw() {
    const ui = this._view;
    const { pet: model } = Global.model;
    const { petId, baseData: row, nextData, isActivity, isCanUp, limit, curPower } = this.pet;
    ui.petList.array = [...model.petList.values];
    ui.lb_bingdongLv.text = `${model.calcTotalMb()}${Lang.get(TEXT_LEVEL)}`;
    ui.box_player.showRole(row.act);
    ui.img_bg.skin = `${Global.petUIPath}${petId}.png`;
    ui.img_desc.skin = `${Global.petUIPath}img_desc0${petId}.png`;
    ui.fc_allcombatnum.value = curPower;
    ui.nowList.showOnly(row.propertys);

    // Without a next stage there is no price to show, and the picture for a maxed pet takes its
    // place.
    ui.itemList.visible = !!nextData;
    ui.itemList.show(row.costTypeArr, row.costValueArr);
    ui.lb_last.visible = !nextData;
    // A pet that is not activated gets the activation part instead, and one at its last stage gets
    // neither.
    ui.jinJieSp.visible = !!nextData && isActivity;
    ui.fc_2.value = row.grade;
    // `limit` is true when the level does not stand in the way: then the buttons show, otherwise
    // the level that is needed.
    ui.btnSp.visible = limit;
    ui.lvSp.visible = !limit;
    ui.lvSp.text = `角色${Global.model.user.getRoleLvStrByLv(row.lv)}可继续进阶`;
    ui.activitySp.visible = !isActivity;
    ui.btnFight.visible = isActivity;
    ui.btnFight.label = this.isOut ? '召 回' : '出 战';
    // `isCanUp` speaks for activating as well as raising, so `isActivity` decides which button
    // invites.
    for (const button of [ui.btn_Rise, ui.btn_OneRise]) setInviting(button, isCanUp && isActivity);
    setInviting(ui.activityBtn, isCanUp && !isActivity);
  }

  private activate() {
    if (this.mayStep(TIP_CANNOT_ACTIVATE)) Global.model.petProxy.sendPetAddOther(this.pet.petId);
  }

  /**
   * The result tells the repetition whether a request went out; without one there is no answer to
   * wait for.
   */
  private rise(goesOn: boolean): boolean {
    const may = this.mayStep(TIP_CANNOT_RISE, goesOn);
    if (may) Global.model.petProxy.sendPetUpLevel(this.pet.petId);
    return may;
  }

  private riseTo(target: string) {
    // The event carries both ids in one text: "3,305" asks to raise pet 3 to the id 305.
    const [petId, targetId] = target.split(',').map(Number);
    Global.model.petProxy.sendPetUpLevel(petId, targetId);
  }

  /** If not, it offers what is missing, unless that has only now run out. */
  private mayStep(tip: number, goesOn = false): boolean {
    const { isCanUp, baseData: row } = this.pet;
    if (isCanUp) return true;
    if (!goesOn) checkCost(readCost(row.costType, row.costValue));
    // The tip comes in both cases; only the offer of what is missing is left out when a repetition
    // runs dry.
    Global.model.tips.showTip(tip);
    return false;
  }

  private sendOut() {
    const { petProxy, tips } = Global.model;
    // One button does both: the negated state sends the pet out when it is in and calls it back
    // when it is out.
    if (this.pet.isActivity) petProxy.sendPetOut(this.pet.petId, !this.isOut);
    else tips.showTip(TIP_NOT_ACTIVATED);
  }
}
