/*
 * Lays out the lucky boom window and the two kinds of cell in its lists. It holds no logic of the
 * window itself: `LuckyBoomMediator` fills the lists and labels and handles the clicks, reaching
 * them by the names given here. The cells receive plain ids and look up the text or the item
 * themselves, so the mediator can pass on what the settings and the server give.
 */
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, button, fontClip, image, label, list, richText, view } from '../../kit/display/layout';
import { View } from '../../kit/display/View';
import { PropsView } from '../../ui/cells/PropsView';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { color, gap, text } from '../../ui/theme';

/** Drops that are seen at once. */
export const PAGE = 7;

const { top, side } = dialogInset;
/**
 * Width between the side insets; the lower panel and its heading span all of it.
 */
const INNER = 720;
/**
 * Side of a drop's cell. The row's width is worked out from it as seven cells and the six gaps
 * between them, 434 plus six times `gap.edge`, so that a page fits exactly.
 */
const CELL = 62;
/**
 * Shared by the three links under the row, which differ only in name, words and `x`. A label has
 * to take the mouse for its click to arrive.
 */
const way = {
  ...text.body,
  color: color.link,
  underline: true,
  y: 506,
  height: gap.thumb,
  valign: 'middle',
  mouseEnabled: true,
} as const;

/** A line of the description, by the number of its text. */
class LuckBoomDescRender extends view(
  'ui.modules.LuckyBoom.LuckBoomDescUI',
  box({ width: 480, height: 32 }, [richText({ name: 'html_dec', ...text.body, width: 480 })]),
) {
  /**
   * An empty or undefined id leaves the line as it is.
   */
  set dataSource(textId: string | undefined) {
    if (textId) this.html_dec.html = Lang.get(textId);
  }
}

/** One of the day's drops, or the empty place of one. */
class DropCell extends View {
  /**
   * Wrapped rather than used as the list's cell, because `PropsView` takes an item and the list
   * holds ids.
   */
  private readonly _cell = this.addChild(Object.assign(new PropsView(), { hasName: false }));

  constructor() {
    super();
    // The list lays its cells out by their size, so it is fixed here and doesn't hang on what the
    // cell shows.
    this.size(CELL, CELL);
  }

  set dataSource(itemId: string | undefined) {
    // The mediator pads the row with empty ids; undefined clears the cell, which may have shown a
    // drop before.
    this._cell.dataSource = itemId ? Global.model.props.getPropVoByID(itemId) : undefined;
  }
}

/**
 * The words of the three links stand until the mediator writes those of the settings; a link
 * without an entry keeps them.
 */
export const LuckyBoomUI = view(
  'ui.modules.LuckyBoom.LuckyBoomUI',
  box({ width: INNER + 2 * side, height: 576 }, [
    dialogFrame('LuckyBoom/title.png'),
    image({ skin: 'LuckyBoom/head.png', x: side, y: top }),
    image({ skin: 'Common/panel.png', x: side, y: 214, width: 190, height: 156 }),
    label({ ...text.caption, text: '剩余掉宝次数', x: side, y: 238, width: 190, align: 'center' }),
    fontClip({
      name: 'fc_num',
      skin: 'LuckyBoom/digits.png',
      value: 0,
      x: side,
      y: 272,
      width: 190,
      align: 'center',
    }),
    label({ name: 'lb_energy', ...text.hint, x: side, y: 336, width: 190, align: 'center' }),
    image({ skin: 'Common/panel.png', x: 228, y: 214, width: 522, height: 156 }),
    list({
      name: 'list_dec',
      cell: LuckBoomDescRender,
      x: 250,
      y: 234,
      width: 480,
      height: 128,
      repeatX: 1,
      selectEnable: false,
    }),
    image({ skin: 'Common/panel.png', x: side, y: 378, width: INNER, height: 122 }),
    label({ ...text.value, text: '今日掉宝', x: side, y: 390, width: INNER, align: 'center' }),
    button({ name: 'leftBtn', skin: 'Common/btn_left.png', x: 56, y: 428 }),
    list({
      name: 'itemList',
      cell: DropCell,
      x: 125,
      y: 420,
      width: PAGE * (CELL + gap.edge) - gap.edge,
      height: CELL,
      sideways: true,
      repeatY: 1,
      spaceX: gap.edge,
      selectEnable: false,
    }),
    button({ name: 'rightBtn', skin: 'Common/btn_right.png', right: 56, y: 428 }),
    label({ ...text.caption, text: '获取途径：', x: 170, y: way.y, height: way.height, valign: 'middle' }),
    label({ name: 'getWayTxt0', ...way, text: '掉宝特权', x: 280 }),
    label({ name: 'getWayTxt1', ...way, text: '提升贵宾', x: 400 }),
    label({ name: 'getWayTxt2', ...way, text: '每日任务', x: 520 }),
  ]),
);
