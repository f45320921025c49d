/*
 * Shows the first page of the battle pass: the scrolling ladder of levels, a button that claims
 * all rewards at once and one that opens the unlock offer. `refresh` redraws everything from the
 * model on opening and on each reward or base info event; clicks just send a request or open a
 * window. The row under the list is worked out from the scroll position, so it is also checked
 * while the list scrolls.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, embed, label, list, view } from '../../kit/display/layout';
import { AppModule } from '../../ui/AppModule';
import { color, fontSize, gap, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIHelper } from '../../ui/UIHelper';
import { goldButton, mainButton } from '../../ui/widgets/controls';
import { EarnDiamondMainItemRender, LEVEL_ROW } from './EarnDiamondMainItemRender';
import { passPage } from './EarnDiamondMainUI';
import { EarnDiamondShowMediator } from './EarnDiamondShowMediator';

const TEXT_MILESTONE = 3595;
/**
 * Distance from the top of one row to the top of the next. It has to match the `spaceY` of the
 * list, or the milestone is judged at the wrong place.
 */
const STEP = LEVEL_ROW + gap.tight;
const LIST = 280;

const EarnDiamondWarOrderUI = view(
  'ui.modules.EarnDiamond.EarnDiamondWarOrderUI',
  box(passPage, [
    label({ ...text.value, x: 166, y: 14, text: '免费奖励' }),
    label({ name: 'lb_title', ...text.value, color: color.gold, x: 410, y: 14 }),
    goldButton({
      name: 'btn_buy',
      label: '解锁进阶',
      labelSize: fontSize.body,
      right: gap.edge,
      width: 130,
      height: 46,
    }),
    list({
      name: 'list_award',
      cell: EarnDiamondMainItemRender,
      y: 50,
      width: passPage.width,
      height: LIST,
      spaceY: gap.tight,
    }),
    embed(EarnDiamondMainItemRender, { name: 'milestone', bottom: 0 }),
    mainButton({
      name: 'btn_awarded',
      singleClick: true,
      label: '一键领取',
      labelSize: fontSize.body,
      right: gap.edge,
      bottom: 16,
      width: 130,
      height: 46,
    }),
  ]),
);

/** The ladder of rewards, and below it the next milestone that is out of sight. */
export class EarnDiamondWarOrderMediator extends UIBase<InstanceType<typeof EarnDiamondWarOrderUI>> {
  override get mdrName() {
    return 'EarnDiamondWarOrderMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new EarnDiamondWarOrderUI());
    ui.list_award.scrollBar.on('change', this, () => {
      // Scrolling reports many small changes. Comparing the record first avoids redrawing the
      // milestone while it stays the same.
      if (this.nextMilestone !== ui.milestone.dataSource) this.showMilestone();
    });
    ui.btn_awarded.on('click', this, () => Global.model.earnDiamondProxy.CertifyOneKeyAwardRqst());
    ui.btn_buy.on('click', this, () => AppModule.getInstance().showView(EarnDiamondShowMediator));
  }

  protected override registerN() {
    this.subscribe(EventEnum.ZHANLING_REWARD, this.refresh);
    this.subscribe(EventEnum.ZHANLING_BASE_INFO, this.refresh);
  }

  protected override opened() {
    // The list needs its rows before it can scroll to one of them.
    this.refresh();
    // Levels count from 1 and rows from 0: level 7 is row 6. The lower bound keeps a level of 0
    // from asking for row -1.
    this._view.list_award.scrollTo(Math.max(Global.model.earnDiamond.canOptLv - 1, 0));
  }

  private refresh() {
    const ui = this._view;
    const { earnDiamond } = Global.model;
    ui.btn_buy.visible = !earnDiamond.baseInfo.isPay;
    ui.lb_title.text = ui.btn_buy.visible ? '进阶奖励（未解锁）' : '进阶奖励';
    ui.list_award.array = earnDiamond.zhanlingRewardInfo;
    // The first dot belongs to this page's tab, so the button is enabled exactly when that tab
    // shows its dot.
    const [canClaim] = earnDiamond.getTabHongdian();
    ui.btn_awarded.disabled = !canClaim;
    UIHelper.showBtnRedPoint(ui.btn_awarded, canClaim);
    this.showMilestone();
  }

  /**
   * Takes the first fixed level after the top row, and the one after it if that row is wholly
   * inside the list. Say STEP were 70 and level 10 the next fixed one. Scrolled to 350, its top is
   * 70 * 9 - 350 = 280; 280 + 70 is not below 280, so level 10 is shown below. Scrolled to 490,
   * its top is 140 and 210 is below 280, so the following fixed level is asked for.
   */
  private get nextMilestone() {
    const { earnDiamond } = Global.model;
    const { startIndex, scrollBar } = this._view.list_award;
    // Past the last fixed level this is 0, which puts `top` below zero and so counts as out of
    // view.
    const next = earnDiamond.getNextFixedLv(startIndex + 1) ?? 0;
    const top = STEP * (next - 1) - scrollBar.value;
    const isInView = top > 0 && top + STEP < LIST;
    return earnDiamond.getFixedRewardData(isInView ? earnDiamond.getNextFixedLv(next) : next);
  }

  private showMilestone() {
    const { milestone } = this._view;
    const level = (milestone.dataSource = this.nextMilestone);
    // Written after `dataSource`, so this text stands over whatever the cell put into its label.
    if (level) milestone.lb_lv.text = Lang.get(TEXT_MILESTONE, level.lv);
  }
}
