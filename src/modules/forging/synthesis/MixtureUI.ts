/*
 * Lays out the recipe page: the book with its tabs and tree on the left, and on the right the ring
 * of ingredients, a column of text and a foot with number, rate and price. The main widths and
 * heights derive from the page, the tree and the ring, so a change to one of these moves the rest.
 * The view places and names the nodes, and the mediator reaches them by exactly these names, odd
 * spellings included.
 */
import { box, button, embed, image, label, list, panel, richText, view } from '../../../kit/display/layout';
import { pageSize } from '../../../ui/frame/CommonModuleUI';
import { color, fontSize, gap, text } from '../../../ui/theme';
import { mainButton, stepper } from '../../../ui/widgets/controls';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { priced } from '../../../ui/widgets/Price';
import { column, HEADING } from '../pageParts';
import { RecipeRing, RING } from './RecipeRing';
import { TREE_WIDTH } from './SynthMenuPanel';

/**
 * Exported because the mediator places the red dot of a tab by this width.
 */
export const TAB = { width: 88, height: gap.thumb } as const;
/**
 * The tree keeps one edge free on both sides of its panel, hence twice gap.edge.
 */
const BOOK = TREE_WIDTH + 2 * gap.edge;
const LEFT = BOOK + gap.item;
const DETAIL = pageSize.width - LEFT;
/**
 * The text column gets what the ring of 481 and one gap leave of the detail, and FOOT does the
 * same with the ring's 464 in height. The page has to stay larger than the ring for both to be
 * positive.
 */
const SIDE = DETAIL - RING.width - gap.item;
const FOOT = pageSize.height - RING.height - gap.item;
/**
 * Also sets the list of ways to get the product, whose cells are half as wide: 125 each, two to a
 * row.
 */
const TEXT_WIDTH = 250;

/**
 * box_detail starts hidden and appears when the mediator draws a product; box_empty covers the
 * same area.
 */
export const MixtureUI = view(
  'ui.modules.Forging.MixtureUI',
  box(pageSize, [
    list({
      name: 'tabList',
      cell: box(TAB, [button({ name: 'tabBtn', skin: 'Common/tab.png', ...TAB })]),
      width: BOOK,
      height: TAB.height,
      sideways: true,
      repeatY: 1,
      spaceX: gap.tight,
    }),
    image({ skin: 'Common/panel.png', y: TAB.height, width: BOOK, height: pageSize.height - TAB.height }),
    panel({
      name: 'panle_list',
      x: gap.edge,
      y: TAB.height + gap.edge,
      width: TREE_WIDTH,
      height: pageSize.height - TAB.height - 2 * gap.edge,
    }),
    emptyNote({ name: 'box_empty', x: LEFT, width: DETAIL, height: pageSize.height, text: '暂无可用的配方' }),
    box({ name: 'box_detail', x: LEFT, width: DETAIL, height: pageSize.height, visible: false }, [
      embed(RecipeRing, { name: 'ring' }),
      box({ right: 0, width: SIDE, height: RING.height }, [
        column('', SIDE, RING.height),
        label({
          name: 'nameTxt',
          ...text.value,
          bold: true,
          y: gap.item,
          width: SIDE,
          height: 32,
          align: 'center',
          valign: 'middle',
        }),
        richText({
          name: 'des',
          ...text.body,
          fontSize: fontSize.small,
          x: gap.edge,
          y: HEADING + gap.edge,
          width: TEXT_WIDTH,
          leading: 5,
          wordWrap: true,
        }),
        box({ name: 'getWaySp', x: gap.edge, y: RING.height - 140 }, [
          label({ text: '【获取途径】', ...text.value }),
          list({
            name: 'list_get1',
            cell: box({ width: TEXT_WIDTH / 2, height: gap.line }, [
              label({ name: 'lb_text1', ...text.hint, color: color.text, x: gap.item }),
            ]),
            y: gap.line + gap.tight,
            width: TEXT_WIDTH,
            height: 3 * gap.line,
            repeatX: 2,
            selectEnable: false,
          }),
        ]),
      ]),
      box({ bottom: 0, width: DETAIL, height: FOOT }, [
        image({ skin: 'Common/row.png', width: DETAIL, height: FOOT }),
        label({ text: '数量：', ...text.caption, x: gap.wide, centerY: 0 }),
        stepper({ name: 'numberSp', x: 84, centerY: 0 }),
        label({ text: '成功率：', ...text.caption, x: 360, centerY: 0 }),
        label({ name: 'rateTxt', text: '100%', ...text.value, color: color.enough, x: 442, centerY: 0 }),
        priced(
          { right: gap.wide, centerY: 0 },
          { name: 'priceSp' },
          mainButton({ name: 'hecBtn', label: '合 成', singleClick: true }),
        ),
      ]),
    ]),
  ]),
);
