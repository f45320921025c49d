/*
 * Shows the festival page that rewards orders of the dual blades, one row for each of the page's
 * subs. The page hands its subs to the list, and the row class turns each into a title and a note.
 */
import { TEXT_GRADE } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { Lang } from '../../core/Lang';
import { box, list, view } from '../../kit/display/layout';
import { activityBody, activityHead, rowList } from '../../ui/activity/activityLayout';
import { ActivityPage } from '../../ui/activity/ActivityPage';
import type { SubState } from '../../ui/activity/claims';
import { SubRow, type SubText } from '../../ui/activity/SubRow';
import { pageSize } from '../../ui/frame/CommonModuleUI';

export class DoubleEdgedCompeteItemRender extends SubRow {
  /**
   * otherparam holds the grade as text, so it is made a number for the lookup. Without a name for
   * that grade the title is empty, but the note still shows the number.
   */
  protected describe({ subData: { otherparam } }: SubState): SubText {
    const title = contributions.gradeNames?.dualBlades?.(Number(otherparam)) ?? '';
    return { title, note: `(${otherparam}${Lang.get(TEXT_GRADE)})` };
  }
}

const DoubleEdgedSportsUI = view(
  'ui.modules.DoubleEdgedActivity.DoubleEdgedSportsUI',
  box(pageSize, [
    ...activityHead('bigImage/DoubleEdgedActivity/compete.jpg'),
    list({ name: 'list_award', cell: DoubleEdgedCompeteItemRender, ...activityBody, ...rowList }),
  ]),
);

/** A reward for each order of the dual blades. */
export class DoubleEdgedCompeteMediator extends ActivityPage<InstanceType<typeof DoubleEdgedSportsUI>> {
  override get mdrName() {
    return 'DoubleEdgedCompeteMediator';
  }

  protected override initMdr() {
    this._view = new DoubleEdgedSportsUI();
  }

  protected onUpDateInfo() {
    this._view.list_award.array = this.subs;
  }
}
