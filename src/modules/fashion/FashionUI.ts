/*
 * Lays out a page of the appearance window: on the left the stage with the figure, its stars and
 * the column of appearances, on the right a panel with attributes, cost and action buttons. It
 * holds no logic; the named parts are there for the page's code to fill and show. The cost and the
 * action buttons start hidden, so a page has to reveal what fits the selected appearance.
 */
import { box, button, embed, image, label, list, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { raiseAreas, raiseStage } from '../../ui/frame/raisePage';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { countDown } from '../../ui/widgets/CountDown';
import { figureBox } from '../../ui/widgets/FigureBox';
import { FashionAttribute, SHEET_WIDTH } from './FashionAttribute';
import { FASHION_CELL, FashionItem } from './FashionItem';
import { FashionStarItem } from './FashionStarItem';

/**
 * The height of the list follows from this: four cells and the three gaps between them, the gap
 * after the last one being taken off again.
 */
export const ROWS_IN_VIEW = 4;
/**
 * Measured from the top of the right panel, not of the page, because the strip is a child of that
 * panel.
 */
export const STRIP_TOP = 326;

const { stage } = raiseAreas;
/**
 * Begins one gap to the right of the stage, so it moves along when the stage's width changes.
 */
const panel = { x: stage.width + gap.item, width: 452, height: pageSize.height } as const;
/**
 * One picture serves both arrows, turned by 90 and by -90 degrees. With the anchor in the middle
 * it turns in place, and `x` and `y` give its centre.
 */
const arrow = { skin: 'Common/btn_left.png', x: 60, anchorX: 0.5, anchorY: 0.5 } as const;
/** They take each other's place: the second half of a double click would press the next. */
const action = { right: gap.wide, y: 494, visible: false, singleClick: true } as const;

/**
 * The figure is inset by 116 on either side, hence the 232 taken from the stage's width; change
 * both together to keep it centred. Ten stars of 29 with gaps of 1 take 299 across, from 146 to
 * 445.
 */
export const FashionUI = view(
  'ui.modules.Fashion.FashionUI',
  box(pageSize, [
    raiseStage('bigImage/Fashion/bg1.jpg'),
    figureBox({ name: 'figure', x: 116, y: 112, width: stage.width - 232, height: 400 }),
    box({ name: 'box_title', x: stage.width / 2, y: 100 }),
    label({ name: 'lb_name', ...text.title, y: gap.edge, width: stage.width, align: 'center' }),
    countDown({
      name: 'lb_time',
      pattern: '剩余时间 {time}',
      stroke: 3,
      x: 380,
      y: 56,
      width: 196,
      align: 'right',
    }),
    list({
      name: 'list_lv',
      cell: FashionStarItem,
      x: 146,
      y: 478,
      repeatX: 10,
      repeatY: 1,
      spaceX: 1,
      selectEnable: false,
    }),
    list({
      name: 'list_items',
      cell: FashionItem,
      x: gap.item,
      y: 54,
      width: FASHION_CELL.width,
      height: ROWS_IN_VIEW * (FASHION_CELL.height + gap.item) - gap.item,
      repeatX: 1,
      spaceY: gap.item,
    }),
    button({ name: 'img_up', ...arrow, y: 28, rotation: 90 }),
    button({ name: 'img_down', ...arrow, y: 552, rotation: -90 }),
    box(panel, [
      image({ skin: 'Common/panel.png', width: panel.width, height: panel.height }),
      image({ name: 'img_strip', x: gap.edge, y: STRIP_TOP, width: SHEET_WIDTH, height: 124 }),
      embed(FashionAttribute, { name: 'attributes', x: gap.edge, y: gap.edge }),
      image({ skin: 'Common/line.png', x: gap.edge, y: 460, width: SHEET_WIDTH }),
      box({ name: 'box_consume', x: gap.wide, y: 508, visible: false }, [
        label({ text: '消耗：', ...text.caption }),
        label({ name: 'lb_consume', ...text.value, underline: true, x: 60 }),
      ]),
      mainButton({ name: 'btn_active', label: '激 活', ...action }),
      mainButton({ name: 'btn_promote', label: '升 星', ...action }),
      mainButton({ name: 'btn_wear', label: '穿 戴', ...action }),
      mainButton({ name: 'btn_take_off', label: '脱 下', ...action }),
      mainButton({ name: 'btn_change_guise', label: '前往换装', ...action }),
    ]),
  ]),
);
