import { Global } from '../../../core/Global';
import { box, embed, image, label, view } from '../../../kit/display/layout';
import { PropRender } from '../../../ui/cells/PropRender';
import { text } from '../../../ui/theme';
import { HuoyueduOpt } from '../tables';

export const CHEST_WIDTH = 62;

const DailyAwardItemUI = view(
  'ui.modules.Daily.DailyAwardItemUI',
  box({ width: CHEST_WIDTH, height: 120 }, [
    embed(PropRender, { name: 'box_icon' }),
    image({ name: 'img_has', skin: 'Common/HasReceived.png', x: -7, y: 4, visible: false }),
    image({ name: 'img_point', skin: 'GameMain/RedPoint.png', x: 48, y: -6 }),
    label({ name: 'lb_point', ...text.value, y: 97, width: CHEST_WIDTH, align: 'center' }),
  ]),
);

/** A chest of the day, given as the points that open it. */
export class DailyAwardRender extends DailyAwardItemUI {
  private _value: number | undefined;

  constructor() {
    super();
    this.on('click', this, this.claim);
  }

  get dataSource(): number | undefined {
    return this._value;
  }
  set dataSource(value: number | undefined) {
    this._value = value;
    this.visible = value !== undefined;
    if (value === undefined) return;
    const { huoyueduAwardVos, dayRewardMark } = Global.model.daily;
    this.box_icon.dataSource = huoyueduAwardVos[value].rewardPar[0];
    this.img_point.visible = isClaimable(value);
    this.box_icon.propView.showTip = !isClaimable(value);
    this.img_has.visible = dayRewardMark.includes(value);
    this.lb_point.text = value;
  }

  private claim() {
    const { daily, dailyProxy, props } = Global.model;
    const value = this._value;
    if (value === undefined || !isClaimable(value)) return;
    if (props.checkBagCellNum(daily.huoyueduAwardVos[value].awardItems))
      dailyProxy.huoyueduOptRqst(HuoyueduOpt.CHEST, value);
  }
}

function isClaimable(value: number): boolean {
  const { dayRewardMark, dailyHuoyuedu } = Global.model.daily;
  return dailyHuoyuedu >= value && !dayRewardMark.includes(value);
}
