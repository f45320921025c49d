/*
 * Lays out the gathering bar: the title above, the fill inside its track, and a spinner at the
 * left end that is anchored at its centre, so that it turns on the spot.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { fontSize, text } from '../../ui/theme';

/**
 * The fill at its full size; at a progress of 0.5 it is 147 wide. The track is 6 larger each way,
 * which leaves a rim of 3.
 */
export const BAR = { width: 294, height: 16 } as const;

export const CaijiProgressUI = view(
  'ui.modules.Caiji.CaijiProgressUI',
  box({ width: 340, height: 60, mouseEnabled: false }, [
    box({ name: 'box_bar', x: 40, y: 32 }, [
      image({ skin: 'Common/barBg.png', width: BAR.width + 6, height: BAR.height + 6 }),
      image({ name: 'img_bar', skin: 'Common/barGreen.png', x: 3, y: 3, ...BAR }),
    ]),
    image({
      name: 'img_bg',
      skin: 'Caiji/spinner.png',
      x: 24,
      y: 42,
      width: 48,
      height: 48,
      anchorX: 0.5,
      anchorY: 0.5,
    }),
    label({
      name: 'lb_text',
      ...text.overlay,
      fontSize: fontSize.body,
      text: '正在用力打开装满兵器的箱子',
      x: 40,
      y: 6,
      width: BAR.width,
      align: 'center',
    }),
  ]),
);
