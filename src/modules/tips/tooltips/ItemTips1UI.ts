import { box, dialog, embed, image, label, list, richText } from '../../../kit/display/layout';
import { color } from '../../../ui/theme';
import { TipButtons } from './TipButtons';
import { bodyWidth, buttonsX, divider, head, heading, headRow } from './tipLayout';

const way = box({ width: 134, height: 24 }, [
  label({ name: 'lb_name', height: 24, valign: 'middle', fontSize: 14, color: '#30c10f', underline: true }),
]);

export const ItemTips1UI = dialog(
  'ui.tips.ItemTips1UI',
  box({ width: 411, height: 300, mouseThrough: true, zOrder: 500 }, [
    box({ name: 'box_tips', mouseEnabled: false }, [
      image({ name: 'img_bg', skin: 'Tipscommon/Bg.png', width: bodyWidth, height: 300 }),
      head('lb_item'),
      headRow('lb_ins4', '需求：', 46),
      box({ name: 'box_use', x: 20, width: 270, height: 20 }, [
        label({ name: 'lb_use_item', fontSize: 14, color: '#c7baaa' }),
        label({ name: 'lb_use', x: 120, fontSize: 14, color: '#30c10f' }),
      ]),
      heading('desTitle'),
      richText({
        name: 'lb_txt',
        x: 23,
        width: 270,
        fontSize: 14,
        leading: 5,
        color: '#f2ceaa',
        wordWrap: true,
      }),
      divider('img_line2'),
      heading('lb_getway'),
      list({ name: 'list_get1', cell: way, x: 23, width: 270, repeatX: 2 }),
      divider('img_shopLine'),
      label({ name: 'lb_timer', x: 23, height: 20, fontSize: 14, color: color.short, stroke: 2 }),
    ]),
    embed(TipButtons, { name: 'buttons', x: buttonsX }),
  ]),
);
