/*
 * Offers to heal the player for a fee. Opening works out the fee from a game setting and the
 * player's level, and shows either the price or the line that it is free. The button checks the
 * player's health, sends the request and closes the dialog; the request carries no amount, so the
 * fee here is for display.
 */
import { PropertyType } from '#proto/property';
import { Global } from '../../core/Global';
import { box, dialog, image, label } from '../../kit/display/layout';
import { CloseHandle } from '../../ui/CloseHandle';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, text } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { mainButton } from '../../ui/widgets/controls';
import { priced } from '../../ui/widgets/Price';
import { healingFee, TIP_HEALTHY } from './tables';

const { top, side, bottom } = dialogInset;
const WIDTH = 480;
/**
 * Spans the whole dialog, so that centred text stands in its middle.
 */
const centred = { width: WIDTH, align: 'center' } as const;

export const RestoreBloodUI = dialog(
  'ui.tips.RestoreBloodUI',
  box({ width: WIDTH, height: 370 }, [
    dialogFrame('BloodReturn/title.png'),
    image({ skin: 'BloodReturn/head.png', x: side, y: top, width: WIDTH - 2 * side, height: 130 }),
    label({ ...text.body, ...centred, text: '少侠且坐，待老夫施针，保你生龙活虎。', y: 212 }),
    label({
      name: 'lb_free',
      ...text.value,
      ...centred,
      color: color.enough,
      text: '初入江湖，分文不取',
      y: 260,
    }),
    priced(
      { centerX: 0, bottom },
      { name: 'lb_num', caption: '诊金：' },
      mainButton({ name: 'btn_restore', label: '恢复生命' }),
    ),
  ]),
);

export class BloodReturnModule extends UIBase<InstanceType<typeof RestoreBloodUI>> {
  protected override initMdr() {
    const ui = (this._view = new RestoreBloodUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.btn_close);
    ui.btn_restore.on('click', this, this.restore);
  }

  protected override opened() {
    const { user } = Global.model;
    const { lb_free, lb_num } = this._view;
    // Worked out at each opening, because the level may have risen since the last one.
    const fee = healingFee(user.getGameSetVo('NpcAddHp')?.value ?? '', user.lv);
    lb_free.visible = !fee;
    // Exactly one of the two labels is visible: a fee of 0 shows the free line, any other the
    // price.
    lb_num.visible = !!fee;
    lb_num.show('consumBindMoney', fee);
  }

  private restore() {
    const { npcEnterProxy, tips, user } = Global.model;
    const { base } = user.data;
    // At full health nothing is sent, and the dialog stays open under the tip. Otherwise it closes
    // at once, without waiting for an answer.
    if (base[PropertyType.nowHp] >= base[PropertyType.maxHp]) return tips.showTip(TIP_HEALTHY);
    npcEnterProxy.npcAddHpRqst();
    this.hide();
  }
}
