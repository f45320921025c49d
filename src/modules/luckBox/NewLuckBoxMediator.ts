/*
 * Announces a box that was just won, in a dialog whose picture and button both open it. `show`
 * does not show it at once but hands it to `Turns`, so it may wait for a while. During that time,
 * or later while it is on view, the proxy can take it back through `leaveWithout`.
 */
import { Global } from '../../core/Global';
import { box, dialog, image, label } from '../../kit/display/layout';
import { CloseHandle } from '../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { text } from '../../ui/theme';
import { Turns } from '../../ui/Turns';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { mainButton } from '../../ui/widgets/controls';
import { leavingNote } from '../../ui/widgets/leavingNote';

const WIDTH = 440;
const GIFT = 200;
const centred = { width: WIDTH, align: 'center' } as const;

const LuckyAwardUI = dialog(
  'ui.modules.LuckBox.LuckyAwardUI',
  box({ width: WIDTH, height: 436 }, [
    dialogFrame('LuckBox/title.png'),
    box({ name: 'box_gift', centerX: 0, y: 50, width: GIFT, height: GIFT }, [
      image({ name: 'btn_on', skin: 'LuckBox/gift.png', mouseEnabled: true }),
    ]),
    label({ ...text.heading, ...centred, text: '击杀首领获得幸运礼盒', y: 256 }),
    label({ ...text.caption, ...centred, text: '是否点击查看', y: 292 }),
    mainButton({
      name: 'lb_open',
      label: '点击打开礼盒',
      width: 220,
      centerX: 0,
      bottom: dialogInset.bottom + 26,
    }),
    leavingNote({ width: WIDTH, bottom: dialogInset.bottom }),
  ]),
);

/** Tells of the box that was just won, which also waits behind its notice button. */
export class NewLuckBoxMediator extends UIBase<InstanceType<typeof LuckyAwardUI>, number> {
  protected override _loadAssets = [`${UiModel.UI_PATH}LuckBox.atlas`];

  override get mdrName() {
    return 'NewLuckBoxMediator';
  }

  /**
   * Kept apart from `_params`, because `leaveWithout` may need the id while the dialog still waits
   * and `super.show` has not yet been given it.
   */
  private _box = 0;

  override show(id: number) {
    this._box = id;
    Turns.news(this, () => super.show(id));
  }

  /** Its box may be opened or over before its turn comes. */
  leaveWithout(ids: readonly number[]) {
    if (ids.includes(this._box)) return;
    // Withdrawing covers a dialog whose turn has not come, hiding one that is already on view.
    Turns.withdraw(this);
    this.hide();
  }

  protected override initMdr() {
    const ui = (this._view = new LuckyAwardUI());
    this.mobileScaleShow(ui);
    for (const button of [ui.btn_on, ui.lb_open]) button.on('click', this, this.openBox);
    // No handler of its own is given, unlike in the box's dialog: closing this one asks nothing
    // and leaves the box waiting.
    new CloseHandle(this, ui.btn_close);
  }

  protected override opened() {
    // Half of 200 puts the effect at 100, 100, the middle of the gift's box.
    this.playEffect(this._view.box_gift, 'LuckyBox', GIFT / 2, GIFT / 2, { scaleX: 2, scaleY: 2 });
  }

  private openBox() {
    // The fallback 0 makes the box's dialog keep the current box.
    void Global.model.luckBox.showBox(this._params ?? 0);
    this.hide();
  }
}
