import { TIP_MOST_TAKEN } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { box, embed, image, label, richText, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { color, gap, text } from '../../ui/theme';
import { attributeLines } from '../../ui/widgets/attributeLines';
import { mainButton } from '../../ui/widgets/controls';
import { setInviting } from '../../ui/widgets/setInviting';
import { FortifiersProxy } from './FortifiersProxy';

export const POTION_ROW = { width: 600, height: 112 } as const;
const TEXT_X = 96;
const BAR = { width: 330, height: 23 } as const;
/** From the trough's edge to its filling. */
const RIM = 3;

export const FortifiersItemUI = view(
  'ui.modules.Fortifiers.FortifiersItemUI',
  box(POTION_ROW, [
    image({ skin: 'Common/row.png', ...POTION_ROW }),
    embed(PropsView, { name: 'box_icon', x: gap.edge, y: 25 }),
    label({ name: 'lb_name', ...text.heading, x: TEXT_X, y: 12 }),
    richText({ name: 'list_attr1', ...text.caption, x: TEXT_X, y: 44, width: BAR.width }),
    box({ x: TEXT_X, y: 76, ...BAR }, [
      image({ skin: 'Common/barBg.png', ...BAR }),
      image({ name: 'img_bar', skin: 'Common/barGreen.png', x: RIM, y: RIM, height: BAR.height - 2 * RIM }),
      label({ name: 'lb_value', ...text.overlay, centerX: 0, centerY: 0 }),
    ]),
    mainButton({
      name: 'btn_use',
      label: '服 用',
      singleClick: true,
      width: 130,
      right: gap.edge,
      centerY: 0,
    }),
  ]),
);

/** A potion: what it has given so far, and how many more can be drunk. */
export class FortifiersInfoRender extends FortifiersItemUI {
  private _id = '';

  constructor() {
    super();
    this.box_icon.hasName = false;
    this.btn_use.on('click', this, this.clickHandler);
  }

  set dataSource(id: string | undefined) {
    const { props, fortifiers } = Global.model;
    const template = id ? props.getPropVoByID(id) : undefined;
    if (!id || !template) return;
    const [used, most] = [fortifiers.getValue(id), fortifiers.getMaxNum(id)];
    this._id = id;
    this.box_icon.dataSource = template;
    this.box_icon.showNumInfo(String(props.getPropCount(id)));
    this.lb_name.text = template.name;
    this.lb_name.color = template.color;
    this.list_attr1.html = attributeLines(fortifiers.fortifiersVos[id].propertysOf(used))
      .map(({ name, now }) => `${name}&nbsp;${StringUtils.color(now, color.enough)}`)
      .join('&nbsp;'.repeat(4));
    this.img_bar.visible = used > 0;
    this.img_bar.width = (BAR.width - 2 * RIM) * (used < most ? used / most : 1);
    this.lb_value.text = `${used}/${most}`;
    setInviting(this.btn_use, fortifiers.canDrink(id));
  }

  private clickHandler() {
    const { props, fortifiers, tips } = Global.model;
    // Nobody is sold what he could not drink.
    if (fortifiers.getValue(this._id) >= fortifiers.getMaxNum(this._id)) tips.showTip(TIP_MOST_TAKEN);
    else if (props.getPropCount(this._id) <= 0) tips.showFastBuy(this._id);
    else FortifiersProxy.instance.sendUsedInfo(this._id);
  }
}
