import { box, image, label, view } from '../../kit/display/layout';
import { activityBody, activityHead } from '../../ui/activity/activityLayout';
import { ActivityPage } from '../../ui/activity/ActivityPage';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';

const LEADING = 2;
const { width } = pageSize;

const CarnivalTreasureUI = view(
  'ui.modules.LongZhuangActivity.CarnivalTreasureUI',
  box(pageSize, [
    ...activityHead('bigImage/LongZhuangActivity/treasure.png'),
    image({ skin: 'Common/panel.png', ...activityBody }),
    label({ ...text.heading, text: '镇库之宝', centerX: 0, y: 214 }),
    rewardRow({ name: 'list_icon', y: 252, width, names: true }),
    label({ ...text.heading, text: '更多珍宝', centerX: 0, y: 356 }),
    rewardRow({ name: 'list_item', y: 394, width, names: true }),
    mainButton({ name: 'btn_go', label: '前 往', centerX: 0, y: 506 }),
  ]),
);

export class LongZhuangTreasureMediator extends ActivityPage<InstanceType<typeof CarnivalTreasureUI>> {
  override get mdrName() {
    return 'LongZhuangTreasureMediator';
  }

  protected override initMdr() {
    this._view = new CarnivalTreasureUI();
    this._view.btn_go.on('click', this, () => this.followLink());
  }

  protected onUpDateInfo() {
    const prizes = this.firstSub?.subData.awardPars ?? [];
    this._view.list_icon.showItems(prizes.slice(0, LEADING));
    this._view.list_item.showItems(prizes.slice(LEADING));
  }
}
