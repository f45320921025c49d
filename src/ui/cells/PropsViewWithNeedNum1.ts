import { ColorUtils } from '../../core/ColorUtils';
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { PropsView } from './PropsView';

/** The cell of a cost: how many the player holds, and how many it takes. */
export class PropsViewWithNeedNum1 extends PropsView {
  private _showWearNum = false;

  constructor() {
    super();
    this.hasName = false;
    // Both numbers are longer than a count: they stand below the icon.
    Object.assign(this.html_num, { x: -14, y: 62, width: 90, height: 16, align: 'center' });
  }

  /** Counts a worn piece, too. */
  get showWearNum() {
    return this._showWearNum;
  }
  set showWearNum(value: boolean) {
    this._showWearNum = value;
    this.drawNum();
  }

  /** Whether the player holds as many as it takes. */
  get isEnough(): boolean {
    return this.held >= this.num;
  }

  private get held(): number {
    const { props } = Global.model;
    const id = this.template?.id;
    if (!id) return 0;
    return props.getPropCount(id) + (this._showWearNum ? props.isInwear(id) : 0);
  }

  protected override drawNum() {
    if (!this.template) {
      this.showNumInfo('');
      return;
    }
    const color = this.isEnough ? ColorUtils.GREEN_TEXT : ColorUtils.RED_TEXT;
    const [held, needed] = [this.held, this.num].map((count) => StringUtils.formatWanStr1(count, 1));
    this.showNumInfo(StringUtils.color(held, color) + StringUtils.color(`/${needed}`, ColorUtils.WHITE_TEXT));
  }
}
