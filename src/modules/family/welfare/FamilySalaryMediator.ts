/*
 * Shows the daily salary of the guild's level and lets the player collect it once he has enough
 * activity points. Opening shows the level at once and requests the salary state;
 * FAMILY_SALARY_INFO then runs showState, which decides between the button and the collected mark.
 * A second box lists the salaries of all levels in familyLvArr. Level and salary state are drawn
 * apart, as they arrive by different events.
 */
import { TEXT_LEVEL } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { color } from '../../../ui/theme';
import { setInviting } from '../../../ui/widgets/setInviting';
import { FamilyPopup } from '../FamilyPopup';
import { FamilyTip } from '../terms';
import { FamilySalaryUI } from './FamilySalaryUI';

const TEXT_ACTIVITY = 3760;
const ACTIVITY_MET = '#d2b288';

/**
 * Points count as 0 until the model has them.
 */
const points = () => Global.model.family.curHasHuoYueDu ?? 0;
/**
 * The setting is turned into a number here, so that the comparisons below are numeric.
 */
const needed = () => Number(Global.model.family.familyConfig.salaryHuoyuedu);
/**
 * Falls back to level 1 while the guild is not known.
 */
const level = () => Global.model.family.myFamily?.lv ?? 1;

/** The day's salary, for members who have been active enough. */
export class FamilySalaryMediator extends FamilyPopup<InstanceType<typeof FamilySalaryUI>> {
  override get mdrName() {
    return 'FamilySalaryMediator';
  }

  protected override initMdr() {
    const ui = this.use(new FamilySalaryUI(), (view) => [view.btn_close]);
    ui.btn_reward.on('click', this, this.take);
    ui.btn_closeMore.on('click', this, () => (ui.box_more.visible = false));
    ui.lb_more.on('click', this, () => {
      ui.box_more.visible = true;
      // Level 3 scrolls to index 2, which relies on familyLvArr running in order from level 1.
      ui.list_more.scrollTo(level() - 1);
    });
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_SALARY_INFO, this.showState);
    // He may be earning it while he looks, and midnight begins anew.
    this.subscribe(EventEnum.HUOYUEDU_INFO, this.ask);
    // Opened by a link, it may stand before the guild's record has come.
    this.subscribe(EventEnum.FAMILY_INFO, this.showLevel);
    this.subscribe(EventEnum.FAMILY_INFO_CHANGE, this.showLevel);
  }

  protected override opened() {
    const { _view: ui } = this;
    // Neither the button nor the collected mark may show before the answer tells which one holds.
    ui.btn_reward.visible = ui.img_awarded.visible = ui.box_more.visible = false;
    ui.lb_huoyuedu.text = '';
    this.showLevel();
    this.inquire(() => this.ask());
  }

  private ask() {
    Global.model.familyProxy.send856_familySalaryInfo();
  }

  private showLevel() {
    const { _view: ui } = this;
    const { familyLvArr, myLvVo } = Global.model.family;
    ui.lb_lv.text = level() + Lang.get(TEXT_LEVEL);
    // Without a level row the rewards are emptied; FAMILY_INFO or FAMILY_INFO_CHANGE fills them
    // later.
    ui.list_award.show(myLvVo?.rewardPars ?? [], myLvVo?.rewardValues ?? []);
    ui.list_more.array = familyLvArr;
  }

  private showState() {
    const { _view: ui } = this;
    const isTaken = !!Global.model.family.isAwardSalary;
    ui.btn_reward.visible = !isTaken;
    ui.img_awarded.visible = isTaken;
    // Points are capped at the goal: 130 of 100 reads as 100 of 100.
    ui.lb_huoyuedu.text = Lang.get(TEXT_ACTIVITY, Math.min(points(), needed()), needed());
    ui.lb_huoyuedu.color = points() < needed() ? color.short : ACTIVITY_MET;
    // The button stays visible below the goal but does not invite; take then explains why nothing
    // is paid.
    setInviting(ui.btn_reward, !isTaken && points() >= needed());
  }

  /**
   * Tests the points again at the click, and sends the request only when the goal is met.
   */
  private take() {
    if (points() < needed()) Global.model.tips.showTip(FamilyTip.SHORT_OF_ACTIVITY);
    else Global.model.familyProxy.send855_familyReceiveSalary();
  }
}
