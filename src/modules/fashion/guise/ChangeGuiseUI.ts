/*
 * Lays out the dialog for changing looks: the figure on its stage at the left, and at the right a
 * sheet with two tabs, a grid of looks and the save button. Sizes are worked out from the grid
 * cell outwards, so a wider cell widens the sheet and the whole dialog.
 */
import { box, button, image, list, view } from '../../../kit/display/layout';
import { closeButton, dialogGround, dialogInset } from '../../../ui/frame/dialogFrame';
import { color, fontSize, gap } from '../../../ui/theme';
import { mainButton } from '../../../ui/widgets/controls';
import { emptyNote } from '../../../ui/widgets/EmptyNote';
import { figureBox } from '../../../ui/widgets/FigureBox';
import { GUISE_CELL, GuisePropSelectRender } from './GuisePropSelectRender';

const { top, side, bottom } = dialogInset;
/**
 * Its height is also that of the sheet, which keeps the two halves level.
 */
const STAGE = { width: 420, height: 500 } as const;
const COLUMNS = 4;
/**
 * Four cells and three gaps: every cell is counted with a gap, and the last gap is taken off.
 */
const inner = { x: gap.edge, width: COLUMNS * (GUISE_CELL.width + gap.item) - gap.item } as const;
const SHEET = { width: inner.width + 2 * gap.edge, height: STAGE.height } as const;
/**
 * Shared by the grid and the note for an empty list, so the note appears just where the looks
 * would be.
 */
const looks = { ...inner, y: 72, height: 3 * GUISE_CELL.height + gap.item } as const;

/**
 * Common to both tabs, which add only name, label and `x`; the second starts one gap after the 130
 * of the first.
 */
const tab = {
  skin: 'Common/tab.png',
  y: gap.edge,
  width: 130,
  height: gap.thumb,
  labelSize: fontSize.heading,
  labelColors: `${color.caption},${color.bright},${color.bright}`,
} as const;

/**
 * The frame's insets are added around the content here, and the same `side` and `top` place the
 * children, so the two must stay in step.
 */
export const ChangeGuiseUI = view(
  'ui.modules.Equipment.ChangeGuiseUI',
  box(
    {
      width: STAGE.width + gap.item + SHEET.width + 2 * side,
      height: top + STAGE.height + bottom,
      mouseEnabled: true,
    },
    [
      dialogGround('ChangeGuise/heading.png'),
      closeButton('btn_back'),
      image({ name: 'bg', skin: 'bigImage/ChangeGuise/bg.jpg', x: side, y: top, ...STAGE }),
      figureBox({
        name: 'figure',
        x: side,
        y: top + gap.wide,
        width: STAGE.width,
        height: STAGE.height - 40,
      }),
      box({ x: side + STAGE.width + gap.item, y: top, ...SHEET }, [
        image({ skin: 'Common/panel.png', ...SHEET }),
        button({ name: 'btn_weapon', label: '武 器', ...tab, x: gap.edge }),
        button({ name: 'btn_clothes', label: '衣 服', ...tab, x: gap.edge + tab.width + gap.item }),
        list({
          name: 'list_guise',
          cell: GuisePropSelectRender,
          ...looks,
          repeatX: COLUMNS,
          spaceX: gap.item,
          spaceY: gap.item,
        }),
        emptyNote({ name: 'lb_noData', text: '穿上装备或激活时装后，即可在此更换外形', ...looks }),
        image({ name: 'sp_line', skin: 'Common/line.png', ...inner, y: 412 }),
        mainButton({ name: 'btn_save', label: '保 存', right: gap.wide, bottom: gap.edge }),
      ]),
    ],
  ),
);
