/*
 * Shows three groups of prizes from one lottery pool, with a button that follows the event's link.
 * The view is declared once at the top and created in `initMdr`. `showHeading` hangs the
 * background pictures that the first sub-event names, and `onUpDateInfo` looks the pool up by
 * `param` and fills the three lists from its row. Nothing is kept here between updates.
 */
import { Global } from '../../../core/Global';
import { box, image, label, view } from '../../../kit/display/layout';
import { activityBody, activityHead } from '../../../ui/activity/activityLayout';
import { ActivityPage } from '../../../ui/activity/ActivityPage';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { text } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { rewardRow } from '../../../ui/widgets/RewardRow';

const SIDE = 330;
const SIDE_SCALE = 1.14;
/**
 * The width is divided by the scale so that the scaled row again covers `SIDE`: 330 / 1.14 is
 * about 289.5, and 289.5 * 1.14 gives 330, the width of the heading above it.
 */
const side = {
  y: 286,
  width: SIDE / SIDE_SCALE,
  height: 230,
  columns: 2,
  names: true,
  scale: SIDE_SCALE,
} as const;
const PRIZE_SCALE = 1.4;
const heading = { ...text.heading, y: 232, width: SIDE, align: 'center' } as const;

const DoubleTreasureUI = view(
  'ui.modules.OperationActivity.DoubleTreasureUI',
  box(pageSize, [
    ...activityHead(),
    image({ skin: 'Common/panel.png', ...activityBody }),
    image({ name: 'img_bg2', centerX: 0, y: activityBody.y, width: 390, height: activityBody.height }),
    label({ ...heading, text: '秘境宝藏' }),
    rewardRow({ name: 'list_icon1', ...side }),
    label({ ...heading, text: '稀世珍品', right: 0 }),
    rewardRow({ name: 'list_icon2', x: pageSize.width - SIDE, ...side }),
    label({ ...heading, ...text.title, text: '镇阁之宝', centerX: 0 }),
    rewardRow({ name: 'list_icon3', centerX: 0, y: 316, width: 260, scale: PRIZE_SCALE, names: true }),
    mainButton({ name: 'btn_go', label: '前往寻宝', centerX: 0, y: 500 }),
  ]),
);

/** The prizes of the treasure hunt's pool that the server names in `param`. */
export class OACommonTreasureMediator extends ActivityPage<InstanceType<typeof DoubleTreasureUI>> {
  override get mdrName() {
    return 'OACommonTreasureMediator';
  }

  protected override initMdr() {
    this._view = new DoubleTreasureUI();
    this._view.btn_go.on('click', this, () => this.followLink());
  }

  protected override showHeading() {
    super.showHeading();
    // Names come in the order of the two nodes: 'a;b' puts a on `img_bg` and b on `img_bg2`. A
    // missing name, or no sub-event at all, empties the skin, so no earlier picture stays.
    const pictures = this.firstSub?.subData.titleIcon.split(';') ?? [];
    [this._view.img_bg, this._view.img_bg2].forEach((node, i) => {
      node.skin = pictures[i] ? `bigImage/DoubleTreasureActivity/${pictures[i]}.jpg` : '';
    });
  }

  protected onUpDateInfo() {
    const { _view: ui } = this;
    const pool = Global.model.tabBase.tbLotteryBaseData[this._panelVo.param];
    // An id without a row in the table leaves the lists as they stand.
    if (!pool) return;
    // The pool's own list has them all.
    const rare = [...pool.rightItemList, ...pool.middleItemList];
    // What the right and middle lists name is taken out here: of a, b, c with b among the rare
    // ones, 'a;c' remains.
    ui.list_icon1.showItems(pool.itemList.filter((id) => !rare.includes(id)).join(';'));
    ui.list_icon2.showItems(pool.itemShow1);
    ui.list_icon3.showItems(pool.specialItem);
  }
}
