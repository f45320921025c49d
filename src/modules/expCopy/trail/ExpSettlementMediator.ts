/*
 * Runs the entry page of the experience trial: it shows the player's activity points, his stage
 * and what a trial would give, and sends him in when the points suffice. Opening the page or
 * gaining a level asks the server for the figures; EXP_LEVEL_PANEL hands them to refresh(), which
 * draws them. The verdict on the points is kept in _canEnter, which the enter button reads later.
 */
import type { SC1320_GetLevelCopyPanel } from '#proto/copymap';
import { TEXT_LEVEL } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { StringUtils } from '../../../core/helpers/StringUtils';
import { Lang } from '../../../core/Lang';
import { paramOf } from '../../../core/tables/derived';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { EXP_TRAIL, ExpBuffActive } from '../terms';
import { ExpSettlementUI } from './ExpSettlementUI';
import { stageNumeral } from './stageNumeral';

/** The daily window's page that pays activity points. */
const DAILY_TASKS = 1;
const TIP_RULES = 855;
const TIP_TOO_FEW_POINTS = 809;
const TEXT_GIVES_EXP = 3920;
const TEXT_GIVES_LEVELS = 3921;

function pointsNeeded(): number {
  const map = Global.model.tabBase.tbMapPublicData[Global.model.expCopy.getExpMapId()];
  // The need is the parameter of the map's entry check for these points. Where the map or the
  // check is not found it is 1, so that having no points is still too few.
  return Number((map && paramOf(map.enterCheckFuncs, map.enterCheckParams, 'checkHuoYueDu')) ?? 1);
}

/** The entry of the experience trial, which turns activity points into experience. */
export class ExpSettlementMediator extends UIBase<InstanceType<typeof ExpSettlementUI>> {
  /**
   * Written by refresh() and by opened(), read by enter().
   */
  private _canEnter = false;

  override get mdrName() {
    return 'ExpSettlementMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new ExpSettlementUI());
    ui.btn_enter.on('click', this, this.enter);
    ui.btn_activate.on('click', this, () => UIManager.show(ExpBuffActive));
    ui.lal_get_active.on('click', this, this.earnPoints);
    ui.btn_help.on('click', this, () => Global.model.tips.showModuleFuncHtmlTip(TIP_RULES));
  }

  protected override registerN() {
    this.subscribe(EventEnum.EXP_LEVEL_PANEL, this.refresh);
    // What a trial gives depends on the level, and only the server knows it.
    this.subscribe(EventEnum.UPDATE_LV, () => Global.model.expCopyProxy.sendLevelCopyPanel());
  }

  protected override opened() {
    // Clears the figures of the last visit until new ones come.
    this.refresh({ activity: 0, showExp: 0 });
    // Comes after refresh(), which would allow entry with 0 points if the map asked for 0; this
    // way only an answer from the server opens it.
    this._canEnter = false;
    Global.model.expCopyProxy.sendLevelCopyPanel();
  }

  /**
   * Asks for just these two fields, so that opened() can pass a plain object in place of a whole
   * message.
   */
  private refresh({ activity, showExp }: Pick<SC1320_GetLevelCopyPanel, 'activity' | 'showExp'>) {
    const ui = this._view;
    // Having exactly the need is enough: for 30, 30 points pass and 29 do not.
    this._canEnter = activity >= pointsNeeded();
    ui.btn_enter.gray = !this._canEnter;
    ui.fc_level.value = stageNumeral(Global.model.expCopy.getExpLayerLv());
    ui.lal_active.text = String(activity);
    // The three labels read as one phrase about the next layer, which makes no sense at the
    // highest.
    ui.lal_next_con.visible =
      ui.lal_lv_title.visible =
      ui.lal_level.visible =
        !Global.model.expCopy.isExpMax();
    ui.lal_level.text = Global.model.user.getRoleLvStrByLv(Global.model.expCopy.getExpLv());
    // With 0 levels to gain the label names the plain amount of experience instead.
    const levels = Global.model.roleLvUp.getCanUpLvCount(showExp);
    ui.lbl_getexp.text = levels
      ? `${Lang.get(TEXT_GIVES_LEVELS)}：${levels}${Lang.get(TEXT_LEVEL)}`
      : `${Lang.get(TEXT_GIVES_EXP)}：${StringUtils.formatLongNum(showExp, 2)}`;
  }

  private enter() {
    const { copyProxy, tips } = Global.model;
    // refresh() only greys the button, so the points are checked here too; agreeing to the tip
    // leads to where points are earned.
    if (!this._canEnter) return tips.showTip(TIP_TOO_FEW_POINTS, (yes) => yes && this.earnPoints());
    copyProxy.sendInCopyMap(Global.model.expCopy.getExpMapId(), undefined, true);
  }

  private earnPoints() {
    // Closes the window around this page before the daily window comes up.
    UIManager.hide(EXP_TRAIL);
    UIManager.jumpPage(UIEnum.DAILY, DAILY_TASKS);
  }
}
