/*
 * A popup that lists the rewards of a claim and writes its title one sign at a time. `opened` sets
 * the first sign and starts a timer; each tick of `reveal` adds one until the title is whole. The
 * timer is stopped there or in `hide`, whichever comes first.
 */
import type { ItemInfo } from '#proto/item';
import { box, dialog, image, label } from '../../kit/display/layout';
import { timer } from '../../kit/time/Timer';
import { CloseHandle } from '../../ui/CloseHandle';
import { text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { mainButton } from '../../ui/widgets/controls';
import { rewardRow } from '../../ui/widgets/RewardRow';

const TITLE = '恭喜获得';
const MS_PER_SIGN = 200;
const WIDTH = 590;

const PushActivityAwardUI = dialog(
  'ui.modules.PushActivity.PushActivityAwardUI',
  box({ width: WIDTH, height: 400 }, [
    image({ name: 'img_bg', skin: 'bigImage/PushActivity/award.jpg', width: WIDTH, height: 360 }),
    label({ name: 'fc_tip', ...text.title, fontSize: 56, letterSpacing: 8, x: 171, y: 44 }),
    rewardRow({ name: 'list_award', y: 154, width: WIDTH, names: true }),
    mainButton({ name: 'btn_confirm', label: '确 定', centerX: 0, y: 278 }),
    label({ ...text.overlay, text: '点击空白处关闭', centerX: 0, y: 374 }),
  ]),
);

/** What a claim has brought. Its title comes sign by sign. */
export class PushActivityTipMediator extends UIBase<
  InstanceType<typeof PushActivityAwardUI>,
  readonly ItemInfo[]
> {
  override get mdrName() {
    return 'PushActivityTipMediator';
  }

  protected override initMdr() {
    this._view = new PushActivityAwardUI();
    this.mobileScaleShow(this._view);
    new CloseHandle(this, this._view.btn_confirm);
  }

  protected override opened(rewards: readonly ItemInfo[]) {
    this._view.list_award.showItems(rewards);
    // The title has four signs, so after this one three ticks of 200 ms complete it.
    this._view.fc_tip.text = TITLE[0];
    timer.loop(MS_PER_SIGN, this, this.reveal);
  }

  private reveal() {
    const { fc_tip: title } = this._view;
    // The text shown is itself the counter: with one sign on screen the slice takes two.
    title.text = TITLE.slice(0, title.text.length + 1);
    if (title.text === TITLE) timer.clear(this, this.reveal);
  }

  override hide() {
    // The window may be closed before the title is whole, and the loop would then go on without
    // it.
    timer.clear(this, this.reveal);
    super.hide();
  }
}
