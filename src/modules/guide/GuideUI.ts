import { box, image, label, view } from '../../kit/display/layout';
import { text } from '../../ui/theme';

/** The arrow points to the left, and its middle is the view's origin. */
export const GuideUI = view(
  'ui.GuideUI',
  box({ mouseEnabled: false }, [
    image({ name: 'img_plate', skin: 'GameMain/yindaodi.png' }),
    label({
      name: 'lb_info',
      ...text.ink,
      bold: true,
      text: '点击任务领取奖励',
      align: 'center',
      leading: 2,
    }),
    image({ name: 'img_arrow', skin: 'GameMain/yindaojiantou.png', anchorX: 0.5, anchorY: 0.5 }),
  ]),
);
