import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { readCost } from '../../../core/helpers/goods';
import { NumberUtils } from '../../../core/helpers/NumberUtils';
import { Lang } from '../../../core/Lang';
import { MessageManager } from '../../../core/MessageManager';
import { HelpNotesHandle } from '../../../ui/HelpNotesHandle';
import { HostedView } from '../../../ui/HostedView';
import { gap } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIHelper } from '../../../ui/UIHelper';
import { UIManager } from '../../../ui/UIManager';
import { checkCost } from '../../../ui/widgets/currency';
import { RepeatingRaise } from '../../../ui/widgets/RepeatingRaise';
import { setInviting } from '../../../ui/widgets/setInviting';
import type { TbNvShenSkill } from '../tables';
import { GoddessSkill, UpdateKind, PET } from '../terms';
import { GoddessAttributesUI } from './goddessLayouts';
import type { TbNvShenBase } from './TbNvShenBase';

const TIP_RULES = 257;
const TEXT_NEXT_GRADE = 3067;
const TEXT_NEXT_STAR = 3105;
const COINS = 'consumHeavenlyCoin';
const UNSEEN = { effect: 'ZuoBianTeXiao', place: { y: 35, scaleX: 0.8, scaleY: 0.8 } };
const LAST_DIGIT = 9;

/** Her skills' rows, each flagged as active or not. */
function goddessSkills(): TbNvShenSkill[] {
  const { pet, tabBase } = Global.model;
  const skills = pet.nvShenSkillIDS.map((id) => tabBase.tbNvShenSkillData[id]);
  for (const skill of skills) skill.isActivation = pet.curNvShen.addList.includes(skill.id);
  return skills;
}

/** Raises the goddess, and browses the grades that she has passed. */
export class PetNvShenUpGradeMediator extends HostedView<InstanceType<typeof GoddessAttributesUI>> {
  private _raise!: RepeatingRaise;
  private _skills: TbNvShenSkill[] = [];

  override get mdrName() {
    return 'PetNvShenUpGradeMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new GoddessAttributesUI());
    this._raise = new RepeatingRaise(ui.btn_Rise, (goesOn) => this.rise(goesOn));
    ui.btn_left.on('click', this, () => this.browse(-1));
    ui.btn_right.on('click', this, () => this.browse(1));
    ui.list_skill.onPick = (index) => UIManager.show(UIEnum.PET_SKILL_TIP, this._skills[index]);
    ui.fc_num.on('resize', this, () => (ui.lb_num.x = ui.fc_num.x + ui.fc_num.width + gap.tight));
    new HelpNotesHandle(ui.box_help, TIP_RULES);
  }

  protected override registerN() {
    this.subscribe(EventEnum.PET_NV_SHEN_UPDATE, this.updated);
    this.subscribe(EventEnum.UPDATE_HEAVENLYCOIN, this.redraw);
    this.subscribe(EventEnum.BAG_CHANGE, this.redraw);
    // A skill whose tip opens stops shining.
    this.subscribe(UIBase.SHOW, this.showSkills);
  }

  protected override opened() {
    this.updated(UpdateKind.INFO);
  }

  override hide() {
    super.hide();
    UIManager.hide(UIEnum.PET_SKILL_TIP);
  }

  private updated(kind: number) {
    const { list_xing, btn_Rise } = this._view;
    const { baseData, nextData } = Global.model.pet.curNvShen;
    this.redraw();
    if (kind === UpdateKind.INFO) list_xing.show(baseData.star);
    if (kind !== UpdateKind.LEVEL_UP) return;
    list_xing.kindle(baseData.star, { from: btn_Rise });
    this._raise.answered(!nextData);
  }

  /** All but the stars. */
  private redraw() {
    const ui = this._view;
    const { baseData: row, nextData: next, remainCount, isCanUp } = Global.model.pet.curNvShen;
    this.showSkills();
    this.showGrade();
    const moreSummons = this.effectOf(GoddessSkill.SUMMON_COUNT);
    ui.fc_num.text = row.callCount;
    ui.lb_num.text = moreSummons > 0 ? `+${moreSummons}` : '';
    ui.lb_callnum.text = String(remainCount);

    const [now, later] = [this.valuesOf(row), next && this.valuesOf(next)];
    [ui.row_attack, ui.row_summon, ui.row_drop].forEach((line, i) => line.show(now[i], later?.[i]));
    ui.lb_max.visible = !next;
    ui.box_rise.visible = !!next;
    const [itemId, count] = row.costValue.split(',');
    ui.lb_copper1.withHeld = row.costType !== COINS;
    if (row.costType === COINS) ui.lb_copper1.show(COINS, Number(row.costValue));
    else ui.lb_copper1.show(itemId, Number(count));
    const reachesGrade = !!next && next.grade > row.grade && isCanUp;
    ui.btn_Rise.label = Lang.get(reachesGrade ? TEXT_NEXT_GRADE : TEXT_NEXT_STAR);
    setInviting(ui.btn_Rise, reachesGrade);
  }

  private valuesOf({ propertys: [least, most], summon, drop }: TbNvShenBase): string[] {
    const factor = this.effectOf(GoddessSkill.SUMMON_RATE);
    const bonus = factor > 0 ? `+${NumberUtils.keepDecimal(summon * factor, 4)}%` : '';
    return [`${least.value}-${most.value}`, `${summon}%${bonus}`, `${drop}%`];
  }

  /** 0 while that skill is not active. */
  private effectOf(skillId: number): number {
    return Number(this._skills.find(({ id, isActivation }) => id === skillId && isActivation)?.effect ?? 0);
  }

  /** A skill that is not active shines until its tip was opened. */
  private showSkills() {
    const { list_skill: slots } = this._view;
    const skills = (this._skills = goddessSkills());
    slots.show(skills.map(({ skillID, isActivation }) => ({ skillId: skillID, isActive: isActivation })));
    skills.forEach(({ skillID, isActivation }, i) => {
      const isUnseen = !isActivation && !Global.model.systemPrem.checkIsClickTarget(PET + skillID);
      UIHelper.showBtnEffectWithoutRedDot(slots.at(i)!, isUnseen, UNSEEN.effect, UNSEEN.place);
    });
  }

  private browse(step: number) {
    const { curNvShen } = Global.model.pet;
    curNvShen.curSelID = curNvShen.petGradeIds[curNvShen.curSelData.grade - 1 + step];
    this.showGrade();
  }

  private showGrade() {
    const ui = this._view;
    const { baseData, curSelData } = Global.model.pet.curNvShen;
    const { grade, act } = curSelData;
    ui.btn_left.disabled = grade <= 1;
    ui.btn_right.disabled = grade >= baseData.grade;
    ui.fc_2.value = grade > LAST_DIGIT ? 'S' : grade;
    ui.img_name.skin = `${Global.petUIPath}${act}.png`;
    MessageManager.event(EventEnum.PET_NV_SHEN_SWITCH_GRADE);
  }

  private rise(goesOn: boolean): boolean {
    const { pet, petProxy } = Global.model;
    const { isCanUp, baseData: row } = pet.curNvShen;
    if (isCanUp) petProxy.sendNvShenUpLevel();
    else if (!goesOn) checkCost(readCost(row.costType, row.costValue));
    return isCanUp;
  }
}
