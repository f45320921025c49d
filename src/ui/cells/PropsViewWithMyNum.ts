import { ColorUtils } from '../../core/ColorUtils';
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { PropsView } from './PropsView';

/** Shows how many the player holds, in place of a record's own count. */
export class PropsViewWithMyNum extends PropsView {
  protected override drawNum() {
    const id = this.template?.id;
    const held = id ? Global.model.props.getPropCount(id) : 0;
    const text = held > 1 ? StringUtils.formatWanStr1(held, 1) : '';
    this.showNumInfo(text && StringUtils.color(text, ColorUtils.GREEN_TEXT));
  }
}
