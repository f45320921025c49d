/*
 * Shows the reward of a finished stage for a few seconds and then hides itself. On opening it
 * takes the reward from the model's last activation result, so that must be stored before the
 * window is opened. The timer is made once with the view and started at each opening.
 */
import { TEXT_SECONDS } from '../../../core/commonWords';
import { Global } from '../../../core/Global';
import { readItems } from '../../../core/helpers/goods';
import { Lang } from '../../../core/Lang';
import { dialogs } from '../../../kit/display/DialogManager';
import { box, dialog, embed, image, label } from '../../../kit/display/layout';
import { Showpiece } from '../../../ui/cells/Showpiece';
import { color, text } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { CountDownTimer } from '../../../ui/widgets/CountDownTimer';

const SECONDS = 5;
/**
 * Opacity of the mask behind the window, between 0 and 1.
 */
const SHADE = 0.6;
const size = { width: 795, height: 300 } as const;

/**
 * The seconds in the layout are a placeholder that the timer overwrites.
 */
const EqiupmentCollectionResultUI = dialog(
  'ui.modules.Equipment.EqiupmentCollectionResultUI',
  box(size, [
    image({ skin: 'bigImage/equipmentcollection/successBg.png', ...size }),
    embed(Showpiece, { name: 'box_award', centerX: 0, y: 100 }),
    label({ name: 'lb_title', text: '点击任意区域关闭', ...text.overlay, x: 310, y: 258 }),
    label({ name: 'lb_cd', text: '3秒', ...text.overlay, color: color.gold, x: 452, y: 258 }),
  ]),
);

/** The reward of a stage that is complete. It closes by itself. */
export class EquipmentCollectionResultMediator extends UIBase<
  InstanceType<typeof EqiupmentCollectionResultUI>
> {
  private _closing!: CountDownTimer;

  protected override initMdr() {
    const ui = (this._view = new EqiupmentCollectionResultUI());
    // Called with the seconds left; it adds the unit from the language table.
    this._closing = new CountDownTimer(ui, (seconds) => (ui.lb_cd.text = seconds + Lang.get(TEXT_SECONDS)));
  }

  protected override opened() {
    // The reward is text parted by commas, and the first two parts are the item and its amount.
    const [tableId, amount] = (Global.model.equipment.ecDataResult?.rewardPar ?? '').split(',');
    const { id, count } = readItems(tableId, amount);
    // Set on the shared dialog manager and not put back here, so it is not private to this window.
    dialogs.maskAlpha = SHADE;
    this._view.box_award.show(id, count);
    this._closing.start(SECONDS, () => this.hide());
  }
}
