/*
 * Shows the elves' row, skills and costs, and drives the one button that leads from owning them to
 * raising them. Everything drawn comes from `curElves`; a click only sends a request, and the page
 * changes when `PetProxy` has stored the answer and fired `PET_UPDATE`. `updated` sees to the
 * stars and the tips, `redraw` to the rest, and changes of money need only the latter.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { readCost } from '../../../core/helpers/goods';
import { NumberUtils } from '../../../core/helpers/NumberUtils';
import { checkIdEnoughByStr } from '../../../core/helpers/requirements';
import { Lang } from '../../../core/Lang';
import type { TbElvesBase } from '../../../core/tables/TbElvesBase';
import { HelpNotesHandle } from '../../../ui/HelpNotesHandle';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { checkCost } from '../../../ui/widgets/currency';
import { RepeatingRaise } from '../../../ui/widgets/RepeatingRaise';
import { setInviting } from '../../../ui/widgets/setInviting';
import { petLinks, readPetGrade, UpdateKind, PET } from '../terms';
import { GeniusUI } from './elvesLayouts';
import { elvesSkills, showElves, showSkillTip } from './showElves';

const TIP_RULES = 216;
const TIP_NEW_GRADE = 218;
const TIP_NEW_STAR = 753;
const TEXT_NOT_YET = 3731;

const mayUnlock = () => checkIdEnoughByStr(...readPetGrade(Global.model.pet.getElvesConfig('petGrade')));
const damageOf = ({ propertys }: TbElvesBase) => String(propertys[0].value);
/**
 * Held as a fraction: 0.05 is shown as 5%.
 */
const freezeOf = ({ propertys }: TbElvesBase) => `${NumberUtils.keepDecimal(propertys[1].value * 100, 4)}%`;

/** The elves' page outside a trial: its button first unlocks their levelling, and then raises them. */
export class PetElvesMediator extends UIBase<InstanceType<typeof GeniusUI>> {
  private _raise!: RepeatingRaise;

  override get mdrName() {
    return 'PetElvesMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new GeniusUI());
    this._raise = new RepeatingRaise(ui.btn_Rise, (goesOn) => this.rise(goesOn));
    ui.list_skill.clickHandler = (_, index) => showSkillTip(index);
    ui.slots.onPick = showSkillTip;
    // It shows what the server has told, not what was asked for.
    ui.check_withdraw.toggle = false;
    ui.check_withdraw.on('click', this, this.switchPicking);
    new HelpNotesHandle(ui.box_help, TIP_RULES);
  }

  protected override registerN() {
    this.subscribe(EventEnum.PET_UPDATE, this.updated);
    this.subscribe(EventEnum.UPDATE_HEAVENLYCOIN, this.redraw);
    this.subscribe(EventEnum.UPDATE_BINDMONEY, this.redraw);
  }

  protected override opened() {
    // Draws at once from what the model holds; the answer to `sendElvesInfo` below then draws it
    // anew.
    this.updated(UpdateKind.INFO);
    this._view.box_pet.playOnce('dance');
    Global.model.petProxy.sendElvesInfo();
  }

  override hide() {
    super.hide();
    // The skill tip is a window of its own and would stay open without this.
    UIManager.hide(UIEnum.PET_SKILL_TIP);
  }

  private updated(kind?: number, raisedPetId?: number) {
    // The pets' news comes this way, too.
    if (raisedPetId) return;
    const { list_xing, btn_Rise } = this._view;
    const { baseData, nextData } = Global.model.pet.curElves;
    const { star, grade } = baseData;
    // The first star enters no grade: they begin in it.
    const isNewGrade = star === 1 && grade > 1;
    this.redraw();
    // On `INFO` the stars are just set; after a level the new one is kindled from the button
    // instead. Other kinds of news leave them as they are.
    if (kind === UpdateKind.INFO) list_xing.show(star);
    if (kind !== UpdateKind.LEVEL_UP) return;
    // Star 1 of grade 3 announces a new grade, star 1 of grade 1 only a new star, and star 0
    // nothing.
    if (star) Global.model.tips.showTip(isNewGrade ? TIP_NEW_GRADE : TIP_NEW_STAR);
    list_xing.kindle(star, { from: btn_Rise, isNewGrade });
    // Lets the repeated raising go on, or tells it that there is no further row.
    this._raise.answered(!nextData);
  }

  /** All but the stars. */
  private redraw() {
    const ui = this._view;
    const {
      baseData: row,
      nextData: next,
      isActivation,
      isActivateLevelUp: levels,
      isCanUp,
      playerNoPickItem,
    } = Global.model.pet.curElves;
    const skills = (ui.list_skill.array = elvesSkills());
    ui.slots.show(skills.map(({ skillID, isActivation }) => ({ skillId: skillID, isActive: isActivation })));
    showElves(ui.box_pet, ui.img_name);
    ui.box_pet.y = row.scay;
    ui.img_lock.visible = !levels;
    ui.box_now.visible = levels;
    ui.lb_last.visible = levels && !next;
    ui.lb_copper1.visible = ui.box_cost.visible = levels && !!next;
    // At the last row `next` is undefined and is passed on as such, by which the row shows its
    // value alone.
    ui.row_damage.show(damageOf(row), next && damageOf(next));
    ui.row_freeze.show(freezeOf(row), next && freezeOf(next));
    ui.lb_copper1.show('consumBindMoney', parseInt(row.costValue, 10));
    ui.check_withdraw.selected = playerNoPickItem;

    const unlock = mayUnlock() ? '开启升级' : '培养灵宠';
    // In order: not owned, the button leads to getting them; owned, it unlocks levelling, or sends
    // the player to his pets while their grade is too low; unlocked, it raises. Levelling is
    // looked at first.
    ui.btn_Rise.label = levels ? '升 级' : isActivation ? unlock : '永久拥有';
    ui.btn_Rise.visible = !!next;
    // It invites only when a click would bring the elves forward, never for getting them.
    setInviting(ui.btn_Rise, isActivation && (levels ? isCanUp : mayUnlock()));
  }

  /** Answers whether it has asked for a level. */
  private rise(goesOn: boolean): boolean {
    const { pet, petProxy } = Global.model;
    const { isActivateLevelUp, isCanUp, baseData: row } = pet.curElves;
    if (!isActivateLevelUp) this.unlock();
    else if (isCanUp) petProxy.sendElvesUpLevel();
    else if (!goesOn) checkCost(readCost(row.costType, row.costValue));
    // False also after unlocking, since no level was asked for and no `LEVEL_UP` is to be waited
    // for.
    return isActivateLevelUp && isCanUp;
  }

  private unlock() {
    const { assist, pet, petProxy, tips } = Global.model;
    if (!pet.curElves.isActivation) return void assist.toLink(petLinks.ownElves);
    if (mayUnlock()) return petProxy.sendElvesActivateLevelUp();
    tips.showCommonTip(Lang.get(TEXT_NOT_YET));
    // The pet window is closed before the link leads on to raising a pet.
    UIManager.hide(PET);
    assist.toLink(petLinks.raisePet);
  }

  private switchPicking() {
    const { pet, petProxy } = Global.model;
    // Asks for the opposite of what the server last told; the tick moves when `redraw` runs on the
    // answer.
    petProxy.sendElvesClickPick(!pet.curElves.playerNoPickItem);
  }
}
