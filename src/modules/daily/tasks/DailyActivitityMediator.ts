import { AttributeModel } from '../../../core/attributes/AttributeModel';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { isFilledAnew } from '../../../ui/frame/fillAnew';
import { UIBase } from '../../../ui/UIBase';
import { UIProgressBar } from '../../../ui/UIProgressBar';
import { KeptPlaces } from '../../../ui/widgets/KeptPlaces';
import { setInviting } from '../../../ui/widgets/setInviting';
import type { HuoyueduTaskViewVo } from '../HuoyueduTaskViewVo';
import { HuoyueduOpt, type HuoyueduVo } from '../tables';
import { CHESTS_WIDTH, DailyActivitityUI } from './DailyActivitityUI';
import { CHEST_WIDTH } from './DailyAwardRender';

const TIP_SHORT_OF_POINTS = 70;
/** A grade of two digits is drawn smaller. */
const TWO_DIGITS = { from: 10, scale: 0.8 };

/** The day's tasks, the chests that their points open, and the office that the points of all days raise. */
export class DailyActivitityMediator extends UIBase<InstanceType<typeof DailyActivitityUI>> {
  private _today!: UIProgressBar;
  private _total!: UIProgressBar;
  private readonly _places = new KeptPlaces<HuoyueduTaskViewVo>(({ id }) => id);

  override get mdrName() {
    return 'DailyActivitityMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new DailyActivitityUI());
    this._today = new UIProgressBar(ui.box_today);
    this._total = new UIProgressBar(ui.box_total);
    // Their own labels would stop at the goal.
    for (const bar of [ui.box_today, ui.box_total]) bar.getChildByName('label')?.removeSelf();
    const chests = Global.model.daily.awardValues.length || 1;
    const step = CHESTS_WIDTH / chests;
    ui.list_award.repeatX = chests;
    ui.list_award.spaceX = step - CHEST_WIDTH;
    ui.list_award.x = ui.box_today.x + step - CHEST_WIDTH / 2;
    ui.btn_up.on('click', this, this.rise);
  }

  protected override registerN() {
    this.subscribe(EventEnum.HUOYUEDU_INFO, this.refresh);
  }

  protected override opened() {
    if (!isFilledAnew()) {
      this._today.changeValue(0);
      this._view.list_task.array = [];
      this._places.forget();
    }
    Global.model.dailyProxy.huoyueduInfoRqst();
  }

  private refresh() {
    const ui = this._view;
    const { dailyHuoyuedu, awardValues, taskDatas, huoyueduVos, curOfficeLv } = Global.model.daily;
    this._today.changeValue(dailyHuoyuedu, awardValues.at(-1) ?? 0);
    ui.fc_num.value = dailyHuoyuedu;
    ui.list_task.array = this._places.keep(taskDatas.filter(({ baseData }) => baseData.isOpen));
    if (huoyueduVos[curOfficeLv]) this.showOffice(huoyueduVos[curOfficeLv], huoyueduVos[curOfficeLv + 1]);
    ui.list_award.array = awardValues;
  }

  private showOffice(office: HuoyueduVo, next: HuoyueduVo | undefined) {
    const ui = this._view;
    const points = Global.model.daily.curTotalHuoyuedu;
    const folder = `${Global.uiModulesPath}daily/huoyuedu/`;
    ui.img_icon.skin = folder + office.res_yin;
    ui.img_title.skin = `${folder}L1000${office.phase}.png`;
    ui.fc_title.scale = office.grade >= TWO_DIGITS.from ? TWO_DIGITS.scale : 1;
    ui.fc_title.value = office.grade;
    ui.box_power.value = AttributeModel.instance.getPowerByAttarr(office.propertys);
    // The last one leads to no other.
    this._total.changeValue(points, next ? office.need : points);
    ui.lb_huoyueduValue.text = next ? `${points}/${office.need}` : String(points);
    ui.attributes.show(office.propertys, next?.propertys);
    ui.box_award.visible = ui.btn_up.visible = !!next;
    ui.list_award_medal.showItems(next?.rewardMagicPar ?? '');
    setInviting(ui.btn_up, !!next && points >= office.need);
  }

  private rise() {
    const { daily, dailyProxy, props, tips } = Global.model;
    const office = daily.huoyueduVos[daily.curOfficeLv];
    if (!office) return;
    if (daily.curTotalHuoyuedu < office.need) tips.showTip(TIP_SHORT_OF_POINTS);
    else if (props.checkBagCellNum(office.awardItems)) dailyProxy.huoyueduOptRqst(HuoyueduOpt.RISE);
  }
}
