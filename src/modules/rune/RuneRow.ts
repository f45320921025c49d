/*
 * Shows one stack of bag runes as a row with icon, count, name and one attribute. Assigning
 * dataSource does all the drawing: the item's template gives name and colour, and RuneModel works
 * out the attributes of level 1. Subclasses may change the width, as ResolveRow does.
 */
import { Global } from '../../core/Global';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { PropsView } from '../../ui/cells/PropsView';
import { color, gap, text } from '../../ui/theme';
import { leadingLines } from '../../ui/widgets/attributeLines';
import type { BagRune } from './RuneModel';

const TEXT_X = 80;
/**
 * Tied to all four edges, so the backdrops follow a row that is made narrower.
 */
const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

export const RuneRowUI = view(
  'ui.modules.Rune.RuneRowUI',
  box({ width: 340, height: 80 }, [
    image({ skin: 'Common/row.png', ...whole }),
    image({ name: 'img_select', skin: 'Common/rowLight.png', ...whole, visible: false }),
    embed(PropsView, { name: 'box_icon', x: gap.item, y: 9 }),
    label({ name: 'lb_name', ...text.value, x: TEXT_X, y: 14 }),
    label({ name: 'lb_attribute', ...text.hint, color: color.caption, x: TEXT_X, y: 46 }),
    label({ name: 'lb_num', ...text.hint, color: color.enough, y: 46 }),
  ]),
);

/** A rune of the bag, with the first attribute of its first level. */
export class RuneRow extends RuneRowUI {
  protected _rune: BagRune | undefined;

  constructor() {
    super();
    this.box_icon.hasName = this.box_icon.showTip = false;
  }

  set dataSource(rune: BagRune | undefined) {
    this._rune = rune;
    // Without a rune the row keeps its last drawing; only _rune is cleared.
    if (!rune) return;
    const template = Global.model.props.itemVos[rune.id];
    // Only the first line is used; if the rune gives none, both attribute labels are blanked.
    const [line] = leadingLines(Global.model.rune.firstAttributes(rune));
    this.box_icon.dataSource = template;
    this.box_icon.num = rune.count;
    this.lb_name.text = template.name;
    this.lb_name.color = template.color;
    this.lb_attribute.text = line?.name ?? '';
    this.lb_num.text = line?.now ?? '';
    // Placed last, because it depends on the width of the attribute name just set.
    this.lb_num.x = TEXT_X + this.lb_attribute.textWidth + gap.tight;
  }
}
