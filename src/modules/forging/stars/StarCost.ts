/*
 * Shows the price of a star as a row of cells, with lines of held and needed amounts beside it.
 * `show` takes the goods from the price and the spare pieces from the slot, puts what fits into
 * the row and the rest into a panel, and fills the summary. The summary's renderer reads `_lines`,
 * which therefore has to match the list's array. `watchClicks` must be given the surrounding page,
 * since its listener is what opens the panel.
 */
import { Global } from '../../../core/Global';
import { amountText } from '../../../core/helpers/amountText';
import { box, button, image, label, list, view } from '../../../kit/display/layout';
import type { Node, PointerInput } from '../../../kit/display/Node';
import type { PropGridVo } from '../../../ui/cells/PropGridVo';
import { PropsViewWithBg } from '../../../ui/cells/PropsViewWithBg';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { UIHelper } from '../../../ui/UIHelper';
import { SLOT } from '../../../ui/widgets/EquipSlot';
import type { StarPrice } from '../terms';
import type { StarSlot } from './StarSlot';

const IN_ROW = 6;
const STEP = SLOT + gap.tight;
const ROW = IN_ROW * STEP;
const LINE = 24;
/**
 * Four cells to a row, with an edge on both sides.
 */
const more = { columns: 4, width: 4 * STEP + 2 * gap.edge, height: 280 } as const;
export const STAR_COST = { width: 648, height: 3 * LINE } as const;

const small = { ...text.caption, fontSize: fontSize.small, height: LINE, valign: 'middle' } as const;
const cells = { cell: PropsViewWithBg, spaceX: gap.tight, selectEnable: false } as const;

const StarCostUI = view(
  'ui.modules.Forging.StarCostUI',
  box({ ...STAR_COST, mouseThrough: true }, [
    list({
      name: 'list_consume',
      ...cells,
      y: gap.tight,
      width: ROW,
      height: 72,
      repeatX: IN_ROW,
      repeatY: 1,
    }),
    button({ name: 'box_moreConsume', skin: 'Forging/btnMore.png', x: ROW - STEP, y: gap.tight }),
    list({
      name: 'list_allConsume',
      cell: box({ width: 240, height: LINE }, [
        label({ name: 'lb_name', ...small }),
        label({ name: 'lb_count', ...small }),
      ]),
      x: ROW + gap.item,
      width: STAR_COST.width - ROW - gap.item,
      height: STAR_COST.height,
      repeatX: 1,
      selectEnable: false,
    }),
    box(
      {
        name: 'box_moreDetailConsume',
        x: ROW - more.width,
        y: -more.height,
        width: more.width,
        height: more.height,
        visible: false,
      },
      [
        image({ skin: 'Forging/moreBg.png', width: more.width, height: more.height }),
        image({ skin: 'Forging/moreFont.png', centerX: 0, y: gap.edge }),
        list({
          name: 'list_moreConsume',
          ...cells,
          x: gap.edge,
          y: 52,
          width: more.columns * STEP,
          height: 216,
          repeatX: more.columns,
        }),
      ],
    ),
  ]),
);

/**
 * The amounts stay numbers, because the renderer compares them before it turns them into text.
 */
interface SummaryLine {
  readonly name: string;
  readonly held: number;
  readonly cost: number;
}

/** What the next star takes: a cell for each of the goods and for each spare piece, and how many there are of each. */
export class StarCost extends StarCostUI {
  private _lines: readonly SummaryLine[] = [];

  constructor() {
    super();
    this.list_allConsume.renderHandler = ({ lb_name, lb_count }, index) => {
      const line = this._lines.at(index);
      // An index past the end has no line, and its cell is left as it is.
      if (!line) return;
      const { name, held, cost } = line;
      lb_name.text = `${name}：`;
      lb_count.text = `${amountText(held)}/${amountText(cost)}`;
      // Having exactly the cost is enough: 5 of 5 is gold, 4 of 5 is short.
      lb_count.color = cost > held ? color.short : color.gold;
      UIHelper.resetNodePosX(lb_name, lb_count);
    };
    // The panel starts closed whenever the node comes on display.
    this.on('display', this, () => (this.box_moreDetailConsume.visible = false));
  }

  /** The cells that the row has no room for show at the more button, until a click elsewhere on that page. */
  watchClicks(page: Node) {
    const { box_moreConsume: button, box_moreDetailConsume: panel } = this;
    page.on('click', this, ({ target }: PointerInput) => {
      // One listener opens and closes. Clicks inside the panel keep it open, and so does a second
      // click on the button.
      panel.visible = button.contains(target) || panel.contains(target);
    });
  }

  show(slot: StarSlot, price: StarPrice) {
    const { props } = Global.model;
    const goods = props.formatConsumeItem(price.kinds, price.params);
    // At most `price.count` pieces. Those that the bag lacks get no cell; only the summary tells
    // that they are missing.
    const pieces = slot.materials(price);
    const all: PropGridVo[] = [
      // The lines beside them have the numbers.
      ...goods.map((data) => ({ data: { ...data, bind: false, count: 1 } })),
      ...pieces.map((data) => ({ data })),
    ];
    const overflows = all.length > IN_ROW;
    // The more button takes the sixth place, so a row that overflows keeps five cells: of 8, five
    // stay and three go to the panel. Exactly 6 still fit without the button.
    const inRow = overflows ? IN_ROW - 1 : all.length;
    // A short row is centred in the room for six: 4 cells start one STEP further right.
    this.list_consume.x = overflows ? 0 : ((IN_ROW - inRow) * STEP) / 2;
    this.list_consume.width = inRow * STEP;
    this.list_consume.array = all.slice(0, inRow);
    this.list_moreConsume.array = all.slice(inRow);
    this.box_moreConsume.visible = overflows;
    // An open panel stays open through a redraw as long as it has something to show, and closes
    // once all fits in the row.
    this.box_moreDetailConsume.visible &&= overflows;
    // `_lines` is assigned before the list gets its array, so the renderer finds the new lines
    // even if the list draws at once. A price without pieces gets no line for them.
    this.list_allConsume.array = this._lines = [
      ...goods.map(({ id, count }) => ({
        name: props.getItemNameById(id),
        held: props.getPropCount(id),
        cost: count,
      })),
      ...(price.count ? [{ name: slot.materialName(price), held: pieces.length, cost: price.count }] : []),
    ];
  }
}
