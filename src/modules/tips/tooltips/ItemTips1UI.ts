/*
 * Lays out the tooltip that `ItemTipMediator` fills by node name, with `box_text` left empty for
 * the sections `PropTip` adds. `box_power` holds a caption and a number drawn from a sheet of
 * digits and signs, so both are shown or hidden together.
 */
import { box, dialog, embed, fontClip, label } from '../../../kit/display/layout';
import { color, text } from '../../../ui/theme';
import { TipButtons } from './TipButtons';
import { buttonsX, foot, ground, headRow, tipSize } from './tipLayout';

export const ItemTips1UI = dialog(
  'ui.tips.ItemTips1UI',
  box({ ...tipSize, mouseThrough: true, zOrder: 500 }, [
    box({ name: 'box_tips', mouseEnabled: false }, [
      ground('lb_item'),
      headRow('lb_ins4', '需求：', 0),
      box({ name: 'box_power', x: 96, y: 74, height: 30 }, [
        label({ ...text.overlay, text: '战力：', color: color.caption, centerY: 0 }),
        fontClip({ name: 'fc_1', skin: 'Common/num_gold.png', sheet: '0123456789+-', x: 48, centerY: 0 }),
      ]),
      box({ name: 'box_text' }),
      foot,
    ]),
    embed(TipButtons, { name: 'buttons', x: buttonsX }),
  ]),
);
