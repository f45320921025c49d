/*
 * Draws one row of the resolve list and works out the stock that the row and its page go by. The
 * list hands a rule to `dataSource`, which looks up the piece, its count and its reward and fills
 * the named parts of the layout. `stockOf` reads the bag at each call and keeps nothing, so a row
 * shows the numbers of the moment at which it was filled.
 */
import { Global } from '../../core/Global';
import type { UniverResolveVo } from '../../core/tables/UniverResolveVo';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { PropsView } from '../cells/PropsView';
import { color, gap, text } from '../theme';
import { UIHelper } from '../UIHelper';
import { currencyOf } from '../widgets/currency';

const size = { width: 310, height: 90 } as const;
const x = 90;

const ResolveRowUI = view(
  'ui.modules.Forging.ResolveRowUI',
  box(size, [
    image({ skin: 'Common/row.png', ...size }),
    image({ name: 'selectBox', skin: 'Common/rowLight.png', ...size, visible: false }),
    box({ name: 'box_rule', ...size }, [
      embed(PropsView, { name: 'box_item', x: 14, y: 14 }),
      label({ name: 'lb_name', ...text.value, x, y: gap.edge }),
      label({ text: '拥有：', ...text.caption, x, y: 50 }),
      label({ name: 'lb_hascount', ...text.value, x: x + 57, y: 50 }),
      image({ name: 'img_resolveicon', x: 206, y: 44, width: 30, height: 30 }),
      label({ name: 'lb_count', ...text.value, x: 240, y: 50 }),
    ]),
  ]),
);

/** How many he holds; and whether one is spare: one that he will put on is none to take apart. */
export function stockOf({ consumparams: id }: Pick<UniverResolveVo, 'consumparams'>) {
  const { props } = Global.model;
  const held = props.getEquiporItemcount(id);
  // Matching pieces in `toWear` are set against the count: 2 held and 1 to wear leaves one spare,
  // 1 held and 1 to wear leaves none. With none held the search is skipped, and 0 > 0 is not spare
  // either.
  const toWear = held ? [...props.toWear].filter((piece) => piece.id === id).length : 0;
  return { held, isSpare: held > toWear };
}

/** A piece that can be resolved: how many the bag holds, and what one of them gives. */
export class ResolveRow extends ResolveRowUI {
  constructor() {
    super();
    const cell = this.box_item;
    // The row writes name and count in its own labels, so those of the cell would show them twice.
    cell.hasName = cell.hasNum = cell.showTip = false;
  }

  set dataSource(rule: UniverResolveVo | undefined) {
    // Without a rule the row keeps what it last showed.
    if (!rule) return;
    const { held, isSpare } = stockOf(rule);
    const piece = Global.model.props.getPropVoByID(rule.consumparams);
    const [reward, count] = rule.rewarditem;
    this.box_item.dataSource = piece;
    this.box_item.hasEffect = held > 0;
    // A rule may name a piece that the lookup does not find; the row then has no name and the
    // plain text colour.
    this.lb_name.text = piece?.name ?? '';
    this.lb_name.color = piece?.color ?? color.text;
    this.lb_hascount.text = String(held);
    this.img_resolveicon.skin = currencyOf(reward).icon;
    this.lb_count.text = count;
    // Only the contents turn grey. The background and `selectBox` lie outside `box_rule` and keep
    // their colours.
    this.box_rule.gray = !held;
    UIHelper.showBtnRedPoint(this, isSpare);
  }
}
