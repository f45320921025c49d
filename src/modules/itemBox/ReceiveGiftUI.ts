/*
 * Lays out the dialog in which one of several rewards is picked: a banner with the box's name, a
 * row of options, and below it either a hint or the description of the choice. `lb_hint` and
 * `box_dec` occupy the same place, so the window's code shows one and hides the other. The names
 * given here are the fields by which that code reaches the parts.
 */
import { box, dialog, image, label, list, richText } from '../../kit/display/layout';
import { dialogFrame, dialogInset } from '../../ui/frame/dialogFrame';
import { gap, text } from '../../ui/theme';
import { mainButton } from '../../ui/widgets/controls';
import { PropSelectRender } from './PropSelectRender';

const { top, side, bottom } = dialogInset;
const WIDTH = 560;
const inner = { x: side, width: WIDTH - 2 * side } as const;
/** Options are enlarged, so that a thumb finds them. */
const SCALE = 1.25;

/**
 * At `SCALE` the row of 370 covers 462.5, from 49 to 511.5, which all but centres it in 560.
 */
export const ReceiveGiftUI = dialog(
  'ui.tips.ReceiveGiftUI',
  box({ width: WIDTH, height: 470 }, [
    dialogFrame('bigImage/ItemBox/chooseTitle.png'),
    image({ skin: 'bigImage/ItemBox/choose.png', ...inner, y: top, height: 96 }),
    image({ skin: 'bigImage/ItemBox/chest.png', x: 52, y: top - 12 }),
    label({ name: 'lbTitle', ...text.title, x: 190, y: top + 16 }),
    label({ text: '任选一份，领取后不可更改', ...text.overlay, x: 190, y: top + 56 }),
    image({ skin: 'Common/panel.png', ...inner, y: 160, height: 220 }),
    box({ name: 'box_list', x: 49, y: 172, width: 370, height: 72, scale: SCALE }, [
      list({
        name: 'list_award',
        cell: PropSelectRender,
        sideways: true,
        height: 72,
        spaceX: 2,
        elastic: 60,
      }),
    ]),
    label({ name: 'lb_hint', text: '点击上方物品进行选择', ...text.hint, ...inner, y: 306, align: 'center' }),
    box({ name: 'box_dec', ...inner, y: 274, height: 100 }, [
      label({ name: 'lb_name', ...text.heading, width: inner.width, align: 'center' }),
      richText({
        name: 'htm_dec',
        ...text.body,
        x: gap.wide,
        y: 34,
        width: inner.width - 2 * gap.wide,
        align: 'center',
      }),
    ]),
    mainButton({ name: 'btn_receive', label: '领 取', centerX: 0, bottom }),
  ]),
);
