/*
 * Shows the drops in `GetRewardList` one at a time, each waiting for its turn among the pop-ups. A
 * drop stays at the head of the list while it is seen and leaves it when the window goes; if more
 * are left, the window comes back after a pause. Closing claims nothing, since `LuckyBoomProxy`
 * asks for the reward as soon as the drop is told.
 */
import { Global } from '../../core/Global';
import { box, dialog, embed, image } from '../../kit/display/layout';
import { timer } from '../../kit/time/Timer';
import { PropsView } from '../../ui/cells/PropsView';
import { CloseHandle } from '../../ui/CloseHandle';
import { Turns } from '../../ui/Turns';
import { UIBase } from '../../ui/UIBase';
import { mainButton } from '../../ui/widgets/controls';
import { countDown } from '../../ui/widgets/CountDown';

/** Milliseconds between two drops that have come together. */
const PAUSE = 1000;
const SIZE = 380;

const LuckBoomBoxUI = dialog(
  'ui.modules.LuckyBoom.LuckBoomBoxUI',
  box({ width: SIZE, height: 500 }, [
    image({ name: 'img_bg', skin: 'LuckyBoom/blaze.png', y: 40, width: SIZE, height: SIZE }),
    image({ skin: 'LuckyBoom/boom.png', centerX: 0 }),
    embed(PropsView, { name: 'box_icon', x: 144, y: 184, scale: 1.5 }),
    mainButton({ name: 'btn_awarded', label: '领 取', centerX: 0, y: 404 }),
    countDown({
      name: 'lb_time',
      format: 'seconds',
      pattern: '{time}后自动关闭',
      y: 468,
      width: SIZE,
      align: 'center',
    }),
  ]),
);

/** Shows the oldest drop that he hasn't seen. */
export class LuckyBoomDropModule extends UIBase<InstanceType<typeof LuckBoomBoxUI>> {
  override show() {
    Turns.take(this, () => super.show());
  }

  protected override initMdr() {
    const ui = (this._view = new LuckBoomBoxUI());
    ui.box_icon.hasName = ui.box_icon.hasBg = false;
    new CloseHandle(this, ui.btn_awarded);
    // Both the button and the countdown end in this event, so the list moves on whichever of them
    // closes the window.
    ui.on('undisplay', this, this.goOn);
  }

  protected override opened() {
    const { luckyBoom, props } = Global.model;
    const ui = this._view;
    // A new drop may have opened the window during the pause; the timer left from before would
    // then show it a second time.
    timer.clear(this, this.showNext);
    ui.box_icon.dataSource = props.getPropVoByID(luckyBoom.GetRewardList[0] ?? '');
    ui.lb_time.start(luckyBoom.setting('popUpCloseCd'), () => this.hide());
    this.playEffect(ui.img_bg, 'LuckBomm', SIZE / 2, SIZE / 2, { scaleX: 1.5, scaleY: 1.5 });
  }

  private goOn() {
    const { GetRewardList } = Global.model.luckyBoom;
    // With three drops waiting, this leaves two, and the next is shown 1000 ms later.
    GetRewardList.shift();
    if (GetRewardList.length) timer.once(PAUSE, this, this.showNext);
  }

  private showNext() {
    this.show();
  }
}
