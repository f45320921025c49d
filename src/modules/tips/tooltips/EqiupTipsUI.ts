import { box, dialog, embed, image, label, richText } from '../../../kit/display/layout';
import { color } from '../../../ui/theme';
import { TipButtons } from './TipButtons';
import { bodyWidth, buttonsX, divider, head, headRow } from './tipLayout';

export const EqiupTipsUI = dialog(
  'ui.tips.EqiupTipsUI',
  box({ width: 411, height: 300, mouseThrough: true, zOrder: 500 }, [
    box({ name: 'box_tips', mouseEnabled: false }, [
      image({ name: 'img_bg', skin: 'Tipscommon/Bg.png', width: bodyWidth, height: 300 }),
      head('lb_name'),
      headRow('lb_term1', '基础战力：', 40),
      headRow('lb_term2', '装备战力：', 60, '#ffd24a'),
      headRow('lb_term3', '装备类型：', 80, '#30c10f'),
      richText({
        name: 'lb_baseAtts',
        x: 23,
        y: 114,
        width: 270,
        fontSize: 14,
        leading: 6,
        color: '#f2ceaa',
        wordWrap: true,
      }),
      divider('img_shopLine'),
      label({ name: 'lb_timer', x: 23, height: 20, fontSize: 14, color: color.short, stroke: 2 }),
    ]),
    embed(TipButtons, { name: 'buttons', x: buttonsX }),
  ]),
);
