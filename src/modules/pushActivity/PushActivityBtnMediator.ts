/*
 * Shows the main screen's button for the ladder of systems, and opens the ladder's window on a
 * click. Each of the subscribed events runs `opened` again, which derives everything from the
 * models and keeps no state of its own. A reached row with a waiting reward goes before the next
 * unreached one, and the same call updates the red dot.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, image, label, richText, view } from '../../kit/display/layout';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { layers } from '../../ui/layers';
import { isToStand } from '../../ui/main/isToStand';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { color, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import { PUSH_ACTIVITY, TEXT_OPENS_AT } from './terms';

const TEXT_LEVELS_TO_GO = 3660;
const place = mainPlaces.pushActivity;
/**
 * Shared by both texts, which lie on the same spot, so only one may show at a time. The centre is
 * -11 + 50 = 39, the same as that of the icon, 7 + 32.
 */
const line = { ...text.overlay, x: -11, width: 100, align: 'center' } as const;

const PushActivityMobileBtnUI = view(
  'ui.modules.PushActivityMobileBtn.PushActivityMobileBtnUI',
  box({ ...place, mouseThrough: true }, [
    box({ name: 'box_syspush', width: place.width, height: place.height }, [
      image({ name: 'img_task', x: 7, width: 64, height: 64 }),
      richText({ name: 'html_lb', ...line, y: 63 }),
      label({ name: 'lb_complete', ...line, color: color.enough, text: '可领取', y: 63 }),
    ]),
  ]),
);

/** The first system whose reward waits; else the next one and the levels to it. Its icon carries its name. */
export class PushActivityBtnMediator extends UIBase<InstanceType<typeof PushActivityMobileBtnUI>> {
  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'PushActivityBtnMediator';
  }

  protected override initMdr() {
    this._view = new PushActivityMobileBtnUI();
    this._view.box_syspush.on('click', this, () => UIManager.show(PUSH_ACTIVITY));
  }

  protected override registerN() {
    this.subscribe(EventEnum.UPDATE_LV, this.opened);
    this.subscribe(EventEnum.PUSH_ACT_AWARD_RESULT, this.opened);
    this.subscribe(EventEnum.NOTICE_OPERATE, this.opened);
  }

  protected override opened() {
    const { _view: ui } = this;
    const { pushActivity, user } = Global.model;
    const waiting = pushActivity.notReceived;
    const [reached] = waiting;
    // Comes before the return below, so that the count also falls to 0 when no row is left to
    // show.
    HongdianManager.instance.changeHongDianValue(PUSH_ACTIVITY, waiting.length);
    const shown = reached ?? pushActivity.getCurTask();
    if (!shown) return;
    ui.img_task.skin = Global.sysIcon + shown.btn_icon;
    // Emptied when a reward waits, because the text for claiming takes its place.
    ui.html_lb.html = reached ? '' : wayTo(pushActivity.levelOf(shown));
    ui.lb_complete.visible = !!reached;
    // Once the story rests, this tells what the next evening brings.
    ui.box_syspush.visible = user.mainTaskRests || isToStand(PUSH_ACTIVITY);
  }
}

/** Behind a rebirth lies more than the levels. */
function wayTo(level: number): string {
  // With a cap of 80 and the player at 70, a system at 75 shows 5 levels to go, while one at 85
  // shows the level it opens at. `Math.max` keeps the number from going below 0 when the level is
  // already passed.
  const { levelCap, lv } = Global.model.user;
  return level > levelCap
    ? Lang.get(TEXT_OPENS_AT, level)
    : Lang.get(TEXT_LEVELS_TO_GO, Math.max(level - lv, 0));
}
