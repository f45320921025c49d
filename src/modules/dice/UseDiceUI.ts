/*
 * Lays out the dice window for UseDiceModule: the table with bowl and die, the bonus line beneath,
 * and the roll button with its price at the foot.
 */
import { box, button, dialog, image, label } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { priced } from '../../ui/widgets/Price';

const { top, side, bottom } = dialogInset;
const WIDTH = 662;
/**
 * Spans the window between its side insets; shared by the table and the bonus line.
 */
const inner = { x: side, width: WIDTH - 2 * side } as const;
const footLine = { height: 52, valign: 'middle' } as const;

/**
 * The die is anchored at its middle, so x 331 and y 222 are its centre. The module plays the
 * rolling effect at this same x and y.
 */
export const UseDiceUI = dialog(
  'ui.modules.UseDice.UseDiceUI',
  box({ width: WIDTH, height: 620 }, [
    dialogFrame(''),
    label({ name: 'lb_title', ...text.title, y: 1, width: WIDTH, align: 'center' }),
    image({ skin: 'UseDice/table.png', ...inner, y: top, height: 380 }),
    image({ skin: 'UseDice/bowl.png', centerX: 0, y: 72 }),
    image({ name: 'img_dec', centerX: 0, y: 376 }),
    image({ name: 'img_dice', x: WIDTH / 2, y: 222, width: 180, height: 180, anchorX: 0.5, anchorY: 0.5 }),
    button({ name: 'btn_help', skin: 'Common/btn_help.png', x: side + gap.edge, y: top + gap.edge }),
    image({ skin: 'Common/row.png', ...inner, y: 444, height: footLine.height }),
    label({ name: 'lb_property', ...text.heading, ...inner, ...footLine, y: 444, align: 'center' }),
    priced(
      { centerX: 0, bottom },
      { name: 'lb_consume', withHeld: true },
      mainButton({ name: 'box_roll', label: '摇 骰' }),
    ),
  ]),
);
