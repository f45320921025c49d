/*
 * Shows the activity's targets as a list, one row for each sub, with a title picture, the awards
 * and a claim button. `initMdr` builds the view and sets how a row is drawn; `onUpDateInfo` then
 * hands over the subs. The rows keep no state: each draw reads the sub again by its index.
 */
import { Global } from '../../core/Global';
import { box, image, list, view } from '../../kit/display/layout';
import { activityBody, activityHead, rowList } from '../../ui/activity/activityLayout';
import { ActivityPage } from '../../ui/activity/ActivityPage';
import { claimOf } from '../../ui/activity/claims';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap } from '../../ui/theme';
import { claimButton } from '../../ui/widgets/ClaimButton';
import { rewardRow } from '../../ui/widgets/RewardRow';

const row = { width: pageSize.width, height: 92 } as const;

const LongZhuangTargetItemUI = view(
  'ui.modules.LongZhuangActivity.LongZhuangTargetItemUI',
  box(row, [
    image({ skin: 'Common/row.png', ...row }),
    image({ name: 'img_name', x: gap.wide, centerY: 0 }),
    rewardRow({ name: 'lb_award', x: 420, y: 15, width: 400, align: 'left' }),
    claimButton({ name: 'btn_get', right: gap.wide, centerY: 0 }),
  ]),
);

const LongZhuangTargetUI = view(
  'ui.modules.LongZhuangActivity.LongZhuangTargetUI',
  box(pageSize, [
    ...activityHead('bigImage/LongZhuangActivity/targets.png'),
    list({ name: 'list_dragon', cell: LongZhuangTargetItemUI, ...activityBody, ...rowList }),
  ]),
);

export class LongZhuangTargetMediator extends ActivityPage<InstanceType<typeof LongZhuangTargetUI>> {
  override get mdrName() {
    return 'LongZhuangTargetMediator';
  }

  protected override initMdr() {
    this._view = new LongZhuangTargetUI();
    this._view.list_dragon.renderHandler = (cell, index) => {
      const sub = this.subs[index];
      const { titleIcon, awardItems } = sub.subData;
      // The title is a picture: `titleIcon` holds its file name without folder or ending.
      cell.img_name.skin = `${Global.uiModulesPath}LongZhuangActivity/${titleIcon}.png`;
      cell.lb_award.showItems(awardItems);
      // What the button shows follows from the sub alone, through `claimOf`.
      cell.btn_get.show(claimOf(sub));
    };
  }

  protected onUpDateInfo() {
    // The list gets a copy in the same order, so row i still belongs to `subs[i]`, which the
    // render handler relies on.
    this._view.list_dragon.array = [...this.subs];
  }
}
