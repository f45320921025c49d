/*
 * Shows a poster with the awards of the first sub-activity and a button that leads on to another
 * place. Nothing is claimed here: updates just refill the reward row, and the press is left to
 * `followLink` of the base class.
 */
import { box, view } from '../../../kit/display/layout';
import { ActivityPage } from '../../../ui/activity/ActivityPage';
import { posterButton, posterHead, posterRewards } from '../../../ui/activity/posterLayout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { UIEnum } from '../../../ui/UIEnum';
import { mainButton } from '../../../ui/widgets/controls';
import { rewardRow } from '../../../ui/widgets/RewardRow';

const ThanksActivityMapUI = view(
  'ui.modules.OperationActivity.ThanksActivityMapUI',
  box(pageSize, [
    ...posterHead('bigImage/OperationActivity/thanks.jpg'),
    rewardRow({ name: 'list_award', ...posterRewards }),
    mainButton({ name: 'btn_go', label: '前 往', ...posterButton }),
  ]),
);

/** Tells of an event that is played elsewhere, and leads there. */
export class OAActivities1Mediator extends ActivityPage<InstanceType<typeof ThanksActivityMapUI>> {
  override get mdrName() {
    return 'OAActivities1Mediator';
  }

  protected override initMdr() {
    this._view = new ThanksActivityMapUI();
    // Wired once with the view; the arrow function keeps `this` and passes on the window that the
    // link is followed from.
    this._view.btn_go.on('click', this, () => this.followLink(UIEnum.OPERATION_ACTIVITY));
  }

  protected onUpDateInfo() {
    // Without a sub-activity an empty list is shown, which leaves no rewards of an earlier one
    // behind.
    this._view.list_award.showItems(this.firstSub?.subData.awardItems ?? []);
  }
}
