/*
 * Lays out the wheel's page: the wheel on the left, and on the right the counts with the button
 * for topping up. The names given here become the fields through which the mediator fills the
 * texts and turns the images.
 */
import { box, button, image, label, view } from '../../kit/display/layout';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { goldButton } from '../../ui/widgets/controls';
import { centred, wheelButton } from '../../ui/widgets/wheelLayout';

const side = { x: 628, width: 423 } as const;

/**
 * Rows are 50 high and start 58 apart: row 0 at 198, row 3 at 372. The type parameter keeps the
 * name as a literal, so that the view's type knows the label.
 */
const line = <const N extends string>(name: N, caption: string, row: number) =>
  box({ x: gap.edge, y: 198 + row * 58, width: side.width - 2 * gap.edge, height: 50 }, [
    image({ skin: 'Common/row.png', width: side.width - 2 * gap.edge, height: 50 }),
    label({ ...text.caption, text: caption, x: gap.wide, centerY: 0 }),
    label({ name, ...text.heading, right: gap.wide, centerY: 0 }),
  ]);

export const TurnplateUI = view(
  'ui.modules.Turnplate.TurnplateUI',
  box(pageSize, [
    image({ skin: 'bigImage/Turnplate/ground.jpg', width: 620, height: pageSize.height }),
    // Its origin is the wheel's middle.
    box({ name: 'box_wheel', x: 310, y: 290 }, [
      image({ skin: 'bigImage/Turnplate/wheel.png', ...centred }),
      image({ name: 'img_turn', skin: 'Turnplate/light.png', anchorX: 0.5, anchorY: 1 }),
      box({ name: 'box_won' }),
      box({ name: 'box_props' }),
      image({ name: 'img_point', skin: 'Turnplate/pointer.png', ...centred }),
      button({ name: 'btn_turn', skin: 'Turnplate/hub.png', ...wheelButton, label: '抽奖' }),
    ]),
    box({ ...side, height: pageSize.height }, [
      image({ skin: 'Turnplate/head.png' }),
      image({ skin: 'Common/panel.png', y: 182, width: side.width, height: 310 }),
      line('lb_diamond', '累计充值：', 0),
      line('lb_remaind_integral', '剩余积分：', 1),
      line('lb_consume_integral', '本次消耗：', 2),
      line('lb_remaind_num', '剩余次数：', 3),
      label({
        ...text.hint,
        text: '充值可得积分，抽中的奖品不再重复',
        y: 448,
        width: side.width,
        align: 'center',
      }),
      goldButton({ name: 'btn_topup', label: '充 值', right: gap.item, y: 514 }),
    ]),
  ]),
);
