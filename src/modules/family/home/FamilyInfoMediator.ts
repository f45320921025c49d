/*
 * Displays the player's guild and leads to the popups for managing it. Opening asks the server for
 * the guild's data; the events that follow run `fill`, which redraws the whole page from the
 * model. Three buttons first check a right and otherwise show a tip, while the others open
 * directly. Hiding the page also closes most of the popups it opens.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { refuse } from '../../../core/helpers/checks';
import { Lang } from '../../../core/Lang';
import type { Node } from '../../../kit/display/Node';
import { AppModule } from '../../../ui/AppModule';
import { isFilledAnew } from '../../../ui/frame/fillAnew';
import { fontSize } from '../../../ui/theme';
import { UIBase, type WindowClass } from '../../../ui/UIBase';
import { UIManager } from '../../../ui/UIManager';
import { fitText } from '../../../ui/widgets/fitText';
import { ScrollLabel } from '../../../ui/widgets/ScrollLabel';
import { FamilyEditNameMediator } from '../running/FamilyEditNameMediator';
import { FamilyEventMediator } from '../running/FamilyEventMediator';
import { FamilyManageMediator } from '../running/FamilyManageMediator';
import { FamilyUpgradeMediator } from '../running/FamilyUpgradeMediator';
import { FamilyShareMediator } from '../share/FamilyShareMediator';
import {
  FAMILY_HONGBAO_DETAIL,
  FAMILY_NOTICE,
  FamilyQuanxian as Right,
  FamilyTip,
  LINK_FAMILY_SHOP,
  MdrEnum,
} from '../terms';
import { FamilySalaryMediator } from '../welfare/FamilySalaryMediator';
import { FamilyInfoUI } from './FamilyInfoUI';

const TEXT_LEVEL = 3137;

/** They close with the page; that of sharing stays. */
const popups: readonly WindowClass[] = [
  FamilyManageMediator,
  FamilyUpgradeMediator,
  FamilyEventMediator,
  FamilyEditNameMediator,
  FamilySalaryMediator,
];
/**
 * Opened by name through `UIManager`, so they are closed there too, unlike those opened by class.
 */
const namedPopups = [FAMILY_NOTICE, MdrEnum.FamilyHongbaoMediator, FAMILY_HONGBAO_DETAIL] as const;

const open = (type: WindowClass) => AppModule.getInstance().showView(type);
/**
 * `refuse` runs only when the right is missing. The button handlers chain on the result with `&&`,
 * so it must be falsy for the popup to stay shut.
 */
const may = (right: number, tip: number) => Global.model.family.hasRight(right) || refuse(tip);

/** How the guild stands, and the way to all its popups. Shown with "salary", it opens that one. */
export class FamilyInfoMediator extends UIBase<InstanceType<typeof FamilyInfoUI>> {
  override get mdrName() {
    return 'FamilyInfoMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new FamilyInfoUI());
    new ScrollLabel(ui.lb_notice);
    const press = (button: Node, work: () => unknown) => button.on('click', this, work);
    press(
      ui.btn_editNotice,
      () => may(Right.EDIT_NOTICE, FamilyTip.MAY_NOT_EDIT_NOTICE) && UIManager.show(FAMILY_NOTICE),
    );
    press(
      ui.btn_editName,
      () => may(Right.EDIT_NAME, FamilyTip.MAY_NOT_RENAME) && open(FamilyEditNameMediator),
    );
    press(
      ui.btn_applyList,
      () => may(Right.SAW_APPLY, FamilyTip.MAY_NOT_REVIEW) && open(FamilyManageMediator),
    );
    press(ui.btn_upgrade, () => open(FamilyUpgradeMediator));
    press(ui.btn_fmEvent, () => open(FamilyEventMediator));
    press(ui.btn_salary, () => open(FamilySalaryMediator));
    press(ui.btn_hongbao, () => UIManager.show(MdrEnum.FamilyHongbaoMediator));
    press(ui.btn_share, () => open(FamilyShareMediator));
    press(ui.btn_shop, () => Global.model.assist.toLink(LINK_FAMILY_SHOP));
  }

  protected override registerN() {
    // One method serves all four events, since each can change more than one of the lines shown.
    this.subscribe(EventEnum.FAMILY_INFO, this.fill);
    this.subscribe(EventEnum.FAMILY_INFO_CHANGE, this.fill);
    this.subscribe(EventEnum.FAMILY_NOTICE, this.fill);
    this.subscribe(EventEnum.FAMILY_MEMBER_CHANGE, this.fill);
  }

  protected override opened(params: unknown) {
    // Blanks the name until `fill` writes it, so that a former guild's name is not seen while the
    // reply is under way.
    this._view.lb_fmName.text = '';
    Global.model.familyProxy.send853_familyInfo();
    if (params === 'salary') open(FamilySalaryMediator);
  }

  /**
   * Popups are closed only if the page was really showing; otherwise a hide of the unopened page
   * would close windows opened from elsewhere.
   */
  override hide() {
    // One in which he writes stays open while only the connection is new.
    if (this.isShow && !isFilledAnew()) {
      for (const type of popups) AppModule.getInstance().hideView(type);
      for (const name of namedPopups) UIManager.hide(name);
    }
    super.hide();
  }

  private fill() {
    const { _view: ui } = this;
    const { family } = Global.model;
    const { myFamily: guild } = family;
    // An event can come before the record or after leaving the guild; the page then stays as it
    // is.
    if (!guild) return;
    fitText(ui.lb_fmName, guild.familyname, fontSize.title);
    ui.lb_name.text = guild.name;
    ui.lb_lv.text = Lang.get(TEXT_LEVEL, guild.lv);
    ui.lb_count.text = family.getCountText(guild);
    // The top level is the one with no row after it: if the table ends at 10, a guild at 10 has
    // nothing to upgrade to.
    const isTop = !family.familyLvs[guild.lv + 1];
    // Below the top it reads like "900/2000", funds against what the next upgrade needs; at the
    // top the funds stand alone.
    ui.lb_weiwang.text = String(guild.familyMoney) + (isTop ? '' : `/${family.myLvVo?.needzijin ?? 0}`);
    ui.lb_power.text = String(guild.zhandouli);
    ui.lb_notice.text = family.getFamilyNotice(guild.notice);
    ui.btn_upgrade.disabled = isTop;
    ui.btn_upgrade.label = isTop ? '已满级' : '宗门升级';
  }
}
