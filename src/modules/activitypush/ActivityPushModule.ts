import { ActivityIds } from '../../core/ActivityIds';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { box, image, view } from '../../kit/display/layout';
import { AppModule } from '../../ui/AppModule';
import { CloseHandle } from '../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { SerialPopup } from '../../ui/SerialPopup';
import { text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { countDown } from '../../ui/widgets/CountDown';
import { leavingNote } from '../../ui/widgets/leavingNote';
import { rewardRow } from '../../ui/widgets/RewardRow';
import type { HuodongTempVo } from '../daily/HuodongTempVo';

const TEXT_TIME_LEFT = 2075;
const { top, side, bottom } = dialogInset;
const WIDTH = 460;

const ActivityPushUI = view(
  'ui.modules.ActivityPush.ActivityPushUI',
  box({ width: WIDTH, height: 444, mouseEnabled: true }, [
    dialogFrame('ActivityPush/title.png'),
    image({ skin: 'ActivityPush/di.png', x: side, y: top }),
    image({ name: 'img_icon', x: 56, y: top + 14, width: 120, height: 120 }),
    image({ name: 'img_open', skin: 'ActivityPush/hdkq.png', centerX: 76, y: top + 28 }),
    countDown({
      name: 'lb_time',
      x: 190,
      y: top + 92,
      width: 232,
      align: 'center',
      ...text.overlay,
      format: (seconds) => Lang.get(TEXT_TIME_LEFT, DateUtils.countDownFormat1(Math.max(seconds - 1, 0))),
    }),
    image({ skin: 'ActivityPush/hdjl.png', centerX: 0, y: 216 }),
    rewardRow({ name: 'list_award', x: side, y: 256, width: WIDTH - 2 * side }),
    mainButton({ name: 'btn_go', label: '前 往', centerX: 0, y: 336 }),
    leavingNote({ width: WIDTH, bottom }),
  ]),
);

/**
 * Announces a timed activity, given by its id, that has just begun; those that begin with it come after it. It comes
 * unasked: so it is no dialog, and lies below what people say. The activity's button stays on the main screen.
 */
export class ActivityPushModule extends SerialPopup<InstanceType<typeof ActivityPushUI>, string> {
  private _activity: HuodongTempVo | undefined;

  constructor() {
    super(layers.layUiContainer);
    // Also while it is closed: to who takes part already, or has been after it, it is no news.
    MessageManager.on(EventEnum.MAP_COMPLETED, null, () => {
      const { daily, scene } = Global.model;
      this.drop((id) => daily.huodongVos[id]?.mapID === scene.currentMapID);
    });
    MessageManager.on(EventEnum.YABIAO_START, null, () => this.drop((id) => id === ActivityIds.ESCORT));
    MessageManager.on(EventEnum.ACTIVITY_FOLLOWED, null, (followed) => this.drop((id) => id === followed));
  }

  override get mdrName() {
    return 'ActivityPushModule';
  }

  override hide() {
    if (this.isShow) AppModule.getInstance().uiHideHandler(this.name, true);
    super.hide();
  }

  protected override initMdr() {
    const ui = (this._view = new ActivityPushUI());
    this.mobileScaleShow(ui);
    // Clear of the prompts at the right, which would cover its close button.
    LayoutManager.center(ui, -90);
    ui.btn_go.on('click', this, this.go);
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    this.subscribe(EventEnum.SWITCH_MAP, this.hide);
  }

  protected override opened(id: string) {
    const ui = this._view;
    const { huodongVos, serverCloseStatus } = Global.model.daily;
    const activity = (this._activity = huodongVos[id]);
    // It may have waited for a turn until it was over, for all or for him.
    if (!activity?.isOpen || serverCloseStatus.has(id)) return this.hide();
    ui.img_icon.skin = activity.iconUrl;
    ui.list_award.showItems(activity.fbInfoPanelItems.map((item) => [item]));
    ui.lb_time.until(activity.closeTime, () => this.hide());
  }

  private go() {
    this.hide();
    if (this._activity) Global.model.dailyProxy.sendEnterHuodong(this._activity.id);
  }
}
